/*
 * Holds the reward size and the single call that grants it.
 */
#pragma once

// 打开平台的评价页；每份存档第一次打开时谢以碎片。
class 评价奖励 {
public:
  static constexpr int 碎片 = 50;
  static bool 去评价();  // 答这一次是否发了奖
};
