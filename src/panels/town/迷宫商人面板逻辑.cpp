/*
 * Registers the merchant panel as a component and passes its disable hook on to the 唯一面板 base.
 */
#include "迷宫商人面板逻辑.hpp"
#include "../../player/容器类.hpp"
#include "../../ui/列表行逻辑.hpp"
#include "../../platform/文本标签.hpp"

登记组件(迷宫商人面板逻辑)

// 未写：迷宫商人面板
void 迷宫商人面板逻辑::打开迷宫商人面板(std::shared_ptr<商人节点状态>, const 物品表&, std::function<void()>) {}
void 迷宫商人面板逻辑::显示页面(int) {}
void 迷宫商人面板逻辑::尝试购买(const std::shared_ptr<商人货品>&) {}
void 迷宫商人面板逻辑::点击出售() {}
void 迷宫商人面板逻辑::关闭迷宫商人面板() {}
void 迷宫商人面板逻辑::停用时() { 唯一面板::停用时(); }
