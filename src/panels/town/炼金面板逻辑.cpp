#include "炼金面板逻辑.hpp"

登记组件(炼金面板逻辑)

// 未写：炼金面板
void 炼金面板逻辑::打开炼金面板(const std::string&, const 物品表&, std::function<void(物品表)>, const std::string&, const std::string&,
                        const std::string&) {}
void 炼金面板逻辑::确认炼金() {}
void 炼金面板逻辑::关闭炼金面板() {}
