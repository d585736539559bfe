/*
 * Opens the alchemy panel, with its own wording wherever the caller passes an empty string.
 */
#include "炼金面板逻辑.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"

登记组件(炼金面板逻辑)

void 炼金面板逻辑::创建时() {
  唯一面板::创建时();
  // Read at creation, before 打开 overwrites the label.
  if (介绍文本) 炼金默认介绍 = 介绍文本->文本();
}

void 炼金面板逻辑::打开炼金面板(const std::string& 标题, const 物品表& 投料容器, 动作 回调, const std::string& 确认文案,
                        const std::string& 介绍文案, const std::string& 空提示文案) {
  打开(标题, 介绍文案.empty() ? 炼金默认介绍 : 介绍文案, 投料容器, std::move(回调));
  若有::设文本(确认按钮文本, 确认文案.empty() ? "确认炼金" : 确认文案);
  当前空提示 = 空提示文案.empty() ? 炼金空提示文案 : 空提示文案;
}
