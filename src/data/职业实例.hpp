/*
 * Keeps the level and experience of one profession, with the constants of its cost curve. 经验
 * counts only towards the next level, not the lifetime total.
 */
#pragma once

class 职业配置;

// 人物拥有的一个职业。
class 职业实例 {
public:
  static constexpr int 职业基础升级经验 = 600;
  static constexpr int 职业经验成长 = 80;
  // At 0 the cost grows by a constant 80 per level before the tier factor.
  static constexpr int 职业经验平方成长 = 0;
  static constexpr float 基础职业经验系数 = 1.0f;
  static constexpr float 一转职业经验系数 = 1.35f;
  static constexpr float 二转职业经验系数 = 1.8f;
  static constexpr float 三转职业经验系数 = 2.5f;

  explicit 职业实例(const 职业配置* 配置) : 职业(配置) {}

  const 职业配置* 职业;
  int 等级 = 1;
  int 经验 = 0;

  int 等级上限() const;
  float 阶级系数() const;
  int 升级所需经验() const;
  bool 是否满级() const;   // 没有配置的职业也算满级
  int 获得经验(int 数量);  // 答升了几级
  void 升一级();           // 在事件总线上发布 "职业_等级"；不查上限
};
