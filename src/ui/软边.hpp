/*
 * Holds two optional edge graphics; the per-frame override needs nothing else kept between frames.
 */
#pragma once
#include "../platform/组件.hpp"

class 图形;
class 滚动视图;

// 列表还有没露出来的，那一边就渐渐没入暗处；滚到头便清楚了。
class 软边 : public 组件 {
public:
  句柄<图形> 上边, 下边;
  字段表(上边, 下边)

protected:
  void 帧末() override;
};
