/*
 * Keeps what a shape's last drawing depended on, so that an equal 情形 can be recognised, and works
 * out the fade at scroll edges.
 */
#pragma once
#include "光栅.hpp"
#include "几何.hpp"

// 滚动的内容在上下两边渐渐隐去的地方，以像素计，y 向下。
struct 柔边 {
  float 上 = 0, 上长 = 0, 下 = 0, 下长 = 0;
  bool 有() const { return 上长 > 0 || 下长 > 0; }
  float 留(float y) const {  // 这一行还剩几分
    // With 上 100 and 上长 40, row 110 keeps a quarter; a side of length 0 does not fade.
    float 从上 = 上长 > 0 ? (y - 上) / 上长 : 1, 从下 = 下长 > 0 ? (下 - y) / 下长 : 1;
    return std::clamp(std::min(从上, 从下), 0.0f, 1.0f);
  }
  bool operator==(const 柔边&) const = default;
};

// 一个图形上次是在什么情形下画的、画出了哪些画令。
struct 画迹 {
  struct 情形 {
    变换 在;
    矩形 框;
    float 透明 = 0;
    像素框 裁剪;
    柔边 柔;
    bool operator==(const 情形&) const = default;
  } 上次;
  向量2 比;               // 字形与图标按这个大小画好；动着的时候沿用
  int64_t 批 = 0;         // 哪一遍画的
  size_t 起 = 0, 止 = 0;  // 那一遍的第几条到第几条画令
  bool 可照抄 = false;
  int 余动 = 0;           // 停下后还有几帧算作在动
};
