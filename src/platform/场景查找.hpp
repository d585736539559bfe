/*
 * Typed search over both root trees, the scene first and the persistent one second, so a match in
 * the scene wins.
 */
#pragma once
#include "引擎.hpp"
#include "节点.hpp"

template <class T> T* 场景::找(bool 含隐藏) {
  for (节点* 起 : {根(), 常驻根()})
    if (T* 有 = 起->向下取<T>(!含隐藏)) return 有;
  return nullptr;
}
template <class T> std::vector<T*> 场景::找全部(bool 含隐藏) {
  auto 出 = 根()->向下全部<T>(!含隐藏);
  for (T* 物 : 常驻根()->向下全部<T>(!含隐藏)) 出.push_back(物);
  return 出;
}
