/*
 * Turns pointer and frame events into one action per press, then timed repeats.
 */
#include "长按重复.hpp"
#include "../platform/引擎.hpp"
#include "../platform/控件.hpp"
#include "../platform/画布.hpp"
#include "../platform/多播.hpp"

登记组件(长按重复)

bool 长按重复::歇着() const { return !画布组::允许交互(*本节点()); }

void 长按重复::停止() {
  按住中 = 连续中 = false;
  计时 = 0;
}

void 长按重复::指针按下(指针事件&) {
  if (!动作 || 不许()) return;
  停止();
  按住中 = true;
  if (!等松手 && !歇着()) 执行动作();
}

void 长按重复::指针抬起(指针事件&) {
  // Worked out before 停止 clears the flags it reads; a hold that already repeated does not act
  // again on release.
  bool 轻点 = 等松手 && !歇着() && 按住中 && !连续中 && !不许();
  停止();
  if (轻点) 执行动作();
}

void 长按重复::执行动作() {
  auto 做 = 动作;  // 它可能换掉动作，或销毁这个按钮
  暂设 期间(按钮::正按, 句柄(本节点()));
  if (!做()) 停止();
}

void 长按重复::每帧() {
  if (!按住中) return;
  if (不许()) return 停止();
  计时 += 时钟::真实帧间隔();
  // By default the first wait is 0.35 s, later ones 0.08 s.
  if (计时 < (连续中 ? 间隔 : 首次延迟)) return;
  计时 = 0;
  连续中 = true;
  执行动作();
}
