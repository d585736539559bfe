#pragma once
#include "../../platform/组件.hpp"

// 首领战开场时闪两下的红屏。
class 危险屏幕效果 : public 组件 {
public:
  void 开战(bool 危险演出);  // 假 = 立刻清掉红色
  void 复位();
  bool 警报播放中() const;

  字段表()
};
