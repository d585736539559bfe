#include "提醒框逻辑.hpp"
#include "../platform/引擎.hpp"
#include "../platform/指针.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/画布.hpp"
#include "../platform/节点.hpp"
#include "界面动效.hpp"

登记组件(提醒框逻辑)

// 一行说不完时停在最后一处放得下的标点，答余下的；没有合适的标点就折行。
static std::string 截一行(文本标签& 字) {
  std::string 原文 = 字.文本();
  float 容得下 = 字.本节点()->尺寸().x;
  size_t 止 = 0;
  for (std::string_view 标点 : {"，", "。", "；", "！", "：", "）"})
    for (size_t 处 = 原文.find(标点); 处 != 原文.npos && (处 += 标点.size()) < 原文.size(); 处 = 原文.find(标点, 处)) {
      auto 前 = 原文.substr(0, 处);
      bool 断在颜色里 = 前.rfind("<color") != 前.npos && (前.rfind("</color") == 前.npos || 前.rfind("</color") < 前.rfind("<color"));
      字.设文本(前);
      if (!断在颜色里 && 字.理想宽() <= 容得下) 止 = std::max(止, 处);
    }
  auto 这句 = 止 ? 原文.substr(0, 止) : 原文;
  if (constexpr std::string_view 逗号 = "，"; 这句.ends_with(逗号)) 这句.resize(这句.size() - 逗号.size());  // 独自一行，不像被截断
  字.设文本(这句);
  return 止 ? 原文.substr(止) : "";
}

std::string 提醒框逻辑::初始化(const std::string& wb, std::function<void()> onComplete) {
  constexpr float 升起 = 34, 宽限 = 0.5f;
  std::string 余下;
  节点* 框 = 本节点();
  if (文本) {
    文本->设文本(wb);
    if (一行 && 文本->理想宽() > 文本->本节点()->尺寸().x) 余下 = 截一行(*文本);
  }
  完成回调 = std::move(onComplete);

  auto* 组 = 界面动效::确保画布组(框);
  组->收指针(false);
  组->设透明度(0);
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
  框->延时销毁(滑入时长 + 停留时长 + 淡出时长 + 宽限);
  return 余下;
}

void 提醒框逻辑::每帧() {
  bool 看清了 = 已过 >= 看清秒, 停着 = 已过 < 滑入时长 + 停留时长;
  已过 += 时钟::帧间隔();
  if (!看清了 || !停着 || !指针::刚按下()) return;
  已过 = 滑入时长 + 停留时长;
  序列.跳到(已过);
}

void 提醒框逻辑::播放结束() {
  if (auto 回调 = std::exchange(完成回调, {})) 回调();
  本节点()->销毁();
}
