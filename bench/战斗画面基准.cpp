/*
 * Times a busy battle frame, once up to the list of draw commands and once including the drawing.
 * 激战 sets up the fight and plays 120 frames before timing, so floating text and effects are
 * already under way. Both benchmarks then go on through the same 一帧, whose counter decides when
 * new text and skills appear.
 */
#include "battle/controller/副本战斗控制.hpp"
#include "samples/样品战斗.hpp"
#include "battle/战斗事件.hpp"
#include "battle/战斗属性.hpp"
#include "battle/技能演出播放.hpp"
#include "data/技能实例.hpp"
#include "data/技能配置.hpp"
#include "data/敌人配置.hpp"
#include "data/物品数据管理器.hpp"
#include "platform/引擎.hpp"
#include "platform/成像.hpp"
#include "platform/日志.hpp"
#include "platform/画布.hpp"
#include "platform/随机.hpp"
#include "player/玩家数据.hpp"
#include "ui/事件系统.hpp"
#include <benchmark/benchmark.h>

namespace {
// 打得最热闹的时候：三名队员对首领与三只小怪，二十条飘字在飞，一个技能正在演出。
class 激战 {
public:
  激战() {
    引擎::复位();
    日志::只记(日志::级别::警告);
    随机::播种(3);
    屏幕::设尺寸(540, 1125);
    场景::立即装入("战斗");
    引擎::推进(1.0f / 60);
    玩家数据::Instance()->已看战斗引导 = true;  // 引导的暗幕会盖住整场战斗
    auto* 样品 = 场景::找<样品战斗>();
    样品->首领.insert(样品->首领.begin(), 样品->小怪.begin(), 样品->小怪.begin() + 2);
    样品->遇上首领();
    控制 = 场景::找<副本战斗控制>();
    演出 = 场景::找<技能演出播放>();
    for (int i = 0; i < 120; ++i) 一帧();
  }
  ~激战() { 引擎::复位(); }

  void 一帧() {
    // Sides alternate by frame, and text appears on two frames in five. Frame 6 picks 我方[1], since
    // 6 / 5 % 3 is 1. Both sides need at least three units.
    auto& 单位们 = 帧 % 2 ? 控制->敌方 : 控制->我方;
    if (帧 % 5 < 2) 事件系统::触发事件("战斗提示", 战斗提示事件{单位们[帧 / 5 % 3], "中毒 -" + std::to_string(帧 % 100), {0.6f, 1, 0.5f, 1}, 40});
    if (帧 % 30 == 0) 演出->播放(控制->我方[0], &火球, 控制->敌方);
    ++帧;
    引擎::推进(1.0f / 60);
  }

private:
  副本战斗控制* 控制;
  技能演出播放* 演出;
  // 一帧 passes the address of this object to 播放, so it lives as long as the fight does.
  技能实例 火球{物品数据管理器::获取技能数据("火球术")};
  int 帧 = 0;
};

// 目标 500 微秒以内。
void 激战的一帧_画之前(benchmark::State& 态) {
  激战 场;
  for (auto _ : 态) {
    场.一帧();
    成像::更新();
  }
}
BENCHMARK(激战的一帧_画之前)->Unit(benchmark::kMicrosecond);

// 目标 4 毫秒以内。
void 激战的一帧_连同绘制(benchmark::State& 态) {
  激战 场;
  像素图 帧 = 成像::拍照();
  auto 旧 = 成像::各令();
  for (auto _ : 态) {
    场.一帧();
    成像::更新();
    for (auto& 处 : 光栅::变化处(旧, 成像::各令(), 帧.宽, 帧.高)) 光栅::画(帧, 成像::各令(), 处);
    旧 = 成像::各令();
  }
}
BENCHMARK(激战的一帧_连同绘制)->Unit(benchmark::kMicrosecond);
}  // namespace
