/*
 * Times opening several panels over the sample scene, each with the frame that follows. The
 * benchmarks differ only in the callable they hand to 计时, which owns the setup, the timed loop and
 * the final reset. A new panel therefore needs just a callable or one more captured panel name.
 */
#include "platform/引擎.hpp"
#include "ui/UI管理器.hpp"
#include <benchmark/benchmark.h>

// 几页仓库都满着的一支队伍打开这些面板，连同画出来的那一帧。目标 8 毫秒以内。
template <class 动作> static void 计时(benchmark::State& 状态, const 动作& 打开) {
  引擎::复位();
  引擎::启动("库房");
  for (int i = 0; i < 3; ++i) 引擎::推进(1 / 60.0f);
  for (auto _ : 状态) {
    打开(*UI管理器::Instance());
    引擎::推进(1 / 60.0f);
  }
  引擎::复位();
}

static void 打开场景面板(benchmark::State& 状态, const char* 名) {
  计时(状态, [=](UI管理器& 界面) { 界面.打开面板(名); });
}
BENCHMARK_CAPTURE(打开场景面板, 仓库, "仓库面板")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开场景面板, 临时仓库, "临时仓库面板")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开场景面板, 成就, "成就面板")->Unit(benchmark::kMillisecond);

static void 打开魔导器面板(benchmark::State& 状态) {
  计时(状态, [](UI管理器& 界面) { 界面.打开魔导器面板(); });
}
BENCHMARK(打开魔导器面板)->Unit(benchmark::kMillisecond);

static void 打开服装面板(benchmark::State& 状态) {
  计时(状态, [](UI管理器& 界面) { 界面.打开服装面板(nullptr); });
}
BENCHMARK(打开服装面板)->Unit(benchmark::kMillisecond);
