/*
 * Declares a component type that holds no state of its own.
 */
#pragma once
#include "../platform/组件.hpp"

// 拖着物品经过它，物品就转一个方向。
class 旋转区块逻辑 : public 组件 {
public:
  void 播放旋转反馈() {}
};
