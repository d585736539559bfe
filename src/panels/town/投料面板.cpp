#include "投料面板.hpp"

// 未写：投料
void 投料面板::打开(容器类*, const std::string&, const std::string&, const 物品表&, 动作) {}
void 投料面板::确认(容器类*, const std::string&, const char*) {}
void 投料面板::关闭() {}
void 投料面板::交还(容器类*) {}
