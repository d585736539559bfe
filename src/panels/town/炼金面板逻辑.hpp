/*
 * Declares the alchemy panel on top of the shared feeding base, to which it supplies its grid.
 */
#pragma once
#include "../../ui/唯一面板.hpp"
#include "../../player/容器类.hpp"
#include "投料面板.hpp"

// 炼金坩埚与谜之镜子：放进东西，确认。
class 炼金面板逻辑 : public 唯一面板<炼金面板逻辑, 投料面板> {
public:
  // 空的文案用面板自己的。
  void 打开炼金面板(const std::string& 标题, const 物品表& 投料容器, 动作 回调, const std::string& 确认文案 = {},
              const std::string& 介绍文案 = {}, const std::string& 空提示文案 = {});
  void 确认炼金() { 确认(当前空提示, "玻璃2"); }
  void 关闭炼金面板() { 关闭(); }

  句柄<容器类> 炼金容器;
  句柄<文本标签> 确认按钮文本;
  字段表继承(投料面板, 炼金容器, 确认按钮文本)
  操作表(确认炼金, 关闭炼金面板)

protected:
  容器类* 格子() const override { return 炼金容器; }
  void 创建时() override;

private:
  static constexpr const char* 炼金空提示文案 = "请先拖入要炼制的物品";
  std::string 炼金默认介绍;
  // Set again on each opening, so one caller's hint doesn't carry over to the next.
  std::string 当前空提示 = 炼金空提示文案;
};
