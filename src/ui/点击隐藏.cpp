/*
 * Hides its node on the frame a pointer goes down.
 */
#include "点击隐藏.hpp"
#include "../platform/指针.hpp"
#include "../platform/节点.hpp"

登记组件(点击隐藏)

void 点击隐藏::每帧() {
  if (指针::刚按下()) 本节点()->隐藏();
}
