#include "../tests/frontend/晚期游戏.hpp"
#include "platform/引擎.hpp"
#include "ui/UI管理器.hpp"
#include <benchmark/benchmark.h>

// 玩了很久的一局回到城里，打开一家店，连同画出来的那一帧。目标 8 毫秒以内。
static void 打开店(benchmark::State& 状态, const char* 名) {
  引擎::复位();
  引擎::启动("城镇");
  for (int i = 0; i < 3; ++i) 引擎::推进(1 / 60.0f);
  auto& 玩家 = *玩家数据::Instance();
  晚期游戏(玩家, 3, 30);
  玩家.自动保存关闭 = true;
  玩家.已通关副本编号 = 玩家数据::最终副本编号;
  玩家.公会等级索引 = 6;
  auto& 界面 = *UI管理器::Instance();
  界面.打开面板(名);  // 第一次进货、读图不算
  for (int i = 0; i < 60; ++i) 引擎::推进(1 / 60.0f);
  for (auto _ : 状态) {
    界面.打开面板(名);
    引擎::推进(1 / 60.0f);
  }
  引擎::复位();
}
BENCHMARK_CAPTURE(打开店, 商会, "商会面板")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开店, 贤者之塔, "贤者之塔面板")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开店, 公会, "公会面板")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开店, 酒馆, "酒馆面板")->Unit(benchmark::kMillisecond);
