/*
 * Keeps the pending delayed calls of all components in one list and runs the due ones, earliest
 * first, in their frame phase. Entries vanish with their owner, and an engine reset clears the
 * list.
 */
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "生命周期.hpp"
#include <algorithm>

namespace {
struct 约定 {
  const 对象* 主人;  // 离世时撤去，只作身份比较
  std::string 名;
  double 到时;
  int64_t 定下的帧;
  std::function<void()> 动作;
};
std::vector<约定> 各约;

// 动作里会再约、会取消：每次都重新找最早到时的那一个。
void 走一帧() {
  constexpr double 容差 = 1e-5;  // 帧间隔是 float，累计后会差之毫厘
  for (;;) {
    auto 最早 = 各约.end();
    // A call set in frame 10 waits for frame 11 even at 0 seconds, so an action that books itself
    // again cannot trap the loop.
    for (auto 看 = 各约.begin(); 看 != 各约.end(); ++看)
      if (看->定下的帧 < 时钟::帧号() && 看->到时 <= 时钟::游戏时间() + 容差 && (最早 == 各约.end() || 看->到时 < 最早->到时))
        最早 = 看;
    if (最早 == 各约.end()) return;
    // Taken out before running, since the action may change 各约.
    auto 这个 = std::move(*最早);
    各约.erase(最早);
    try {
      这个.动作();
    } catch (...) {
      引擎::报告异常("延时调用 " + 这个.名);
    }
  }
}

const bool 已登记[] = {
    引擎::登记阶段(引擎::阶段::延时调用, 走一帧),
    引擎::登记复位([] { 各约.clear(); }),
    生命周期::登记离世([](对象& 谁) { std::erase_if(各约, [&](auto& 约) { return 约.主人 == &谁; }); }),
};
}  // namespace

void 组件::延时调用(std::string 名, float 秒, std::function<void()> 动作) {
  if (已销毁()) return;
  生命周期::牵挂(*this);
  各约.push_back({this, std::move(名), 时钟::游戏时间() + 秒, 时钟::帧号(), std::move(动作)});
}
void 组件::取消延时(std::string_view 名) {
  std::erase_if(各约, [&](auto& 约) { return 约.主人 == this && 约.名 == 名; });
}
