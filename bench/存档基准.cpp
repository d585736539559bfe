/*
 * Times saving and loading a late game. 准备 resets the engine and fills the player before either
 * benchmark starts. Loading works from one encrypted text held in memory, so reading from disk is
 * not part of it.
 */
#include "../tests/frontend/晚期游戏.hpp"
#include "../tests/临时目录.hpp"
#include "frontend/存档加密.hpp"
#include "frontend/存档数据.hpp"
#include "frontend/存档管理器.hpp"
#include "platform/引擎.hpp"
#include <benchmark/benchmark.h>

// 九个人、五页塞满的仓库、三百多条记录。存与取各在 30 毫秒以内，派生密钥与等磁盘落定不算（看 CPU 一栏）。
static 玩家数据* 准备() {
  引擎::复位();
  // Encrypting once here gets the key derived before the clock starts.
  存档加密::加密("派生密钥");
  auto* 玩家 = 存档管理器::确保玩家数据存在();
  晚期游戏(*玩家, 9, 5);
  return 玩家;
}

static void 存一局(benchmark::State& 状态) {
  临时目录 处;
  auto* 玩家 = 准备();
  // Gives the first timed save an earlier file to check.
  存档管理器::保存(1, 玩家);
  for (auto _ : 状态)  // 连同查验上一份
    if (!存档管理器::保存(1, 玩家)) return 状态.SkipWithError("没有存成");
  状态.counters["字节"] = double(文件::读(存档管理器::槽位路径(1)).size());
  引擎::复位();
}
BENCHMARK(存一局)->Unit(benchmark::kMillisecond);

static void 取一局(benchmark::State& 状态) {
  auto* 玩家 = 准备();
  std::string 档 = 存档加密::加密(存档数据::从玩家创建(*玩家)->写成文本());
  for (auto _ : 状态) {
    存档数据::读自文本(存档加密::解密(档))->应用至玩家(*玩家);
    状态.PauseTiming();
    引擎::推进(0);  // 释放上一局的人物
    状态.ResumeTiming();
  }
  引擎::复位();
}
BENCHMARK(取一局)->Unit(benchmark::kMillisecond);
