/*
 * Builds a five-axis chart as plain triangles. 设置 stores the values and marks the mesh dirty; 建网格
 * then appends rings, axes, fill and outline, in that order.
 */
#include "雷达图.hpp"
#include "../platform/数值.hpp"
#include "../platform/节点.hpp"
#include <cmath>
#include <numbers>

登记组件(雷达图)

void 雷达图::设置(std::span<const float> 值, float 最大值) {
  // An empty span keeps the old values; a shorter one leaves zeros, and extra values are dropped.
  if (!值.empty()) {
    数值 = {};
    std::copy_n(值.begin(), std::min(值.size(), 数值.size()), 数值.begin());
  }
  // At least 1, because 建网格 divides by it.
  上限 = std::max(最大值, 1.0f);
  标脏();
}

static 向量2 轴向(size_t 轴) {
  // Axis 0 points to 90°, axis 1 to 18°. Axis 5 comes to -270°, the same direction as axis 0, so 轴
  // + 1 closes the ring without wrapping.
  float 角 = std::numbers::pi_v<float> * (0.5f - 0.4f * float(轴));
  return {std::cos(角), std::sin(角)};
}

static void 画线(std::vector<网格图形::顶点>& 各点, 向量2 起, 向量2 止, float 宽, 色彩 色) {
  constexpr float 太短 = 0.01f;
  向量2 沿 = 止 - 起;
  // A line this short has no usable direction, and dividing by its length could divide by zero.
  if (沿.长度() < 太短) return;
  向量2 侧 = 向量2{-沿.y, 沿.x} / 沿.长度() * (宽 / 2);
  for (向量2 角 : {起 - 侧, 起 + 侧, 止 + 侧, 起 - 侧, 止 + 侧, 止 - 侧}) 各点.push_back({角, 色});
}

void 雷达图::建网格(std::vector<顶点>& 各点) {
  const size_t 维数 = 数值.size();
  float 半径 = std::min(本节点()->宽(), 本节点()->高()) / 2 - 边距;
  if (半径 <= 0) return;

  int 层数 = std::max(网格层数, 1);
  for (int 层 = 1; 层 <= 层数; ++层)
    for (size_t 轴 = 0; 轴 < 维数; ++轴) {
      float 远 = 半径 * float(层) / float(层数);
      画线(各点, 轴向(轴) * 远, 轴向(轴 + 1) * 远, 网格线宽, 网格颜色);
    }
  for (size_t 轴 = 0; 轴 < 维数; ++轴) 画线(各点, {}, 轴向(轴) * 半径, 轴线宽, 轴线颜色);

  // A value of 50 out of 100 lies at half the radius. The index wraps here because the array ends
  // at 4.
  auto 值处 = [&](size_t 轴) { return 轴向(轴) * (半径 * 数值::夹一(数值[轴 % 维数] / 上限)); };
  for (size_t 轴 = 0; 轴 < 维数; ++轴)
    for (向量2 角 : {向量2{}, 值处(轴), 值处(轴 + 1)}) 各点.push_back({角, 数据填充色});
  for (size_t 轴 = 0; 轴 < 维数; ++轴) 画线(各点, 值处(轴), 值处(轴 + 1), 数据描边线宽, 数据描边色);
}
