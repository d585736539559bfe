/*
 * Declares the click receiver for close buttons, with no fields to set.
 */
#pragma once
#include "../platform/指针.hpp"
#include "../platform/组件.hpp"

// 面板角上的关闭按钮：按下时没有别人听着它，才由它收起所在的小窗或面板。
class 关闭所在面板 : public 组件, public 接点击 {
public:
  void 指针点击(指针事件&) override;
  字段表()
};
