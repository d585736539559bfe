#pragma once
#include <string_view>

// 成就的计数、达成与领奖。
class 成就管理器 {
public:
  // 从玩家状态重算各项快照。玩家状态改变之后调用；途中再次调用立即返回。
  static void 对账全部();
  static void 上报(std::string_view 事件名, int 数值);
};
