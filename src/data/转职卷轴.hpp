/*
 * Defines the item that unlocks a profession, with its conditions.
 */
#pragma once
#include "物品配置.hpp"

class 职业配置;

// 转职的一个条件。
struct 转职要求 {
  static constexpr int 等级要求 = 1;
  static constexpr int 事件要求 = 2;

  // The default 0 is neither kind, and such a condition is not shown.
  int 要求类型 = 0;
  std::string 事件名称;
  const 职业配置* 所需职业 = nullptr;
  int 达成数值 = 0;

  字段表(要求类型, 事件名称, 所需职业, 达成数值)
};

// 转职晶石（职业水晶）：解锁一个职业。
class 转职卷轴 : public 物品配置 {
public:
  转职卷轴() { 物品类型 = ::物品类型::转职晶石; }

  std::vector<转职要求> 转职条件;
  const 职业配置* 职业 = nullptr;

  字段表继承(物品配置, 转职条件, 职业)
};
