/*
 * Times opening panels from the sample scene's buttons, and showing an item's description box,
 * with the bags full. 备好 starts the scene before it fills the bags, because it needs the player
 * found there. Each benchmark then includes the frame after the opening in its time.
 */
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "data/物品配置.hpp"
#include "panels/character/物品简介框逻辑.hpp"
#include "platform/引擎.hpp"
#include "platform/控件.hpp"
#include "platform/文本标签.hpp"
#include "platform/节点.hpp"
#include "platform/资源.hpp"
#include "player/玩家数据.hpp"
#include "player/背包类.hpp"
#include "ui/UI管理器.hpp"
#include <benchmark/benchmark.h>

// 四个袋子都塞满的一支队伍，站在样品场景里。
static void 备好() {
  引擎::复位();
  引擎::启动("行囊");
  for (int i = 0; i < 3; ++i) 引擎::推进(1 / 60.0f);
  auto* 玩家 = 玩家数据::Instance();
  for (auto 名 : {"铁戒指 [生命]", "洞薯", "红莓酒", "铁锭"})
    while (玩家->后台放入背包(物品数据管理器::创建物品实例(名)));
}

// 从样品场景的按钮打开一个面板，连同画出四个袋子的那一帧。目标 8 毫秒以内。
static void 打开(benchmark::State& 状态, const std::string& 按钮文字) {
  备好();
  按钮* 钮 = nullptr;
  for (auto* 一个 : UI管理器::Instance()->按钮层->向下全部<按钮>())
    if (auto* 字 = 一个->本节点()->向下取<文本标签>(); 字 && 字->文本() == 按钮文字) 钮 = 一个;
  for (auto _ : 状态) {
    钮->触发();
    引擎::推进(1 / 60.0f);
  }
  状态.counters["件数"] = 玩家数据::Instance()->统计背包物品件数();
  引擎::复位();
}
BENCHMARK_CAPTURE(打开, 装备, "装备")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 宝箱, "宝箱")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 坩埚, "坩埚")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 祭坛, "祭坛")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 锅, "锅")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 商人, "商人")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 赌装备, "赌装备")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(打开, 赌晶片, "赌晶片")->Unit(benchmark::kMillisecond);

static void 点开简介(benchmark::State& 状态) {
  备好();
  auto 物 = 玩家数据::Instance()->背包物品->装备袋[0];
  for (auto _ : 状态) {
    UI管理器::Instance()->物品简介框显示(物, {500, 500}, false);
    引擎::推进(1 / 60.0f);
    // Destroying the box makes the next pass build and show it afresh.
    物品简介框逻辑::当前->本节点()->销毁();
  }
  引擎::复位();
}
BENCHMARK(点开简介)->Unit(benchmark::kMillisecond);
