/*
 * Shows the achievement button's dot while some completed achievement is unclaimed, rechecked on
 * 成就管理器's signal.
 */
#include "成就按钮红点.hpp"
#include "../player/玩家数据.hpp"
#include "成就管理器.hpp"

登记组件(成就按钮红点)

bool 成就按钮红点::有可领取成就() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return false;
  auto& 全部 = 玩家->成就列表.全部();
  return std::any_of(全部.begin(), 全部.end(), [](auto& 记) { return 记 && 记->已完成 && !记->已领取; });
}
多播<>& 成就按钮红点::状态变化() const { return 成就管理器::成就状态变化; }
