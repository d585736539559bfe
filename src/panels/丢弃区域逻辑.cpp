/*
 * Times how long a dragged item has stayed over the zone and tints the highlight after 0.12
 * seconds. The timer clears whenever dragging stops or the pointer leaves, so every visit starts
 * again from zero.
 */
#include "丢弃区域逻辑.hpp"
#include "../platform/图像.hpp"
#include "../platform/引擎.hpp"
#include "../platform/指针.hpp"
#include "../platform/节点.hpp"
#include "交互控制管理器.hpp"

登记组件(丢弃区域逻辑)

void 丢弃区域逻辑::创建时() {
  if (高亮图像) 原始颜色 = 高亮图像->颜色();
}

void 丢弃区域逻辑::每帧() {
  auto* 手 = 交互控制管理器::Instance();
  bool 拖着 = 手 && 手->是否在拖拽;
  if (样子) 样子->显示(拖着);
  if (!拖着 || !IsPointInDropZone(指针::位置()))
    来于.reset();
  else if (!来于)
    来于 = 时钟::真实时间();
  if (高亮图像) 高亮图像->设颜色(红了() ? 悬停颜色 : 原始颜色);
}

bool 丢弃区域逻辑::红了() const { return 来于 && 时钟::真实时间() - *来于 > 0.12; }

bool 丢弃区域逻辑::IsPointInDropZone(向量2 屏幕点) const { return 本节点()->激活中() && 本节点()->含屏幕点(屏幕点); }
