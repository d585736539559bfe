/*
 * Times dungeon generation, a snapshot round trip through JSON, and the maze map in several
 * states. The helpers start from 最大的副本, which resets the engine, so a 大地图 must be built before
 * anything else the benchmark wants to keep. Frames advanced only to settle the display run with
 * the clock paused, except in the small map benchmark, where the frame itself is what is measured.
 */
#include "data/副本数据类.hpp"
#include "dungeon/exploration/探险地图.hpp"
#include "dungeon/exploration/迷宫地图显示.hpp"
#include "dungeon/副本生成器.hpp"
#include "frontend/副本快照工具.hpp"
#include "platform/引擎.hpp"
#include "platform/成像.hpp"
#include "platform/画布.hpp"
#include <benchmark/benchmark.h>

namespace {
副本数据类* 最大的副本() {
  引擎::复位();
  auto* 新 = 节点::创建("副本")->添加<副本数据类>();
  新->副本编号 = 12;
  // Both ends count, so 91 to 100 makes ten floors, the number the round trip checks for after
  // reading back.
  新->最低层数 = 91, 新->最高层数 = 100;
  return 新;
}

// 十层，目标 5 毫秒以内。
void 生成副本(benchmark::State& 态) {
  auto* 副本 = 最大的副本();
  for (auto _ : 态) benchmark::DoNotOptimize(副本生成器::生成副本(副本));
}
BENCHMARK(生成副本)->Unit(benchmark::kMillisecond);

// 十层写成文字再读回来，目标 10 毫秒以内。
void 快照来回(benchmark::State& 态) {
  auto* 副本 = 最大的副本();
  auto 各层 = 副本生成器::生成副本(副本);
  for (auto _ : 态) {
    auto 文 = 数据文本::写JSON(字段::写(*副本快照工具::生成快照(副本, 各层, 0, {}, {}, true)), -1);
    副本快照存档 快照;
    字段::来处 处;
    字段::读(数据文本::解析JSON(文), 快照, 处);
    if (副本快照工具::还原层列表(&快照).数量() != 10) 态.SkipWithError("少了几层");
  }
}
BENCHMARK(快照来回)->Unit(benchmark::kMillisecond);

struct 大地图 {
  副本数据类* 副本 = 最大的副本();
  迷宫地图显示* 图 = nullptr;
  std::shared_ptr<副本层数据> 层;
  大地图() {
    副本->每层网格宽 = 副本->每层网格高 = 30;
    层 = 副本生成器::生成单层(副本, 95, false, false);
    auto* 布 = 节点::创建("画布");
    布->添加<画布>();
    图 = 节点::创建("地图", 布)->添加<迷宫地图显示>();
  }
  void 探明(bool 已) {
    for (格坐标 处 : 层->各格()) 层->已探明网格[处] = 已;
  }
};

// 三十见方、全部见过的一层，目标 8 毫秒以内。
void 显示一层(benchmark::State& 态) {
  大地图 样;
  样.探明(true);
  for (auto _ : 态) {
    样.图->显示层(样.层);
    态.PauseTiming();
    引擎::推进(0);
    态.ResumeTiming();
  }
}
BENCHMARK(显示一层)->Unit(benchmark::kMillisecond);

// 目标 0.1 毫秒以内。
void 揭开一格(benchmark::State& 态) {
  大地图 样;
  auto 各格 = 样.层->各格();
  // Starting at the end sends the first pass through the reset branch, which hides the floor again
  // and shows it before any cell is revealed. The same branch runs after the last cell, so a pass
  // does not reveal a cell twice in one round.
  size_t 第几 = 各格.size();
  for (auto _ : 态) {
    if (第几 == 各格.size()) {
      态.PauseTiming();
      样.探明(false);
      样.图->显示层(样.层);
      引擎::推进(0);
      第几 = 0;
      态.ResumeTiming();
    }
    样.图->探明格子(各格[第几++]);
  }
}
BENCHMARK(揭开一格)->Unit(benchmark::kMicrosecond);

// 小地图上有图标一直起伏时的一帧。
void 小地图的一帧(benchmark::State& 态) {
  auto* 副本 = 最大的副本();
  屏幕::设尺寸(1080, 2250);
  auto* 布 = 节点::创建("画布");
  布->添加<画布>();
  auto* 窗 = 节点::创建("小地图窗", 布);
  窗->设尺寸差({968, 780});
  auto 层 = 副本生成器::生成单层(副本, 95, false, true);
  // Only columns 0 to 2 are marked as explored, which leaves the map partly hidden.
  for (格坐标 处 : 层->各格()) 层->已探明网格[处] = 处.x < 3;
  层->节点网格[{1, 1}] = 节点类型::回城传送门;
  auto* 两张 = 布->添加<探险地图>();
  两张->小地图窗 = 窗;
  两张->显示层(层, {1, 0});
  引擎::推进多帧(60);
  成像::拍照();
  for (auto _ : 态) {
    引擎::推进(1.0f / 60);
    成像::更新();
  }
  引擎::复位();
}
BENCHMARK(小地图的一帧)->Unit(benchmark::kMillisecond);
}  // namespace
