#pragma once
#include "../../platform/组件.hpp"

// 一锅做好之后，说明吃下去得到了什么。
class 烹饪结算弹窗逻辑 : public 组件 {
public:
  static inline 句柄<烹饪结算弹窗逻辑> 当前;
};
