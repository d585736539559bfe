/*
 * Times a full achievement check when nothing is left to change. The setup gives twenty characters
 * all skills and jobs, puts one of each item on five pages, and records each fish at its largest
 * size.
 */
#include "data/人物数据.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "platform/引擎.hpp"
#include "platform/节点.hpp"
#include "player/仓库容器.hpp"
#include "player/玩家数据.hpp"
#include "progression/成就管理器.hpp"
#include "progression/鱼表数据.hpp"
#include <benchmark/benchmark.h>

namespace {
// 每一条提示都先对账。满员的队伍、五页仓库、钓齐的图鉴，什么也没变。
void 对账(benchmark::State& 态) {
  引擎::复位();
  成就管理器::初始化();
  auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  for (int 人 = 0; 人 < 20; ++人) {
    auto* 队员 = 节点::创建("角色_" + std::to_string(人), 玩家->本节点())->添加<人物数据>();
    for (auto* 技能 : 物品数据管理器::获取全部技能()) 队员->习得技能(技能);
    for (auto* 职业 : 物品数据管理器::获取全部职业()) 队员->解锁职业(职业);
    玩家->角色列表.添加(队员);
  }
  玩家->主控角色 = 玩家->角色列表[0];
  for (int 页 = 0; 页 < 5; ++页) {
    玩家->玩家新建仓库();
    for (auto* 物品 : 物品数据管理器::获取全部物品()) 玩家->仓库列表[页]->物品列表.添加(std::make_shared<物品实例>(物品));
  }
  for (auto& 鱼 : 鱼表数据::全部条目()) {
    玩家->记录钓到鱼(std::string(鱼.鱼名));
    玩家->记录鱼尺寸(std::string(鱼.鱼名), 鱼.最大);
  }
  // This untimed pass settles what the setup has earned, so the loop measures only checks that
  // find nothing new.
  成就管理器::对账全部();
  for (auto _ : 态) 成就管理器::对账全部();
  引擎::复位();
}
BENCHMARK(对账)->Unit(benchmark::kMicrosecond);
}  // namespace
