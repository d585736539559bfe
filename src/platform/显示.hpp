/*
 * Defines how a frame's draw commands reach the window, with one factory for the processor and one
 * for the graphics card.
 */
#pragma once
#include "光栅.hpp"
#include <memory>

struct SDL_Window;

// 把画令送上窗口。有显卡用显卡；没有（或是处理器模拟的显卡）就自己画，而且只画变化的部分。
class 显示 {
public:
  virtual ~显示() = default;
  // 视口是窗口里画游戏的那一块，以像素计；其余是黑边。全部 = 窗口的内容已经不可靠。
  virtual void 呈现(const std::vector<画令>& 各令, const 像素框& 视口, bool 全部) = 0;

  static std::unique_ptr<显示> 用处理器(SDL_Window* 窗);
  static std::unique_ptr<显示> 用显卡(SDL_Window* 窗);  // 没有真的显卡时为空；此后这个窗口不能再用
};
