/*
 * Defines one random bonus on equipment; 加成类型 decides whether the name or the target skill gives
 * it meaning.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/数值.hpp"
#include "../platform/资源.hpp"

class 技能配置;

// 装备上随机得到的一条附加：加一项属性，或提升一个技能的等级。
class 词条配置 : public 数据资产 {
public:
  static constexpr int 加成类型属性 = 0;
  static constexpr int 加成类型技能等级 = 6;

  std::string 词条名称;  // 属性词条：所加属性的名字、别名或 "幸运"
  std::string 前缀名称;  // 非空时可以做装备前缀
  bool 是否百分比 = false;  // 没有代码读它：是不是百分点由所加的属性定
  bool 是否稀有 = false;    // 不作普通词条，仍可作前缀
  // Realm 1 reads the first entry. 原值 gives it unscaled.
  std::vector<float> 数值;  // 按物品境界
  const 技能配置* 目标技能 = nullptr;
  技能品阶 目标技能品阶 = 技能品阶::基础;  // 没有目标技能时，在这一品阶里随机选一个
  int 加成类型 = 加成类型属性;

  字段表继承(数据资产, 词条名称, 前缀名称, 是否百分比, 是否稀有, 数值, 目标技能, 目标技能品阶, 加成类型)

  float 原值(int 境界) const { return 数值::取表(数值, 境界 - 1); }  // 没有数值时为 0
};
