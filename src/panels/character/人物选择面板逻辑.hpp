#pragma once
#include "../../platform/组件.hpp"

// 为一件物品挑选使用它的人。
class 人物选择面板逻辑 : public 组件 {
public:
  static inline 句柄<人物选择面板逻辑> 当前;
};
