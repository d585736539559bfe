/*
 * Supplies a button's red dot with its condition and the event that signals a change.
 */
#pragma once
#include "../ui/按钮红点.hpp"

class 人物数据;

// 有人的自由点还没加时亮着。
class 加点按钮红点 : public 按钮红点 {
public:
  句柄<人物数据> 除了;  // 面板上正看着的那一位：他的点就在眼前
  字段表继承(按钮红点)

protected:
  bool 有可领的() const override;
  多播<>& 状态变化() const override;
};
