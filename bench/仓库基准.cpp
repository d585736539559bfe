/*
 * Times sorting a filled warehouse and silently adding items to one that is nearly full. 新玩家
 * resets the engine and makes a player with the wanted number of pages; the items are then built
 * and stored before the clock starts. A failed sort or placement ends the run with an error, so no
 * figure comes from work that was not done.
 */
#include "data/物品实例.hpp"
#include "data/物品配置.hpp"
#include "platform/引擎.hpp"
#include "platform/节点.hpp"
#include "platform/资源.hpp"
#include "player/仓库容器.hpp"
#include "player/玩家数据.hpp"
#include <benchmark/benchmark.h>

static std::vector<玩家数据::物品> 造(int 件数, 物品类型 类型) {
  static constexpr std::pair<int, int> 各尺寸[]{{1, 1}, {1, 2}, {2, 1}, {2, 2}, {1, 3}};
  std::vector<玩家数据::物品> 出;
  for (int i = 0; i < 件数; ++i) {
    auto* 定义 = 资源::造<物品配置>();
    // 7919 shares no factor with 1000, so names stay distinct below 1000 items yet arrive out of
    // order: 0, 919, 838 and so on.
    定义->物品名 = "物" + std::to_string(i * 7919 % 1000);
    定义->物品类型 = 类型;
    std::tie(定义->默认宽度, 定义->默认高度) = 各尺寸[i % 5];
    出.push_back(std::make_shared<物品实例>(定义));
  }
  return 出;
}

static 玩家数据* 新玩家(int 仓库数) {
  引擎::复位();
  auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  for (int i = 0; i < 仓库数; ++i) 玩家->玩家新建仓库();
  return 玩家;
}

// 五页塞满的仓库整个归类一遍，目标 10 毫秒以内。
static void 整理五页(benchmark::State& 状态) {
  auto* 玩家 = 新玩家(5);
  玩家->仓库列表[3]->允许类型 = {int(物品类型::食材)};
  for (auto 类型 : {物品类型::材料, 物品类型::食材})
    for (auto& item : 造(300, 类型)) 玩家->静默放入仓库(item, nullptr);
  for (auto _ : 状态)
    if (!玩家->归类整理仓库(玩家->仓库列表.全部()).成功) return 状态.SkipWithError("没有整理成");
  状态.counters["件数"] = 玩家->统计仓库与临时件数();
  引擎::复位();
}
BENCHMARK(整理五页)->Unit(benchmark::kMillisecond);

// 前四页已满时静默收进一百件，目标 2 毫秒以内。
static void 静默收进一百件(benchmark::State& 状态) {
  auto* 玩家 = 新玩家(5);
  auto 小件 = [](int 件数) {
    auto* 定义 = 资源::造<物品配置>();
    定义->默认宽度 = 定义->默认高度 = 1;
    std::vector<玩家数据::物品> 出;
    for (int i = 0; i < 件数; ++i) 出.push_back(std::make_shared<物品实例>(定义));
    return 出;
  };
  for (auto& item : 小件(4 * 210)) 玩家->静默放入仓库(item, nullptr);
  auto 一百件 = 小件(100);
  for (auto _ : 状态) {
    for (auto& item : 一百件)
      if (!玩家->静默放入仓库(item, nullptr)) return 状态.SkipWithError("没有放下");
    // Emptying the fifth page gives the next pass the same free space. This is inside the timed
    // part.
    玩家->仓库列表[4]->物品列表.清空();
  }
  引擎::复位();
}
BENCHMARK(静默收进一百件)->Unit(benchmark::kMillisecond);
