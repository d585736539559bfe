#include "提醒框逻辑.hpp"
#include "../platform/引擎.hpp"
#include "../platform/指针.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/画布.hpp"
#include "../platform/节点.hpp"
#include "界面动效.hpp"

登记组件(提醒框逻辑)

void 提醒框逻辑::初始化(const std::string& wb, std::function<void()> onComplete) {
  constexpr float 升起 = 34, 宽限 = 0.5f;
  节点* 框 = 本节点();
  if (文本) 文本->设文本(wb);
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
