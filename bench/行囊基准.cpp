#include "data/物品实例.hpp"
#include "data/物品配置.hpp"
#include "panels/character/物品简介框逻辑.hpp"
#include "platform/引擎.hpp"
#include "platform/节点.hpp"
#include "platform/资源.hpp"
#include "player/玩家数据.hpp"
#include "player/背包类.hpp"
#include "ui/UI管理器.hpp"
#include <benchmark/benchmark.h>

// 背包塞满的一支队伍，站在样品场景里。
static void 备好() {
  引擎::复位();
  引擎::启动("行囊");
  for (int i = 0; i < 3; ++i) 引擎::推进(1 / 60.0f);
  auto* 玩家 = 玩家数据::Instance();
  auto* 小件 = 资源::加载全部<物品配置>("配置/SO/物品/材料").at(0);
  while (玩家->后台放入背包(std::make_shared<物品实例>(小件)));
}

// 打开装备面板，连同画出四个袋子的那一帧。目标 8 毫秒以内。
static void 打开装备面板(benchmark::State& 状态) {
  备好();
  for (auto _ : 状态) {
    UI管理器::Instance()->打开面板("装备面板");
    引擎::推进(1 / 60.0f);
  }
  状态.counters["件数"] = 玩家数据::Instance()->统计背包物品件数();
  引擎::复位();
}
BENCHMARK(打开装备面板)->Unit(benchmark::kMillisecond);

static void 点开简介(benchmark::State& 状态) {
  备好();
  auto 物 = 玩家数据::Instance()->背包物品->装备袋[0];
  for (auto _ : 状态) {
    UI管理器::Instance()->物品简介框显示(物, {500, 500}, false);
    引擎::推进(1 / 60.0f);
    物品简介框逻辑::当前->本节点()->销毁();
  }
  引擎::复位();
}
BENCHMARK(点开简介)->Unit(benchmark::kMillisecond);
