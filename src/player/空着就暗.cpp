/*
 * Compares the item count with 至少 each frame and updates the button only on a change.
 */
#include "空着就暗.hpp"
#include "../platform/控件.hpp"
#include "../platform/节点.hpp"
#include "容器类.hpp"

登记组件(空着就暗)

void 空着就暗::每帧() {
  auto* 钮 = 本节点()->取<控件>();
  bool 够 = 格子 && 格子->容器内物品.数量() >= 至少;
  if (钮 && 钮->做得成() != 够) 钮->设做得成(够);
}
