/*
 * Pairs a shared skill instance with its remaining cooldown in turns.
 */
#pragma once
#include <memory>

class 技能实例;

// 战斗单位登记的一个被动技能。
struct 被动技能运行时 {
  std::shared_ptr<技能实例> 技能;
  int 剩余冷却回合 = 0;
};
