/*
 * Holds three presentations for basic attacks and selects one by attack type.
 */
#pragma once
#include "技能演出配置.hpp"
#include "枚举.hpp"
#include "../platform/资源.hpp"

// 三种普通攻击各自的演出。
class 普攻特效配置 : public 数据资产 {
public:
  技能演出配置 物理普攻;
  技能演出配置 魔法普攻;
  技能演出配置 敌人爪击;

  字段表继承(数据资产, 物理普攻, 魔法普攻, 敌人爪击)

  const 技能演出配置& 取配置(普攻类型 类型) const;
};
