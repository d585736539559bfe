/*
 * Ties a button to a container's item count.
 */
#pragma once
#include "../platform/组件.hpp"

class 容器类;

// 挂在按钮上：那片格子空着、或还不够数时暗着，按了照样说为什么。
class 空着就暗 : public 组件 {
public:
  // Left unset, it counts as too few items.
  句柄<容器类> 格子;
  int 至少 = 1;
  字段表(格子, 至少)

protected:
  void 每帧() override;
};
