#pragma once
#include "光栅.hpp"
#include "几何.hpp"

// 一个图形上次是在什么情形下画的、画出了哪些画令。
struct 画迹 {
  struct 情形 {
    变换 在;
    矩形 框;
    float 透明 = 0;
    像素框 裁剪;
    bool operator==(const 情形&) const = default;
  } 上次;
  向量2 比;               // 字形与图标按这个大小画好；动着的时候沿用
  int64_t 批 = 0;         // 哪一遍画的
  size_t 起 = 0, 止 = 0;  // 那一遍的第几条到第几条画令
  bool 可照抄 = false;
};
