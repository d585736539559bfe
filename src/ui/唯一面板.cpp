/*
 * Closes a panel through the manager if it is the current one, and hides it otherwise.
 */
#include "唯一面板.hpp"
#include "UI管理器.hpp"

void 收起面板(节点& 面板) {
  auto* 界面 = UI管理器::Instance();
  if (界面 && 界面->当前面板 == &面板) return 界面->关闭面板();
  面板.隐藏();
}
