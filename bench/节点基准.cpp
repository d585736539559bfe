/*
 * Times the node tree alone: an idle frame, building and destroying, destroying nodes with running
 * tweens, and moving a parent. 搭界面 supplies the tree, and its components do nothing, so the cost
 * measured is that of the tree and the engine.
 */
#include "platform/引擎.hpp"
#include "platform/补间.hpp"
#include <benchmark/benchmark.h>

namespace {
struct 无事可做 : 组件 {};

// 三层的界面：面板、行、行里的东西，都带着组件。
void 搭界面(节点* 根, int 数) {
  节点* 行 = nullptr;
  for (int i = 0; i < 数; ++i) {
    // The first node in each ten becomes a row and the next nine go inside it: 270 nodes make 27
    // rows. Since i = 0 makes a row, 行 is set before it is used.
    节点* 物 = i % 10 == 0 ? (行 = 节点::创建("一行", 根)) : 节点::创建("行里的文字", 行);
    物->设尺寸差({100, 40});
    物->设位置({float(i), 0});
    物->添加<无事可做>();
  }
}

void 静止的一帧(benchmark::State& 态) {
  引擎::复位();
  搭界面(节点::创建("界面"), 1500);
  引擎::推进多帧(3);
  for (auto _ : 态) 引擎::推进(1.0f / 60);
}
BENCHMARK(静止的一帧)->Unit(benchmark::kMicrosecond);

void 造出再销毁(benchmark::State& 态) {
  引擎::复位();
  for (auto _ : 态) {
    auto* 板 = 节点::创建("面板");
    搭界面(板, int(态.range()));
    benchmark::DoNotOptimize(板->子(0)->世界四角());
    板->销毁();
    引擎::推进(1.0f / 60);
  }
}
BENCHMARK(造出再销毁)->Arg(270)->Arg(400)->Unit(benchmark::kMicrosecond);

// 一屏的行都还在动，面板却关了。
void 销毁正在动的(benchmark::State& 态) {
  引擎::复位();
  for (auto _ : 态) {
    auto* 板 = 节点::创建("面板");
    for (int i = 0; i < 1500; ++i) 补间::缩放(节点::创建("行", 板), 2, 1);
    板->销毁();
    引擎::推进(1.0f / 60);
  }
}
BENCHMARK(销毁正在动的)->Unit(benchmark::kMicrosecond);

void 移动整棵树(benchmark::State& 态) {
  引擎::复位();
  auto* 板 = 节点::创建("面板");
  搭界面(板, 400);
  float 处 = 0;
  for (auto _ : 态) {
    板->设位置({++处, 0});
    for (节点* 行 : 板->子节点())
      for (节点* 物 : 行->子节点()) benchmark::DoNotOptimize(变换(物->世界变换()));
  }
}
BENCHMARK(移动整棵树)->Unit(benchmark::kMicrosecond);
}  // namespace
