/*
 * Holds the reward amounts and the queries on collection progress, shared by the payout and the
 * red dot.
 */
#pragma once
#include "../platform/多播.hpp"
#include <string>

// 钓到的鱼种越多，贤者之石碎片越多：每四种一档，全部集齐一次，每个副本钓齐一次。
class 钓鱼图鉴奖励 {
public:
  static constexpr int 每档种类数 = 4;
  static constexpr int 每档碎片 = 10;
  static constexpr int 全收集额外碎片 = 100;
  static constexpr int 副本全鱼碎片 = 10;
  // Not a multiple of 4, so it cannot collide with an ordinary tier.
  static constexpr int 全收集额外档位 = 999999;  // 全部集齐在领取记录里的号

  static int 全书鱼种数();
  static int 已收集鱼种数();
  static bool 副本已钓齐(const std::string& 产地);
  static bool 有可领奖励();
  static int 自动领取();       // 答发了多少碎片
  static 多播<> 状态变化;  // 发过奖励之后
};
