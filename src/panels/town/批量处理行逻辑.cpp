/*
 * Writes one item's icon, name and yield into a batch list row.
 */
#include "批量处理行逻辑.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"

登记组件(批量处理行逻辑)

void 批量处理行逻辑::初始化(const 精灵* 图, const std::string& 名称, const std::string& 产出) {
  若有::设精灵(图标, 图);
  若有::设文本(名称文本, 名称);
  若有::设文本(产出文本, 产出);
}
