#pragma once
#include "../../platform/组件.hpp"

class 背包面板逻辑;

// 按品阶与类型一次分解或售出许多物品。
class 批量处理面板逻辑 : public 组件 {
public:
  static inline 句柄<批量处理面板逻辑> 当前;
  void 打开(背包面板逻辑* /*来源*/) {}  // 未写：批量处理
};
