/*
 * Extends an item definition with the skill it teaches and the profession, level and completed
 * changes asked of the learner.
 */
#pragma once
#include "物品配置.hpp"

class 技能配置;
class 职业配置;

// 技能晶石：教会一个技能。
class 技能卷轴 : public 物品配置 {
public:
  技能卷轴() { 物品类型 = ::物品类型::技能晶石; }

  const 技能配置* 技能 = nullptr;
  const 职业配置* 所需职业 = nullptr;
  int 所需职业等级 = 0;
  int 所需转职 = 0;  // 已完成的转职次数

  字段表继承(物品配置, 技能, 所需职业, 所需职业等级, 所需转职)

  int 阶级档() const;  // 1 基础、2 一转、3 二转；0 = 不属于任何阶级
};
