/*
 * Sets the accepted type, then opens the shared feeding panel.
 */
#include "献祭面板逻辑.hpp"
#include "../../platform/文本标签.hpp"

登记组件(献祭面板逻辑)

void 献祭面板逻辑::打开献祭面板(const std::string& 标题, int 容器类型, const std::string& 介绍, const 物品表& 贡品容器, 动作 回调) {
  if (献祭容器) 献祭容器->容器类型 = 容器类型;
  打开(标题, 介绍, 贡品容器, std::move(回调));
}
