#include "platform/图像.hpp"
#include "platform/布局.hpp"
#include "platform/引擎.hpp"
#include "platform/指针.hpp"
#include "platform/模板.hpp"
#include "platform/节点.hpp"
#include <benchmark/benchmark.h>

// 仓库的一页：造出 210 格与 60 个图标，排好、显示，再销毁。每次拖放之后都要来一遍，目标 3 毫秒以内。
static void 仓库一页(benchmark::State& 状态) {
  引擎::复位();
  std::vector<std::string> 问题;
  auto 页 = 模板::解析(R"x(
    <节点 名="页" 尺寸="980 10"><网格布局 格尺寸="136 136" 间距="4 4" 列数="7" 随内容高="是"/></节点>)x", "页", 问题);
  auto 格 = 模板::解析(R"x(
    <节点 名="格" 标签="背包格子"><图像 圆角="10" 描边="2" 颜色="#20242C"/></节点>)x", "格", 问题);
  auto 图标 = 模板::解析(R"x(
    <节点 名="物品" 铺满="6"><图像 保持比例="是"/>
      <文本标签 名="数量" 锚点="右下" 尺寸="60 30" 字号="26" 接收指针="否"/></节点>)x", "物品", 问题);
  if (!问题.empty()) return 状态.SkipWithError(问题[0].c_str());

  for (auto _ : 状态) {
    节点* 新页 = 页->实例化();
    for (int i = 0; i < 210; ++i) {
      节点* 新格 = 格->实例化(新页);
      if (i < 60) 图标->实例化(新格);
    }
    新页->取<布局组>()->立即重排();
    引擎::推进(1.0f / 60);
    新页->销毁();
    引擎::推进(1.0f / 60);
  }
  引擎::复位();
}
BENCHMARK(仓库一页)->Unit(benchmark::kMillisecond);

// 鼠标每动一下都要找出它在谁上面。
static void 命中_一千五百个节点(benchmark::State& 状态) {
  引擎::复位();
  节点* 上 = nullptr;
  for (int i = 0; i < 1500; ++i) {
    节点* 新 = 节点::创建("物", i % 10 ? 上 : nullptr);
    新->设位置({float(i % 40) * 25, float(i / 40) * 50});
    新->添加<图像>();
    if (i % 10 == 0) 上 = 新;
  }
  for (auto _ : 状态) benchmark::DoNotOptimize(指针::命中({500, 500}));
  引擎::复位();
}
BENCHMARK(命中_一千五百个节点)->Unit(benchmark::kMillisecond);
