/*
 * Makes a node ignore input for a moment, using a number tween from 0 to 1 as the timer.
 */
#include "歇手.hpp"
#include "../platform/指针.hpp"
#include "../platform/控件.hpp"
#include "../platform/画布.hpp"
#include "../platform/补间.hpp"
#include "界面动效.hpp"

void 歇手(节点* 一块, float 片刻) {
  if (!一块) return;
  auto* 组 = 界面动效::确保画布组(一块);
  // Without this an earlier, shorter pause would end the new one too soon.
  补间::终止(组, 补间::种类::数);
  组->可交互 = false;
  补间::数(组, 0, 1, 片刻, [组](float 到) { 组->可交互 = 到 >= 1; });
}

void 歇手(float 片刻) { 歇手(按钮::正按, 片刻); }
void 歇到看清(节点* 一块) { 歇手(一块, 0.35f); }
void 躲开另一只手(节点* 一块, float 片刻) { 歇手(一块, 指针::两手并用() ? 0.6f : 片刻); }
