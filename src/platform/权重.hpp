/*
 * Draws an index by weight; with weights 2, 0, 3 a draw of 2 skips two entries and lands on index
 * 2.
 */
#pragma once
#include "随机.hpp"

// 按权重抽签：依次走过各项，负的当作没有。
namespace 随机 {
// r 落在第几项；走完也没有落下时答 -1。
template <class 表型, class 数型> int 落在(const 表型& 各权重, 数型 r) {
  int 位 = 0;
  for (auto 权重 : 各权重) {
    if (r < 权重) return 位;
    if (权重 > 0) r -= 权重;
    ++位;
  }
  return -1;
}

// 整数权重抽一个整数；全无权重时不抽，答 -1。
template <class 表型> int 按权重(const 表型& 各权重) {
  int 总 = 0;
  for (int 权重 : 各权重) 总 += 权重 > 0 ? 权重 : 0;
  return 总 > 0 ? 落在(各权重, 整数(0, 总)) : -1;
}
}  // namespace 随机
