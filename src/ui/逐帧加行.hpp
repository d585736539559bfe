/*
 * Keeps the next row, the total and the callback between frames, so a batch resumes where the last
 * one stopped.
 */
#pragma once
#include "../platform/组件.hpp"

// 很长的一列行：看得见的当场造好，其余每帧接着造一些，面板打开时便不会顿一下。
class 逐帧加行 : public 组件 {
public:
  // 从头来过；造行 收到它是第几行。
  static void 开始(节点* 列表, int 行数, std::function<void(int)> 造行);

protected:
  void 每帧() override { 造一批(); }

private:
  void 造一批();
  int 下一行 = 0, 共 = 0;
  std::function<void(int)> 造;
};
