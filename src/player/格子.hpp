#pragma once
#include "../platform/组件.hpp"

// 一个格子的视图，记着自己在第几列第几行。
class 格子 : public 组件 {
public:
  int 宽 = 0;  // 列
  int 高 = 0;  // 行
  字段表(宽, 高)
};
