/*
 * Declares a component that checks the pointer each frame.
 */
#pragma once
#include "../platform/组件.hpp"

// 点哪里都会消失的东西：说明、预览大图。
// 游戏里没有一处摆着它：小窗都自己会收。
class 点击隐藏 : public 组件 {
public:
  字段表()

protected:
  void 每帧() override;
};
