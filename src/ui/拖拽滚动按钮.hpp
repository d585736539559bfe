/*
 * Declares a component that receives all four stages of a drag and holds the scroll view
 * concerned.
 */
#pragma once
#include "../platform/控件.hpp"

// 列表里自己会接拖动的按钮：把拖动转交给列表，在按钮上也能划着滚。
// 游戏里没有一处摆着它：列表里会接拖动的按钮，用的是 滚动拖拽拦截。
class 拖拽滚动按钮 : public 组件, public 接备拖, public 接拖始, public 接拖动, public 接拖终 {
public:
  句柄<::滚动视图> 滚动视图;
  字段表(滚动视图)

  void 准备拖动(指针事件& 事) override;
  void 开始拖动(指针事件& 事) override;
  void 拖动中(指针事件& 事) override;
  void 结束拖动(指针事件& 事) override;
};
