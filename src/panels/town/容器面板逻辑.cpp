/*
 * Registers the container panel and defines its public entry points. The bodies hold no action, so
 * a call returns at once and callbacks passed in are not invoked; 塞回背包 returns a copy of the table
 * it was given.
 */
#include "容器面板逻辑.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"

登记组件(容器面板逻辑)

// 未写：打开与交还
void 容器面板逻辑::打开容器(const std::string&, 容器等级, const 物品表&, 动作) {}
void 容器面板逻辑::打开容器(const std::string&, 容器等级, const 物品表&, 动作, int, int, bool) {}
void 容器面板逻辑::打开分解容器(const std::string&, const 物品表&, int, int, 动作, 动作) {}
void 容器面板逻辑::打开传送容器(const std::string&, const 物品表&, int, int, 动作, 动作) {}
void 容器面板逻辑::打开强化容器(const std::string&, const 物品表&, int, int, 动作, 动作) {}
void 容器面板逻辑::打开合成容器(const std::string&, const 物品表&, int, int, 动作, 动作) {}
void 容器面板逻辑::关闭容器() {}
void 容器面板逻辑::隐藏强化按钮() {}
容器面板逻辑::物品表 容器面板逻辑::塞回背包(const 物品表& 物品们) { return 物品们.副本(); }
void 容器面板逻辑::全拿() {}
void 容器面板逻辑::打开全拿设置() {}
void 容器面板逻辑::整理背包() {}
void 容器面板逻辑::点击分解按钮() {}
void 容器面板逻辑::点击传送按钮() {}
void 容器面板逻辑::点击强化按钮() {}
void 容器面板逻辑::点击合成按钮() {}
