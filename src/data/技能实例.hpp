/*
 * Keeps a learned skill's progress, cooldown and gear bonus beside a pointer to its definition,
 * which it does not delete.
 */
#pragma once

class 技能配置;

// 人物学会的一个技能。
class 技能实例 {
public:
  explicit 技能实例(const 技能配置* data) : 数据(data) {}

  const 技能配置* 数据;
  int 等级 = 1;
  int 经验 = 0;
  int 使用次数 = 0;
  int 剩余冷却回合 = 0;
  int 本次施放段数 = 0;
  int 装备加成等级 = 0;  // 由装备词条而来

  int 等级上限() const;
  int 有效等级() const;  // 连同装备加成，战斗规则一律用它
};
