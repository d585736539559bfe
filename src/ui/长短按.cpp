/*
 * Times a press and raises the long event at the threshold.
 */
#include "长短按.hpp"
#include "../platform/引擎.hpp"
#include "../platform/画布.hpp"

登记组件(长短按)

void 长短按::指针按下(指针事件&) {
  按住中 = 画布组::允许交互(*本节点());  // 刚按过，还歇着
  已长按 = false;
  计时 = 0;
}

void 长短按::指针抬起(指针事件&) {
  // exchange ends the hold before the handler runs, so a second release without a new press raises
  // nothing.
  if (std::exchange(按住中, false) && !已长按) 短按事件();
}

void 长短按::每帧() {
  if (!按住中 || 已长按) return;
  计时 += 时钟::真实帧间隔();
  if (计时 < 长按时长) return;
  已长按 = true;
  长按事件();
}
