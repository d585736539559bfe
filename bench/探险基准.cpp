/*
 * Times single steps in several dungeons and one whole trip through a dungeon. 整队 resets the
 * engine and builds the party and dungeon, 进入 starts the exploration, and 只剩巡逻的敌人 leaves just the
 * patrols active. Pointers from an earlier setup are dead after the next one, so the step
 * benchmark replaces its controller when it regroups.
 */
#include "../tests/dungeon/乱按的玩家.hpp"
#include "dungeon/副本生成器.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/模板.hpp"
#include "platform/资源.hpp"
#include "player/背包类.hpp"
#include <benchmark/benchmark.h>

namespace {
// 三人一队站在门口；没有画面，也不存档。
std::pair<副本探险控制*, 副本数据类*> 整队(const std::string& 副本名) {
  引擎::复位();
  日志::只记(日志::级别::错误);
  auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  玩家->自动保存关闭 = true;
  玩家->确保背包物品存在();
  for (const char* 名 : {"甲", "乙", "丙"}) {
    auto* 人 = 节点::创建(名, 玩家->本节点())->添加<人物数据>();
    人->名称 = 名;
    人->重新计算战斗属性();
    玩家->角色列表.添加(人);
  }
  玩家->主控角色 = 玩家->角色列表[0];
  副本生成器::出战队友.换成(玩家->角色列表);
  auto* 副本 = 节点::创建("副本")->添加<副本数据类>();
  副本数据类::成对字段(*资源::取模板("预制体/副本/地下洞窟")->根()->取<副本数据类>(), *副本, [](const char*, auto& 甲, auto& 乙) { 乙 = 甲; });
  // Set after the copy so that the template's values cannot replace it.
  副本->副本名称 = 副本名;
  物品数据管理器::确保已初始化();
  return {节点::创建("探险")->添加<副本探险控制>(), 副本};
}

副本探险控制* 进入(const std::string& 副本名) {
  auto [探险, 副本] = 整队(副本名);
  探险->开始副本(副本);
  return 探险;
}

副本探险控制* 只剩巡逻的敌人(const char* 副本名) {
  auto* 探险 = 进入(副本名);
  auto 层 = 探险->此处().层;
  for (格坐标 格 : 层->各格())
    if (层->节点网格[格] != 节点类型::巡逻敌人) 层->已触发网格[格] = true;
  return 探险;
}

// 在巡逻的敌人之间来回走，机制照常生效。
void 走一步(benchmark::State& 计, const char* 副本名) {
  auto* 探险 = 只剩巡逻的敌人(副本名);
  int 向 = 1;
  for (auto _ : 计) {
    if (探险->阶段() != 探险阶段::探索) {  // 撞上了敌人，或倒在路上：换一队来
      计.PauseTiming();
      探险 = 只剩巡逻的敌人(副本名);
      计.ResumeTiming();
    }
    // The sign flips before the call, so the moves go -1, +1, -1 and the party paces between two
    // cells.
    探险->尝试移动(向 = -向, 0);
  }
  引擎::复位();
}
BENCHMARK_CAPTURE(走一步, 熔岩焦土, "熔岩焦土");
BENCHMARK_CAPTURE(走一步, 沼泽湿地, "沼泽湿地");
BENCHMARK_CAPTURE(走一步, 虫巢, "虫巢");
BENCHMARK_CAPTURE(走一步, 地下洞窟, "地下洞窟");

// 从进门到请求回城；战斗的胜负由骰子定。
void 走一趟地下洞窟(benchmark::State& 计) {
  for (auto _ : 计) {
    计.PauseTiming();
    auto [探险, 副本] = 整队("地下洞窟");
    计.ResumeTiming();
    探险->开始副本(副本);
    乱按的玩家 手(*探险);
    while (手.按一下()) {}
  }
  引擎::复位();
}
BENCHMARK(走一趟地下洞窟)->Unit(benchmark::kMillisecond);
}  // namespace
