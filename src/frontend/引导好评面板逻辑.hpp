/*
 * A panel with two button actions: go to the review page, or close.
 */
#pragma once
#include "../platform/组件.hpp"

// 打倒过首领之后，请玩家去平台上说句好话。只请一次。
class 引导好评面板逻辑 : public 组件 {
public:
  void 跳转评价();
  void 关闭();
  字段表()
  操作表(跳转评价, 关闭)
};
