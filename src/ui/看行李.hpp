/*
 * Interface for panels that must redraw when the luggage changes.
 */
#pragma once

// 显示着钱、件数或材料的面板：行李一变，下一帧就来重写，不论是谁动的。
struct 看行李 {
  virtual void 行李变了() = 0;
  virtual ~看行李() = default;
};
