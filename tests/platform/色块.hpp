/*
 * Makes an image block with pivot and anchor at the lower left, so its position is that corner.
 */
#pragma once
#include "platform/图像.hpp"
#include "platform/节点.hpp"

// 左下角在 (x, y) 的色块。直接放在场景根下时，世界坐标就是屏幕像素。
inline 节点* 块(const char* 名, 矩形 框, 节点* 父 = nullptr) {
  节点* 新 = 节点::创建(名, 父);
  新->设轴心({0, 0});
  新->设锚点({0, 0});
  新->设尺寸(框.尺寸());
  新->设位置({框.x, 框.y});
  新->添加<图像>();
  return 新;
}
