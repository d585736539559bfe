/*
 * Defines a profession: its tier, teachable skills and attribute growth per level.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/资源.hpp"

class 技能配置;

class 职业配置 : public 数据资产 {
public:
  // Also the ceiling that 职业实例 uses when it has no configuration.
  static constexpr int 基础职业等级上限 = 45;

  std::string 职业名称;
  职业阶级 阶级 = 职业阶级::基础;
  普攻类型 普攻属性 = 普攻类型::物理;
  std::vector<const 技能配置*> 可习得技能;
  // 校验转职 refuses such a profession outright, whatever the character has achieved.
  bool 专属职业 = false;                   // 只由成就解锁
  const 技能配置* 解锁自带技能 = nullptr;  // 由成就解锁时一并学会
  float 体质系数 = 0;                      // 每一职业等级增加的属性
  float 力量系数 = 0;
  float 敏捷系数 = 0;
  float 魔力系数 = 0;
  float 精神系数 = 0;
  float 幸运系数 = 0;

  字段表继承(数据资产, 职业名称, 阶级, 普攻属性, 可习得技能, 专属职业, 解锁自带技能, 体质系数, 力量系数, 敏捷系数, 魔力系数, 精神系数, 幸运系数)

  int 职业等级上限() const;
};
