#include "炼金面板逻辑.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"

登记组件(炼金面板逻辑)

// 未写：炼金面板
void 炼金面板逻辑::创建时() { 唯一面板::创建时(); }
void 炼金面板逻辑::停用时() { 唯一面板::停用时(); }
void 炼金面板逻辑::打开炼金面板(const std::string&, const 物品表&, 动作, const std::string&, const std::string&, const std::string&) {}
void 炼金面板逻辑::确认炼金() {}
void 炼金面板逻辑::关闭炼金面板() {}
