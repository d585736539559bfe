/*
 * Times opening the forging and reforging panels in a late game, including the frame that follows.
 * 备好 starts the sample scene first, because the late-game data is poured into the player that
 * 玩家数据::Instance returns. The panels are not closed between passes.
 */
#include "../tests/frontend/晚期游戏.hpp"
#include "panels/town/强化面板逻辑.hpp"
#include "panels/town/重铸面板逻辑.hpp"
#include "panels/town/锻造面板逻辑.hpp"
#include "platform/引擎.hpp"
#include "ui/UI管理器.hpp"
#include <benchmark/benchmark.h>

// 晚期的一局，仓库都满着，站在样品场景里。
static 玩家数据& 备好() {
  引擎::复位();
  引擎::启动("工坊");
  for (int i = 0; i < 3; ++i) 引擎::推进(1 / 60.0f);
  晚期游戏(*玩家数据::Instance(), 12, 20);
  return *玩家数据::Instance();
}

// 打开连同画出来的那一帧。目标 8 毫秒以内。
static void 打开锻造面板(benchmark::State& 状态) {
  auto& 玩家 = 备好();
  for (auto _ : 状态) {
    UI管理器::Instance()->打开面板("锻造面板");
    引擎::推进(1 / 60.0f);
  }
  状态.counters["件数"] = 玩家.统计仓库与临时件数();
  引擎::复位();
}
BENCHMARK(打开锻造面板)->Unit(benchmark::kMillisecond);

static void 打开重铸面板(benchmark::State& 状态) {
  备好();
  auto 红剑 = 物品数据管理器::创建物品实例("巡夜长剑");
  红剑->重设装备品阶(5);
  for (auto _ : 状态) {
    UI管理器::Instance()->打开重铸面板(红剑);
    引擎::推进(1 / 60.0f);
  }
  引擎::复位();
}
BENCHMARK(打开重铸面板)->Unit(benchmark::kMillisecond);
