/*
 * Times building and destroying a full item grid, and finding which node lies under a point. The
 * first benchmark makes its items once and gives the same list to a new grid in each pass.
 * Creation, opening, destruction and both frames are all on the clock.
 */
#include "data/物品实例.hpp"
#include "data/物品配置.hpp"
#include "platform/图像.hpp"
#include "platform/引擎.hpp"
#include "platform/指针.hpp"
#include "platform/模板.hpp"
#include "platform/画布.hpp"
#include "platform/节点.hpp"
#include "player/容器类.hpp"
#include <benchmark/benchmark.h>

// 塞满的一页仓库，210 格，120 件，用游戏自己的模板：造出来打开，再销毁，目标 4 毫秒以内。
static void 打开满页仓库(benchmark::State& 状态) {
  引擎::复位();
  节点* 布 = 节点::创建("画布");
  布->添加<画布>();
  列表<容器类::物品> 各件;
  static constexpr std::pair<int, int> 各尺寸[]{{1, 1}, {1, 2}, {2, 1}, {2, 2}, {1, 1}, {1, 1}};
  for (int i = 0; i < 120; ++i) {
    auto* 定义 = 资源::造<物品配置>();
    定义->物品图标 = 资源::取精灵("精灵/界面/金币");
    std::tie(定义->默认宽度, 定义->默认高度) = 各尺寸[i % 6];
    各件.添加(std::make_shared<物品实例>(定义));
    各件.末尾()->是否揭示 = true;
    各件.末尾()->品阶 = i % 6;
  }
  for (auto _ : 状态) {
    auto* 页 = 资源::取模板("预制体/控件/物品网格")->实例化为<容器类>(布);
    页->容器格子数量 = 210;
    页->容器内物品 = 各件;
    页->打开容器();
    引擎::推进(1.0f / 60);
    页->本节点()->销毁();
    // This second frame lets the destroyed page be released before the next one is built.
    引擎::推进(1.0f / 60);
  }
  if (各件.数量() != 120) 状态.SkipWithError("有的没有放下");
  引擎::复位();
}
BENCHMARK(打开满页仓库)->Unit(benchmark::kMillisecond);

// 鼠标每动一下都要找出它在谁上面。
static void 命中_一千五百个节点(benchmark::State& 状态) {
  引擎::复位();
  节点* 上 = nullptr;
  for (int i = 0; i < 1500; ++i) {
    // Every tenth node has no parent, and the nine after it become its children, giving 150 small
    // trees.
    节点* 新 = 节点::创建("物", i % 10 ? 上 : nullptr);
    // Forty to a row: i = 45 gives {125, 50}.
    新->设位置({float(i % 40) * 25, float(i / 40) * 50});
    新->添加<图像>();
    if (i % 10 == 0) 上 = 新;
  }
  for (auto _ : 状态) benchmark::DoNotOptimize(指针::命中({500, 500}));
  引擎::复位();
}
BENCHMARK(命中_一千五百个节点)->Unit(benchmark::kMillisecond);
