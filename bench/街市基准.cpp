/*
 * Times entering a town shop, separately for the first visit and for later ones, including
 * painting the changes. 城里 prepares a late game in town and keeps the last picture and its draw
 * commands between visits. The later-visit benchmark enters once and lets sixty frames pass before
 * its clock starts.
 */
#include "../tests/frontend/晚期游戏.hpp"
#include "platform/引擎.hpp"
#include "platform/成像.hpp"
#include "platform/画布.hpp"
#include "ui/UI管理器.hpp"
#include "ui/场景过渡.hpp"
#include <benchmark/benchmark.h>

// 玩了很久的一局回到城里，打开一家店，连同没有显卡时画出来的那一帧。目标：头一回 50 毫秒以内，以后 8 毫秒以内。
namespace {
class 城里 {
public:
  城里() {
    引擎::复位();
    屏幕::设尺寸(540, 1125);
    引擎::启动("城镇");
    场景过渡::切换到("城镇");  // 玩家总是隔着黑幕进城，面板的图在那时备好
    引擎::推进多帧(200);
    auto& 玩家 = *玩家数据::Instance();
    晚期游戏(玩家, 3, 30);
    玩家.自动保存关闭 = true;
    玩家.已通关副本编号 = 玩家数据::最终副本编号;
    玩家.公会等级索引 = 6;
    引擎::推进多帧(60);
    帧 = 成像::拍照();
    旧 = 成像::各令();
  }
  ~城里() { 引擎::复位(); }

  void 进店(const char* 名) {
    UI管理器::Instance()->打开面板(名);
    引擎::推进(1 / 60.0f);
    // Nothing changed on screen, so the saved picture and commands still agree.
    if (!成像::更新()) return;
    for (auto& 处 : 光栅::变化处(旧, 成像::各令(), 帧.宽, 帧.高)) 光栅::画(帧, 成像::各令(), 处);
    旧 = 成像::各令();
  }

private:
  像素图 帧;
  std::vector<画令> 旧;
};

// 进货、读图都在这一下里。图画过就留着，所以一个进程只量一次。
void 头一回进店(benchmark::State& 状态, const char* 名) {
  城里 城;
  for (auto _ : 状态) 城.进店(名);
}
void 再进店(benchmark::State& 状态, const char* 名) {
  城里 城;
  城.进店(名);
  引擎::推进多帧(60);
  for (auto _ : 状态) 城.进店(名);
}

// Registers both benchmarks for a shop, the first visit before the later ones. #店 becomes text and
// joins the next literal, so 商会 opens "商会面板".
#define 一家店(店)                                                                              \
  BENCHMARK_CAPTURE(头一回进店, 店, #店 "面板")->Iterations(1)->Unit(benchmark::kMillisecond); \
  BENCHMARK_CAPTURE(再进店, 店, #店 "面板")->Unit(benchmark::kMillisecond);
一家店(商会)
一家店(贤者之塔)
一家店(公会)
一家店(酒馆)
}  // namespace
