/*
 * Implements the shared motions of panels, masks, emphasis and rolling numbers. Each one first
 * stops the tweens it would clash with, then starts from a known state. Panels rely on a
 * remembered resting scale, so that an interrupted motion is never mistaken for the true size.
 */
#include "界面动效.hpp"
#include "../platform/引擎.hpp"
#include "../platform/图形.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/画布.hpp"
#include "../platform/补间.hpp"
#include "../player/静态工具.hpp"
#include "歇手.hpp"
#include <charconv>
#include <map>
#include <optional>

namespace {
std::map<int, float> 基缩放表;  // 按节点编号
const bool 已登记 = 引擎::登记复位([] { 基缩放表.clear(); });

void 停下(节点* 面板, 画布组* 组) {
  补间::终止(面板);
  补间::终止(组);
}

template <class T> std::optional<T> 读数(std::string_view 文) {
  T 值{};
  auto [止, 错] = std::from_chars(文.data(), 文.data() + 文.size(), 值);
  // The whole text must be a number; "12a" stops early and gives nothing.
  if (错 != std::errc() || 止 != 文.data() + 文.size()) return {};
  return 值;
}

// 标签上写着的数："1.5万" 是 15000。
std::optional<int> 现数(std::string_view 文) {
  constexpr std::string_view 万 = "万";
  if (!文.ends_with(万)) return 读数<int>(文);
  文.remove_suffix(万.size());
  auto 值 = 读数<double>(文);
  return 值 ? std::optional(数值::取整(*值 * 10000)) : std::nullopt;
}
}  // namespace

画布组* 界面动效::确保画布组(节点* 面板) { return 面板 ? 面板->取或添加<画布组>() : nullptr; }

float 界面动效::取基缩放(节点* 面板, float 显式基) {
  constexpr float 太小 = 0.0001f;
  // A new entry starts at 0, which counts as too small and makes the node's present scale be read
  // below.
  float& 基 = 基缩放表[面板->编号()];
  if (显式基 > 太小) 基 = 显式基;
  // A node whose own scale is nearly zero falls back to 1, so the panel cannot stay invisible.
  if (基 <= 太小) 基 = 面板->缩放().x > 太小 ? 面板->缩放().x : 1;
  return 基;
}

void 界面动效::面板进场(节点* 面板, float 显式基) {
  auto* 组 = 确保画布组(面板);
  if (!组) return;
  停下(面板, 组);
  // Must come before the scale is changed, or the reduced starting size would be remembered as the
  // resting one.
  float 基 = 取基缩放(面板, 显式基);
  面板->设缩放(基 * 进场起点比例);
  组->设透明度(0);
  组->收指针(true);
  补间::缩放(面板, 基, 进场时长).曲线(缓动::回弹出, 2.6f);
  补间::透明(组, 1, 进场透明时长);
  歇手(面板, 进场时长);  // 还没看见，别的手指按不中里面的买与拆
}

void 界面动效::面板退场(节点* 面板, std::function<void()> 播完回调) {
  auto* 组 = 确保画布组(面板);
  if (!组) {
    // With nothing to animate the callback still runs, so callers waiting to hide the panel are
    // not left hanging.
    if (播完回调) 播完回调();
    return;
  }
  停下(面板, 组);
  组->收指针(false);
  补间::缩放(面板, 取基缩放(面板) * 退场终点比例, 退场时长).曲线(缓动::二次入);
  补间::透明(组, 0, 退场时长).曲线(缓动::二次入).完成时([面板, 回调 = std::move(播完回调)] {
    // Scale and alpha are restored before the callback, so a panel hidden there is ready for its
    // next showing.
    面板收场立即(面板);
    if (回调) 回调();
  });
}

void 界面动效::面板收场立即(节点* 面板) {
  auto* 组 = 确保画布组(面板);
  if (!组) return;
  停下(面板, 组);
  // Looks up without inserting: a panel that never moved keeps its scale.
  if (auto 处 = 基缩放表.find(面板->编号()); 处 != 基缩放表.end()) 面板->设缩放(处->second);
  组->设透明度(1);
  组->收指针(true);
}

void 界面动效::遮罩淡入(节点* 遮罩, 色彩 原始颜色) {
  if (!遮罩) return;
  auto* 画 = 遮罩->取<图形>();
  if (画) {
    补间::终止(画);
    // Only a hidden mask starts from transparent; one still fading out turns back from its present
    // alpha without a jump.
    if (!遮罩->自身显示()) 画->设颜色(原始颜色.换透明(0));
    补间::透明(画, 原始颜色.a, 遮罩淡入时长);
  }
  遮罩->显示();
}

void 界面动效::遮罩淡出(节点* 遮罩) {
  if (!遮罩 || !遮罩->自身显示()) return;
  auto* 画 = 遮罩->取<图形>();
  if (!画) return 遮罩->隐藏();
  补间::终止(画);
  补间::透明(画, 0, 遮罩淡出时长).完成时([遮罩] { 遮罩->隐藏(); });
}

void 界面动效::遮罩立即隐藏(节点* 遮罩) {
  if (!遮罩) return;
  if (auto* 画 = 遮罩->取<图形>()) {
    补间::终止(画);
    画->设透明度(0);
  }
  遮罩->隐藏();
}

void 界面动效::弹一下(节点* 物, float 幅, float 秒, int 振动, float 弹性) {
  if (!物) return;
  补间::终止(物, 补间::种类::缩放);
  // Back to 1 first, as a punch cut off midway would leave an odd scale to start from.
  物->设缩放(1);
  补间::弹缩放(物, 幅, 秒, 振动, 弹性);
}

void 界面动效::闪一下(图形* 画, 色彩 闪色, 色彩 原色, float 秒) {
  if (!画) return;
  补间::终止(画, 补间::种类::颜色);
  // The flash takes the alpha of the original colour, so only the hue appears to change.
  画->设颜色(闪色.换透明(原色.a));
  补间::颜色(画, 原色, 秒).曲线(缓动::二次出);
}

void 界面动效::滚动数字(文本标签* 文本, int 目标值, float 时长, bool 万格式) {
  if (!文本) return;
  auto 终文 = 万格式 ? 静态工具::格式化大数(目标值) : std::to_string(目标值);
  // Text that is not a number counts as already at the target, so the final text is written
  // without rolling.
  int 起 = 现数(文本->文本()).value_or(目标值);
  补间::终止(文本, 补间::种类::数);
  if (起 == 目标值) return 文本->设文本(终文);
  // Rolling from 100 to 300 shows 200 at ratio 0.5. Subtracting in double avoids int overflow when
  // the two ends are far apart.
  补间::数(文本, 0, 1, 时长,
           [=](float 比) { 文本->设文本(std::to_string(数值::取整(起 + (double(目标值) - 起) * 比))); })
      .曲线(缓动::三次出)
      .完成时([=] { 文本->设文本(终文); });
}
