/*
 * Supplies the achievement-specific check and change signal that 按钮红点 asks for.
 */
#pragma once
#include "../ui/按钮红点.hpp"

class 成就按钮红点 : public 按钮红点 {
public:
  字段表继承(按钮红点)
  static bool 有可领取成就();

protected:
  bool 有可领的() const override { return 有可领取成就(); }
  多播<>& 状态变化() const override;
};
