/*
 * Chooses what to close from the inside out: the enclosing small window, then the current panel,
 * and last the ancestor that sits directly under the panel layer.
 */
#include "关闭所在面板.hpp"
#include "../platform/控件.hpp"
#include "../platform/节点.hpp"
#include "UI管理器.hpp"
#include "小窗.hpp"

登记组件(关闭所在面板)

void 关闭所在面板::指针点击(指针事件&) {
  auto* 钮 = 本节点()->取<按钮>();
  if (!钮 || !钮->现在可用() || 钮->点击.有人听()) return;
  if (auto* 窗 = 本节点()->向上取<小窗>()) return 窗->收起();
  auto* 界面 = UI管理器::Instance();
  if (!界面) return;
  // The current panel goes through the manager rather than being merely hidden.
  if (界面->当前面板 && 本节点()->属于(界面->当前面板)) return 界面->关闭面板();
  for (节点* 物 = 本节点(); 物; 物 = 物->父())
    if (物->父() == 界面->面板层) return 物->隐藏();
}
