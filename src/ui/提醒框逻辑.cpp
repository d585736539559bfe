#include "提醒框逻辑.hpp"
#include "../platform/引擎.hpp"
#include "../platform/指针.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/画布.hpp"
#include "../platform/节点.hpp"
#include "界面动效.hpp"

登记组件(提醒框逻辑)

// 断在颜色或括号里的半句，两头都不成话。
static bool 断在里头(const std::string& 前) {
  for (auto [开, 合] : {std::pair("<color", "</color"), {"（", "）"}, {"【", "】"}, {"「", "」"}})
    if (size_t 始 = 前.rfind(开); 始 != 前.npos && 前.find(合, 始) == 前.npos) return true;
  return false;
}

// 差得不多就写小一些；不然停在最后一处放得下的标点，答余下的；没有合适的标点就折行。
static std::string 排成一行(文本标签& 字) {
  constexpr float 最小 = 0.84f;
  std::string 原文 = 字.文本();
  float 容得下 = 字.本节点()->尺寸().x, 比 = 容得下 / 字.理想宽();
  if (比 >= 最小) return 字.设字号(字.字号() * std::min(比, 1.0f)), "";
  size_t 止 = 0;
  auto 试 = [&](std::string_view 标点, size_t 带上) {
    for (size_t 处 = 原文.find(标点); 处 != 原文.npos && 处 + 带上 < 原文.size(); 处 = 原文.find(标点, 处 + 1)) {
      auto 前 = 原文.substr(0, 处 + 带上);
      字.设文本(前);
      if (!断在里头(前) && 字.理想宽() <= 容得下) 止 = std::max(止, 前.size());
    }
  };
  试("  ", 2);  // 隔开各人：谁的生命与魔力，连着他的名字
  if (!止)
    for (std::string_view 标点 : {"，", "。", "；", "！", "）"}) 试(标点, 标点.size());
  if (!止) 试("（", 0);  // 括号里的另说一条，好过两行盖着标题
  if (!止) 试("：", std::string_view("：").size());  // 「传送门：」独自一条，什么也没说
  auto 这句 = 止 ? 原文.substr(0, 止) : 原文;
  for (std::string_view 顿 : {"  ", "，", "；"})
    if (这句.ends_with(顿)) 这句.resize(这句.size() - 顿.size());  // 独自一行，不像被截断
  字.设文本(这句);
  std::string 余下 = 止 ? 原文.substr(止) : "";
  for (std::string_view 接着说 : {" —— ", "，", "；", "、"})
    if (余下.starts_with(接着说)) 余下.erase(0, 接着说.size());
  return 余下;
}

std::string 提醒框逻辑::初始化(const std::string& wb, std::function<void()> onComplete) {
  constexpr float 升起 = 34, 宽限 = 0.5f;
  std::string 余下;
  节点* 框 = 本节点();
  if (文本) {
    文本->设文本(wb);
    if (一行) 余下 = 排成一行(*文本);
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
