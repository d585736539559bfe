/*
 * Turns a skill's tables into costs, level caps, hit counts and damage multipliers. Level lookups
 * subtract one to index the arrays, and the damage functions scale the hits so that their sum
 * follows the total set for the level.
 */
#include "技能配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include <numeric>

static constexpr int 技能最高等级 = 15;
static constexpr int 技能经验等级上限 = 10;

// Values outside 1 to 14 fall back to 15, so 0 and 20 both mean 15.
int 技能配置::等级上限() const { return 最高等级 >= 1 && 最高等级 < 技能最高等级 ? 最高等级 : 技能最高等级; }

int 技能配置::经验等级上限() const { return 经验到满级 ? 等级上限() : std::min(等级上限(), 技能经验等级上限); }

int 技能配置::按等级取(const std::vector<int>& 数组, int 技能等级, int 默认值) { return 数值::取表(数组, 技能等级 - 1, 默认值); }

float 技能配置::按等级取浮点(const std::vector<float>& 数组, int 技能等级, float 默认值) {
  return 数值::取表(数组, 技能等级 - 1, 默认值);
}

int 技能配置::实际魔力消耗(int 技能等级) const {
  return 消耗模式 == 技能消耗模式::固定魔力 ? 取消耗数值(技能等级) : 获取魔力消耗(技能等级);
}

int 技能配置::掷随机段数() const {
  if (段数随机上限 <= 0) return 0;
  int 低 = std::max(段数随机下限, 1);
  // The + 1 lets the upper limit itself be rolled: limits 2 and 4 give 2, 3 or 4.
  return 随机::整数(低, std::max(段数随机上限, 低) + 1);
}

// 按段而不按等级：等级的成长在 伤害倍率缩放 里。
float 技能配置::获取物理倍率(int, int 段索引) const { return 数值::取表(物理倍率, 段索引, 1); }
float 技能配置::获取魔力倍率(int, int 段索引) const { return 数值::取表(魔力倍率, 段索引, 0); }

float 技能配置::基础总倍率() const {
  if (效果步骤.empty())
    return std::accumulate(物理倍率.begin(), 物理倍率.end(), 0.0f) + std::accumulate(魔力倍率.begin(), 魔力倍率.end(), 0.0f);
  float 合计 = 0;
  for (auto& 行 : 效果步骤)
    if (行.类型 == 战斗效果类型::直接伤害) 合计 += 行.物理倍率 + 行.魔力倍率;
  return 合计;
}

float 技能配置::总伤害倍率(int 技能等级) const { return 按等级取浮点(等级伤害倍率, 技能等级, 基础总倍率()); }

float 技能配置::伤害倍率缩放(int 技能等级) const {
  float 基础 = 基础总倍率();
  // Hits of 0.5 and 0.7 sum to 1.2, so a level total of 1.8 scales each by 1.5. The threshold
  // prevents a division by zero.
  return 等级伤害倍率.empty() || 基础 <= 0.0001f ? 1 : 总伤害倍率(技能等级) / 基础;
}
