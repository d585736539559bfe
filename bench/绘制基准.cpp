/*
 * Times the drawing path at several depths: checking for changes, rebuilding the draw commands,
 * repainting changed areas, and painting the whole picture. Many benchmarks share 满屏, which builds
 * a grid of cells and takes a picture before timing, so the first full build is not counted. Those
 * that paint keep the previous commands in 旧, compare them with the new ones to find the changed
 * areas, and then replace them. Text layout and icon drawing are timed on their own, without a
 * screen.
 */
#include "platform/图像.hpp"
#include "platform/引擎.hpp"
#include "platform/成像.hpp"
#include "platform/文本标签.hpp"
#include "platform/画布.hpp"
#include "platform/节点.hpp"
#include "platform/补间.hpp"
#include "platform/图样.hpp"
#include "platform/资源.hpp"
#include "platform/排版.hpp"
#include <benchmark/benchmark.h>

namespace {
// 一屏仓库模样的界面：五百个格子，每格有底、图与数字。
struct 满屏 {
  满屏() {
    引擎::复位();
    屏幕::设尺寸(540, 1125);
    节点* 布 = 节点::创建("画布");
    布->添加<画布>();
    布->添加<图像>([](图像& 底) {
      底.设颜色({0.15f, 0.14f, 0.2f, 1});
      底.下色 = {0.05f, 0.05f, 0.08f, 1};
    });
    for (int i = 0; i < 500; ++i) {
      节点* 格 = 节点::创建("格", 布);
      格->设尺寸({48, 80});
      // Twenty columns by twenty-five rows, centred on the parent: i = 0 lands at {-494, -1032}, i
      // = 21 at {-442, -946}, and i = 499 at {494, 1032}.
      格->设位置({float(i % 20) * 52 - 494, float(i / 20) * 86 - 1032});
      格->添加<图像>([](图像& 底) {
        底.圆角 = 8;
        底.描边 = 2;
        底.描边色 = {0.7f, 0.6f, 0.4f, 1};
      });
      节点* 图 = 节点::创建("图", 格);
      图->设尺寸({40, 40});
      图->添加<图像>([](图像& 块) { 块.设颜色({0.3f, 0.5f, 0.7f, 0.8f}); });
      节点* 数 = 节点::创建("数", 格);
      数->设尺寸({48, 30});
      各数.push_back(数->添加<文本标签>());
      各数.back()->设字号(24);
      各数.back()->设文本(std::to_string(i));
    }
    成像::拍照();
  }
  ~满屏() { 引擎::复位(); }
  std::vector<文本标签*> 各数;
};

void 静止时查看有无变化(benchmark::State& 态) {
  满屏 屏;
  for (auto _ : 态) benchmark::DoNotOptimize(成像::更新());
}
BENCHMARK(静止时查看有无变化);

void 改十处文字后重列画令(benchmark::State& 态) {
  满屏 屏;
  int 次 = 0;
  for (auto _ : 态) {
    // Touches labels 0, 50 and so on up to 450. The counter keeps rising, so a label gets a new
    // text each time and the update has real changes to find.
    for (int i = 0; i < 10; ++i) 屏.各数[size_t(i * 50)]->设文本(std::to_string(++次));
    成像::更新();
  }
}
BENCHMARK(改十处文字后重列画令)->Unit(benchmark::kMicrosecond);

// 忙碌的一帧，画之前的全部：三十条补间在走，十处文字在变。目标 1 毫秒以内。
void 三十条补间的一帧(benchmark::State& 态) {
  满屏 屏;
  for (int i = 0; i < 30; ++i) {
    // The label's parent is the whole cell, so the background, picture and number scale together.
    // The highest index is 29 * 16 = 464, within the 500 labels.
    节点* 格 = 屏.各数[size_t(i * 16)]->本节点()->父();
    // The tween repeats without end, so it is still running however many passes are made.
    补间::缩放(格, 1.1f, 0.5f).曲线(缓动::正弦入出).循环(-1, 往复::来回);
  }
  int 次 = 0;
  for (auto _ : 态) {
    for (int i = 0; i < 10; ++i) 屏.各数[size_t(i * 50)]->设文本(std::to_string(++次));
    引擎::推进(1.0f / 60);
    成像::更新();
  }
}
BENCHMARK(三十条补间的一帧)->Unit(benchmark::kMicrosecond);

void 显示一个节点后重排次序(benchmark::State& 态) {
  满屏 屏;
  节点* 谁 = 屏.各数[7]->本节点();
  for (auto _ : 态) {
    // Flips between hidden and shown, so half of the passes measure hiding.
    谁->显示(!谁->自身显示());
    成像::更新();
  }
}
BENCHMARK(显示一个节点后重排次序)->Unit(benchmark::kMicrosecond);

// 足尺的屏幕上四只敌人一起烧掉，连同画到屏幕上。目标 2 毫秒以内。
void 四只敌人溶解(benchmark::State& 态) {
  引擎::复位();
  屏幕::设尺寸(1080, 2250);
  节点* 布 = 节点::创建("画布");
  布->添加<画布>();
  auto 各敌 = 资源::目录下精灵("精灵/敌人/地下洞窟");
  std::vector<std::shared_ptr<材质>> 各料;
  for (int i = 0; i < 4; ++i) {
    节点* 物 = 节点::创建("敌", 布);
    物->设尺寸({240, 240});
    // Spreads the four evenly about the centre, at -375, -125, 125 and 375.
    物->设位置({float(i) * 250 - 375, 0});
    // A material for each enemy, so each image holds its own dissolve value.
    各料.push_back(std::make_shared<材质>("UI/死亡溶解"));
    物->添加<图像>([&](图像& 图) {
      // The remainder reuses pictures when there are fewer than four. The folder must hold at
      // least one, or this divides by zero.
      图.设精灵(各敌[size_t(i) % 各敌.size()]);
      图.设材质(各料.back());
    });
  }
  像素图 帧 = 成像::拍照();
  auto 旧 = 成像::各令();
  float 进度 = 0;
  for (auto _ : 态) {
    // Rises by 0.01 a pass and starts again at 0.01 once past 0.99, so the picture changes in each
    // frame.
    进度 = 进度 > 0.99f ? 0.01f : 进度 + 0.01f;
    for (auto& 料 : 各料) 料->设数("_Dissolve", 进度);
    成像::更新();
    for (auto& 处 : 光栅::变化处(旧, 成像::各令(), 帧.宽, 帧.高)) 光栅::画(帧, 成像::各令(), 处);
    旧 = 成像::各令();
  }
  引擎::复位();
}
BENCHMARK(四只敌人溶解)->Unit(benchmark::kMicrosecond);

// 没有显卡时，标题的一秒要画多久。目标 150 毫秒以内：不到一个核的 15%。
void 标题的一秒(benchmark::State& 态) {
  引擎::复位();
  屏幕::设尺寸(466, 972);
  引擎::启动("开始");
  引擎::推进多帧(60);
  像素图 帧 = 成像::拍照();
  auto 旧 = 成像::各令();
  for (auto _ : 态)
    for (int i = 0; i < 60; ++i) {
      引擎::推进(1.0f / 60);
      // With nothing changed, 旧 still matches the screen and painting can be skipped.
      if (!成像::更新()) continue;
      for (auto& 处 : 光栅::变化处(旧, 成像::各令(), 帧.宽, 帧.高)) 光栅::画(帧, 成像::各令(), 处);
      旧 = 成像::各令();
    }
  引擎::复位();
}
BENCHMARK(标题的一秒)->Unit(benchmark::kMillisecond);

void 只画变化处(benchmark::State& 态) {
  满屏 屏;
  像素图 帧 = 成像::拍照();
  auto 旧 = 成像::各令();
  int 次 = 0;
  for (auto _ : 态) {
    for (int i = 0; i < 10; ++i) 屏.各数[size_t(i * 50)]->设文本(std::to_string(++次));
    成像::更新();
    for (auto& 处 : 光栅::变化处(旧, 成像::各令(), 帧.宽, 帧.高)) 光栅::画(帧, 成像::各令(), 处);
    // Must follow the painting: 旧 has to describe what the picture now holds, or the next
    // comparison would start from the wrong state.
    旧 = 成像::各令();
  }
}
BENCHMARK(只画变化处)->Unit(benchmark::kMicrosecond);

void 整幅重画(benchmark::State& 态) {
  满屏 屏;
  像素图 帧 = 成像::拍照();
  // The rectangle covers the full picture, which gives a figure to set against repainting only the
  // changed areas.
  for (auto _ : 态) 光栅::画(帧, 成像::各令(), {0, 0, 帧.宽, 帧.高});
}
BENCHMARK(整幅重画)->Unit(benchmark::kMicrosecond);

void 排一段长文(benchmark::State& 态) {
  std::string 文;
  for (int i = 0; i < 200; ++i) 文 += "<color=#FFD666>史莱姆</color>受到 128 点伤害，剩余生命 36。\n";
  for (auto _ : 态) {
    // Built inside the loop, so parsing the colour tags is timed along with the line breaking.
    排版 版(文, 30, {}, true);
    版.折行(900);
    benchmark::DoNotOptimize(版.总高(1));
  }
}
BENCHMARK(排一段长文)->Unit(benchmark::kMicrosecond);

void 画一个图标(benchmark::State& 态) {
  精灵 图;
  图.图样 =
      R"svg(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512"><defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#a50"/></linearGradient></defs>)svg"
      R"svg(<rect width="512" height="512" rx="60" fill="#223"/><path fill="url(#g)" d="M256 40c40 90 120 110 180 120-10 150-70 260-180 312C146 420 86 310 76 160c60-10 140-30 180-120zm0 90c-30 50-80 70-120 78 10 100 50 170 120 212z"/></svg>)svg";
  for (auto _ : 态) benchmark::DoNotOptimize(图样::画图标(图, 64, 64));
}
BENCHMARK(画一个图标)->Unit(benchmark::kMicrosecond);
}  // namespace
