/*
 * Hides its node at creation if no manager exists or the named panel is unknown to it.
 */
#include "面板入口.hpp"
#include "../platform/节点.hpp"
#include "UI管理器.hpp"

登记组件(面板入口)

void 面板入口::创建时() {
  auto* 界面 = UI管理器::Instance();
  if (!界面 || !界面->有面板(面板)) 本节点()->隐藏();
}
