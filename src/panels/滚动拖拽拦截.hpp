/*
 * Declares a component that receives the prepare, begin, move and end drag events and refers to a
 * scroll view.
 */
#pragma once
#include "../platform/控件.hpp"

// 装着物品的格子：空手时划它就是滚动列表，手里拿起了物品，列表便停住。
class 滚动拖拽拦截 : public 组件, public 接备拖, public 接拖始, public 接拖动, public 接拖终 {
public:
  static bool 锁定滑动();

  句柄<::滚动视图> 滚动视图;  // 空 = 外面最近的那个
  字段表(滚动视图)

  void 准备拖动(指针事件& 事) override;
  void 开始拖动(指针事件& 事) override;
  void 拖动中(指针事件& 事) override;
  void 结束拖动(指针事件& 事) override;

protected:
  void 启用时() override;
};
