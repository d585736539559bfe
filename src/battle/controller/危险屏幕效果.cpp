/*
 * Fades a red overlay through two pulses by coroutine, writing only its opacity.
 */
#include "危险屏幕效果.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/引擎.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/日志.hpp"

登记组件(危险屏幕效果)

void 危险屏幕效果::开战(bool 危险演出) {
  if (!红屏) return 日志::错误("[危险屏幕] 未绑定 红屏 Image：请在 战斗UI/危险屏幕 上把自身的 Image 拖到该字段");
  // Stop the old sequence first, or two coroutines would write the opacity in turn.
  演出.停止();
  if (危险演出)
    演出 = 启动协程(BOSS开场演出());
  else
    设透明度(0);
}

void 危险屏幕效果::复位() {
  演出.停止();
  设透明度(0);
}

float 危险屏幕效果::当前透明度() const { return 红屏 ? 红屏->透明度() : 0; }
void 危险屏幕效果::设透明度(float 值) {
  if (红屏) 红屏->设透明度(数值::夹一(值));
}

协程 危险屏幕效果::BOSS开场演出() {
  co_await 渐变到(首次峰值, 首次上升);
  co_await 渐变到(闪间低谷, 首次回落);
  co_await 渐变到(二次峰值, 二次上升);
  co_await 渐变到(闪间低谷, 二次回落);
  co_await 渐变到(0, 结束淡出);
}

协程 危险屏幕效果::渐变到(float 目标, float 时长) {
  // The floor of 0.01 keeps a zero duration from dividing by zero.
  float 起 = 当前透明度(), 全程 = std::max(时长, 0.01f);
  for (float 已过 = 0; 已过 < 全程;) {
    已过 += 时钟::真实帧间隔();
    设透明度(数值::插值(起, 目标, 已过 / 全程));
    co_await 下一帧();
  }
  设透明度(目标);
}
