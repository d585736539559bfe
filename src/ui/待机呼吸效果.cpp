/*
 * Scales the node by a sine of game time around the scale it had when enabled, and puts that scale
 * back when disabled.
 */
#include "待机呼吸效果.hpp"
#include "../platform/引擎.hpp"
#include "../platform/节点.hpp"
#include "../platform/随机.hpp"
#include <cmath>
#include <numbers>

登记组件(待机呼吸效果)

void 待机呼吸效果::启用时() {
  constexpr float 一圈 = 2 * std::numbers::pi_v<float>;
  _初始缩放 = 本节点()->缩放();
  // The floor of 0.4 seconds also keeps a zero period out of the division.
  float 周期 = std::max(周期秒, 0.4f) * (随机错开 ? 随机::小数(0.85f, 1.15f) : 1);
  _角速度 = 一圈 / 周期;
  _相位 = 随机错开 ? 随机::小数(0, 一圈) : 0;
}

void 待机呼吸效果::每帧() {
  float 起伏 = float(std::sin(时钟::游戏时间() * _角速度 + _相位));
  // Computed from the initial scale each frame, so the changes never add up.
  本节点()->设缩放(_初始缩放 * (1 + 幅度 * 起伏));
}

void 待机呼吸效果::停用时() { 本节点()->设缩放(_初始缩放); }
