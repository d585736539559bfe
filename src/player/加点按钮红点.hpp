#pragma once
#include "../ui/按钮红点.hpp"

class 加点按钮红点 : public 按钮红点 {
public:
  字段表继承(按钮红点)

protected:
  bool 有可领的() const override;
  多播<>& 状态变化() const override;
};
