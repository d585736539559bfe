/*
 * Times opening the character panel and switching among its four pages. Both benchmarks rebuild
 * the sample scene through 备好, then keep only the panel call on the clock. The frame that follows
 * runs while timing is paused, and 引擎::复位 clears the scene at the end.
 */
#include "panels/character/人物属性面板逻辑.hpp"
#include "platform/引擎.hpp"
#include "ui/UI管理器.hpp"
#include <benchmark/benchmark.h>

// 样品场景里的主角：六十级，会六十个技能，有全部称号。都不含画出来的时间。
static void 备好() {
  引擎::复位();
  引擎::启动("人物");
  for (int i = 0; i < 3; ++i) 引擎::推进(1 / 60.0f);
}

// 目标 8 毫秒以内。
static void 打开人物面板(benchmark::State& 状态) {
  备好();
  for (auto _ : 状态) {
    人物属性面板逻辑::打开(nullptr);
    状态.PauseTiming();
    引擎::推进(1 / 60.0f);
    UI管理器::Instance()->关闭面板立即();
    状态.ResumeTiming();
  }
  引擎::复位();
}
BENCHMARK(打开人物面板)->Unit(benchmark::kMillisecond);

// 目标 4 毫秒以内。
static void 人物面板换页(benchmark::State& 状态) {
  备好();
  auto* 面板 = 人物属性面板逻辑::打开(nullptr);
  for (auto _ : 状态) {
    面板->切换分页(int(状态.range(0)));
    状态.PauseTiming();
    引擎::推进(1 / 60.0f);
    状态.ResumeTiming();
  }
  引擎::复位();
}
BENCHMARK(人物面板换页)->DenseRange(0, 3)->Unit(benchmark::kMillisecond);
