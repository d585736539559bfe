/*
 * Limits a learned skill's level.
 */
#include "技能实例.hpp"
#include "技能配置.hpp"

int 技能实例::等级上限() const { return 数据 ? 数据->等级上限() : 15; }

// Level 14 with a bonus of 3 stops at 15 when the cap is 15.
int 技能实例::有效等级() const { return std::clamp(等级 + 装备加成等级, 1, 等级上限()); }
