/*
 * Fits a message into its box, plays it as slide, pause and fade, and ends it once. The end comes
 * from the tween sequence or, when other messages wait, earlier from 每帧.
 */
#include "提醒框逻辑.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/画布.hpp"
#include "../platform/节点.hpp"
#include "界面动效.hpp"

登记组件(提醒框逻辑)

// 一行放不下就写小些，还放不下就在标点后面分成两行，取两行最匀的那一处；没有合适的标点时照常折行。分了行才算长。
static bool 排好(文本标签& 字) {
  constexpr float 最小 = 0.82f;
  float 容得下 = 字.本节点()->尺寸().x, 比 = 容得下 / 字.理想宽();
  if (比 >= 1) return false;
  // In a box 900 wide, text of 1000 gets a font at 0.9 and stays on one line; text of 1800 stops
  // at 0.82 and goes on to be split.
  字.设字号(字.字号() * std::max(比, 最小));
  if (比 >= 最小) return false;
  std::string 原文 = 字.文本(), 分好的 = 原文;
  float 最窄 = 容得下;
  auto 试 = [&](std::string_view 标点) {
    for (size_t 处 = 原文.find(标点); 处 != 原文.npos && (处 += 标点.size()) < 原文.size(); 处 = 原文.find(标点, 处)) {
      字.设文本(原文.substr(0, 处) + "\n" + 原文.substr(处));
      // The width of a split text is that of its wider line, so keeping the smallest finds the
      // most even break. Starting from the box width rejects splits that would not fit.
      if (字.理想宽() > 最窄) continue;
      最窄 = 字.理想宽();
      分好的 = 字.文本();
    }
  };
  试("  ");  // 隔开各人：谁的生命与魔力，连着他的名字
  if (分好的 == 原文)
    for (std::string_view 标点 : {"，", "。", "；", "！", "、"}) 试(标点);
  字.设文本(分好的);
  return true;
}

void 提醒框逻辑::初始化(const std::string& wb, std::function<void()> onComplete, bool 接着前一条) {
  constexpr float 升起 = 34, 宽限 = 0.5f;
  节点* 框 = 本节点();
  if (文本) {
    文本->设文本(wb);
    长 = 排好(*文本);
  }
  完成回调 = std::move(onComplete);

  auto* 组 = 界面动效::确保画布组(框);
  组->收指针(false);
  组->设透明度(0);
  // Recorded only once, so initialising again in mid-motion does not shift the resting place.
  if (!静止处) 静止处 = 框->位置();
  框->设位置(*静止处 + 向量2{0, 滑入距离});

  序列.终止();
  序列 = 补间序列(this)
             .接(补间::位置Y(框, 静止处->y, 滑入时长).曲线(缓动::三次出))
             .并(补间::透明(组, 1, 滑入时长 * 0.6f))
             .等(停留时长)
             .接(补间::透明(组, 0, 淡出时长).曲线(缓动::二次入))
             .并(补间::位置Y(框, 静止处->y + 升起, 淡出时长))
             .句()
             .用游戏时间()
             .完成时([this] { 播放结束(); });
  // A message following another skips the slide and starts in place.
  已过 = 接着前一条 ? 滑入时长 : 0;
  序列.跳到(已过);
  // A fallback after the normal end: 0.28 + 1.7 + 0.35 + 0.5 is 2.83 seconds with the defaults.
  框->延时销毁(滑入时长 + 停留时长 + 淡出时长 + 宽限);
}

void 提醒框逻辑::每帧() {
  constexpr float 最短停留 = 0.26f;
  已过 += 时钟::帧间隔();
  if (后面还有 == 0) return;
  // With three waiting, a short message pauses 1.7 / 3, about 0.57 seconds, and a long one about
  // 1.13. Seven waiting would give a short one 0.24, raised to 0.26.
  float 停留 = 数值::夹(停留时长 * (长 ? 2 : 1) / float(后面还有), 最短停留, 停留时长);
  if (已过 >= 滑入时长 + 停留) 播放结束();
}

void 提醒框逻辑::播放结束() {
  // Emptying the callback before calling it ensures it runs at most once.
  if (auto 回调 = std::exchange(完成回调, {})) 回调();
  本节点()->销毁();
}
