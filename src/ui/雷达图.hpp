/*
 * Holds the values, scale and look of a five-axis chart drawn as a mesh.
 */
#pragma once
#include "../platform/图像.hpp"
#include <array>
#include <span>

// 五维图：第一维朝上，其余顺时针。
class 雷达图 : public 网格图形 {
public:
  void 设置(std::span<const float> 值, float 最大值);  // 抄下来；没给的那几维算 0

  std::array<float, 5> 数值{};
  float 上限 = 100;
  // Below 1 still draws one ring.
  int 网格层数 = 3;
  float 网格线宽 = 2;
  float 轴线宽 = 2;
  色彩 网格颜色{0.74f, 0.55f, 0.18f, 0.25f};
  色彩 轴线颜色{0.74f, 0.55f, 0.18f, 0.45f};
  色彩 数据填充色{1, 0.9f, 0.6f, 0.35f};
  色彩 数据描边色{1, 0.9f, 0.6f, 0.95f};
  float 数据描边线宽 = 3;
  // Taken off half the shorter side to get the radius; if nothing is left, nothing is drawn.
  float 边距 = 8;
  字段表继承(网格图形, 数值, 上限, 网格层数, 网格线宽, 轴线宽, 网格颜色, 轴线颜色, 数据填充色, 数据描边色, 数据描边线宽, 边距)

protected:
  void 建网格(std::vector<顶点>& 各点) override;
};
