/*
 * Keeps a pull-out scroll bar in step with the first visible list. It opens by hand or by
 * dragging, each with its own flag, and 当前视图 being set means it is out.
 */
#include "下拉滚动条.hpp"
#include "../platform/控件.hpp"
#include "../platform/节点.hpp"
#include "交互控制管理器.hpp"

登记组件(下拉滚动条)

void 下拉滚动条::创建时() {
  if (!滑动条) return;
  滑动条->变化.加听([我 = 句柄(this)](float 位置) {
    if (我 && 我->当前视图) 我->当前视图->设竖位置(位置);
  });
}

std::vector<下拉滚动条*> 下拉滚动条::全体() {
  std::vector<下拉滚动条*> 出{this};
  for (auto& 条 : 联动滚动条)
    if (条) 出.push_back(条);
  return 出;
}

void 下拉滚动条::显示() {
  auto 各条 = 全体();
  // If any linked bar is out, the press closes the whole group, so they never end up alternating.
  if (std::any_of(各条.begin(), 各条.end(), [](auto* 条) { return 条->当前视图; })) return 隐藏();
  for (auto* 条 : 各条) {
    条->手动打开 = true;
    条->展开();
  }
}

void 下拉滚动条::隐藏() {
  for (auto* 条 : 全体()) {
    条->手动打开 = 条->拖拽打开 = false;
    条->收起();
  }
}

滚动视图* 下拉滚动条::找视图() const {
  for (auto& 视图 : 目标视图组)
    if (视图 && 视图->本节点()->激活中()) return 视图;
  return nullptr;
}

void 下拉滚动条::展开() {
  当前视图 = 滑动条 ? 找视图() : nullptr;
  if (!当前视图) return;
  滑动条->本节点()->显示();
  滑动条->设(当前视图->竖位置(), 当前视图->可见比());
}

void 下拉滚动条::收起() {
  当前视图 = nullptr;
  if (滑动条) 滑动条->本节点()->隐藏();
}

void 下拉滚动条::每帧() {
  auto* 手 = 交互控制管理器::Instance();
  bool 拖着 = 手 && 手->是否在拖拽;
  if (拖着 && !当前视图) 拖拽打开 = true, 展开();
  // The exchange reads and clears the drag flag in one go; a bar also opened by hand stays out
  // after the drag.
  if (!拖着 && std::exchange(拖拽打开, false) && !手动打开) 收起();
  if (!当前视图) return;
  // Searched again each frame, since the visible list may change while the bar is out.
  当前视图 = 找视图();
  if (!当前视图) return 隐藏();
  滑动条->设(当前视图->竖位置(), 当前视图->可见比());
}

bool 下拉滚动条::属于落点穿透物体(const 节点* 命中) const {
  if (滑动条 && 命中->属于(滑动条->本节点())) return true;
  return std::any_of(落点穿透物体.begin(), 落点穿透物体.end(), [&](auto& 物) { return 物 && 命中->属于(物); });
}
