/*
 * Holds the overlay, its pulse timings and the handle of the running sequence; disabling the
 * component resets it.
 */
#pragma once
#include "../../platform/协程.hpp"
#include "../../platform/组件.hpp"

class 图像;

// 首领战开场时闪两下的红屏。颜色由场景定，这里只动透明度。
class 危险屏幕效果 : public 组件 {
public:
  句柄<图像> 红屏;
  // With the defaults the five fades add up to 1.42 seconds.
  float 首次峰值 = 0.5f, 首次上升 = 0.12f, 首次回落 = 0.2f;
  float 闪间低谷 = 0.05f;
  float 二次峰值 = 0.3f, 二次上升 = 0.1f, 二次回落 = 0.3f;
  float 结束淡出 = 0.7f;
  字段表(红屏, 首次峰值, 首次上升, 首次回落, 闪间低谷, 二次峰值, 二次上升, 二次回落, 结束淡出)

  void 开战(bool 危险演出);  // 假 = 立刻清掉红色
  void 复位();
  bool 警报播放中() const { return 演出.进行中(); }
  float 当前透明度() const;

protected:
  void 停用时() override { 复位(); }

private:
  void 设透明度(float 值);
  协程 BOSS开场演出();
  协程 渐变到(float 目标, float 时长);
  协程句柄 演出;
};
