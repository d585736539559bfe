/*
 * Lights the dot when some listed character, other than the excluded one, has free points left;
 * without player data it stays dark.
 */
#include "加点按钮红点.hpp"
#include "../data/人物数据.hpp"
#include "玩家数据.hpp"

登记组件(加点按钮红点)

bool 加点按钮红点::有可领的() const {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && std::ranges::any_of(玩家->角色列表.全部(), [&](auto& 人) { return 人 && 人 != 除了 && 人->自由属性点 > 0; });
}
多播<>& 加点按钮红点::状态变化() const { return 人物数据::自由点变化; }
