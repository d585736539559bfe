/*
 * Stores a component's own switch and passes lifecycle work to 生命周期.
 */
#include "组件.hpp"
#include "生命周期.hpp"

组件::~组件() = default;

void 组件::设启用(bool 开) {
  启用_ = 开;
  if (节点_) 生命周期::对齐(*this);
}

void 组件::销毁() { 生命周期::销毁(*this); }
