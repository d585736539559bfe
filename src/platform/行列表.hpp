#pragma once
#include "节点.hpp"

class 模板;

// 面板里的一列行：每行由藏着的行模板复制而来，重建时全部换掉。行模板可以就在列表里。
//   行列表::清空(商品列表, 商品行模板);
//   for (auto& 货 : 各货)
//     if (auto* 行 = 行列表::加行(商品列表, 商品行模板)) 行->初始化(货);
namespace 行列表 {
// 留下并藏起行模板。
void 清空(节点* 列表, 节点* 行模板);
inline void 清空(节点* 列表, 组件* 行模板) { 清空(列表, 行模板 ? 行模板->本节点() : nullptr); }

// 已经显示。列表或行模板没有时为空。
节点* 加行(节点* 列表, 节点* 行模板);
template <class T> T* 加行(节点* 列表, const 句柄<T>& 行模板) {
  if constexpr (std::is_same_v<T, 节点>) {
    return 加行(列表, 行模板.取());
  } else {
    节点* 新 = 加行(列表, 行模板 ? 行模板->本节点() : nullptr);
    return 新 ? 新->template 取<T>() : nullptr;
  }
}

// 行模板另是一个文件时：行列表::加行<商品格子逻辑>(商品格子父物体, 商品格子预制体)
节点* 加行(节点* 列表, const 模板* 预制体);
template <class T> T* 加行(节点* 列表, const 模板* 预制体) {
  节点* 新 = 加行(列表, 预制体);
  return 新 ? 新->取<T>() : nullptr;
}
}  // namespace 行列表
