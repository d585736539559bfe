/*
 * Defines the small value types for layout and drawing: vectors, grid cells, rectangles, colours
 * and affine transforms. They own no resources and copy freely. 矩形 counts y upward, unlike 像素框, so
 * mixing the two needs a flip.
 */
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

struct 向量2 {
  float x = 0, y = 0;

  friend 向量2 operator+(向量2 甲, 向量2 乙) { return {甲.x + 乙.x, 甲.y + 乙.y}; }
  friend 向量2 operator-(向量2 甲, 向量2 乙) { return {甲.x - 乙.x, 甲.y - 乙.y}; }
  // Multiplies component by component; this is not a dot product.
  friend 向量2 operator*(向量2 甲, 向量2 乙) { return {甲.x * 乙.x, 甲.y * 乙.y}; }
  friend 向量2 operator*(向量2 甲, float 倍) { return {甲.x * 倍, 甲.y * 倍}; }
  // The divisor must not be zero.
  friend 向量2 operator/(向量2 甲, float 除) { return {甲.x / 除, 甲.y / 除}; }
  向量2 operator-() const { return {-x, -y}; }
  向量2& operator+=(向量2 乙) { return *this = *this + 乙; }
  向量2& operator-=(向量2 乙) { return *this = *this - 乙; }
  bool operator==(const 向量2&) const = default;
  float 长度() const;
};

// 整数格坐标：x 列，y 行。
struct 格坐标 {
  int x = 0, y = 0;
  friend 格坐标 operator+(格坐标 甲, 格坐标 乙) { return {甲.x + 乙.x, 甲.y + 乙.y}; }
  friend 格坐标 operator-(格坐标 甲, 格坐标 乙) { return {甲.x - 乙.x, 甲.y - 乙.y}; }
  // Orders by x first and then y, so (1, 9) comes before (2, 0).
  auto operator<=>(const 格坐标&) const = default;
};

// 轴对齐的矩形，原点在左下。
struct 矩形 {
  float x = 0, y = 0, 宽 = 0, 高 = 0;
  float 右() const { return x + 宽; }
  float 上() const { return y + 高; }
  向量2 中心() const { return {x + 宽 / 2, y + 高 / 2}; }
  向量2 尺寸() const { return {宽, 高}; }
  // The left and bottom edges belong to the rectangle, the right and top do not, so a point on a
  // shared edge is counted once.
  bool 包含(向量2 点) const { return 点.x >= x && 点.x < 右() && 点.y >= y && 点.y < 上(); }
  矩形 交集(const 矩形& 其他) const;
  bool operator==(const 矩形&) const = default;
};

// 分量可以超过 1（照存，画时才收回）。
struct 色彩 {
  float r = 1, g = 1, b = 1, a = 1;

  bool operator==(const 色彩&) const = default;
  friend 色彩 operator*(色彩 甲, 色彩 乙) { return {甲.r * 乙.r, 甲.g * 乙.g, 甲.b * 乙.b, 甲.a * 乙.a}; }
  色彩 换透明(float 新a) const { return {r, g, b, 新a}; }
  static 色彩 混合(色彩 从, 色彩 到, float 比);
  // "#RRGGBB" 或 "#RRGGBBAA"，大小写皆可；读不懂时答 假 并保持原值。
  static bool 解析(std::string_view 文, 色彩& 出);
  std::string 六位() const;                 // "RRGGBB"，大写，逐分量 ×255 四舍六入五成双
};

// 二维仿射变换：x' = a·x + c·y + e，y' = b·x + d·y + f。
struct 变换 {
  // The defaults form the identity, which leaves points where they are.
  float a = 1, b = 0, c = 0, d = 1, e = 0, f = 0;
  向量2 点(向量2 p) const { return {a * p.x + c * p.y + e, b * p.x + d * p.y + f}; }
  // Doubling times a shift of 3 sends 1 to 4 and then to 8; swapping the operands would give 5.
  变换 operator*(const 变换& 内) const;  // 先内后外
  变换 逆() const;
  bool operator==(const 变换&) const = default;
};
