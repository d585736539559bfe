// 把一份骨骼数据里的动画排成样张，一行一个动作，从左到右是时间。用法：看特效 骨骼数据 输出.png [动画…]
#include "platform/图像.hpp"
#include "platform/引擎.hpp"
#include "platform/文本标签.hpp"
#include "platform/画布.hpp"
#include "platform/节点.hpp"
#include "platform/骨骼动画.hpp"
#include <algorithm>
#include <cstdio>

namespace {
constexpr int 列数 = 9;
constexpr float 名宽 = 80;

节点* 放(节点* 父, float x, float y) {
  节点* 点 = 节点::创建("格", 父);
  // The anchor is the top left corner and y is negated, so callers count downwards from the top.
  点->设锚点({0, 1});
  点->设位置({x, -y});
  return 点;
}
}  // namespace

int main(int 个数, char** 参数) {
  auto* 数据 = 个数 >= 3 ? 资源::加载<骨骼数据>(参数[1]) : nullptr;
  // Too few arguments and data that cannot be loaded both end here, with exit code 2.
  if (!数据) return std::fputs("用法：看特效 配置/SO/战斗/战斗特效 输出.png [动画…]\n", stderr), 2;

  屏幕::设尺寸(1080, 2250);
  节点* 布 = 节点::创建("画布");
  布->添加<画布>();
  节点* 底 = 节点::创建("底", 布);
  底->设尺寸(屏幕::设计尺寸);
  底->添加<图像>([](图像& 图) { 图.设颜色({0.16f, 0.17f, 0.2f, 1}); });

  // The range is empty when no names are given, and then the whole set of animations is shown.
  std::vector<std::string> 各名(参数 + 3, 参数 + 个数);
  if (各名.empty())
    for (auto& [名, 动作] : 数据->动画) 各名.push_back(名);

  // 同一行的各格以不同的快慢同走一秒，正好停在动作的各个时刻。
  const float 格 = std::min(110.0f, 屏幕::设计尺寸.y / float(各名.size())), 倍 = 格 / 320;
  float 上 = 格 / 2;
  for (auto& 名 : 各名) {
    if (!数据->动画.contains(名)) return std::fprintf(stderr, "没有动画「%s」\n", 名.c_str()), 1;
    for (int 列 = 0; 列 < 列数; ++列) {
      节点* 点 = 放(布, 名宽 + 格 * (float(列) + 0.5f), 上);
      点->设缩放({倍, 倍});
      auto* 图 = 点->添加<骨骼图形>();
      图->数据 = 数据;
      // For an animation of 1.8 seconds, the first column reaches 0.1, the middle one 0.9 and the
      // last 1.7.
      图->速度 = 数据->动画.at(名).秒 * (float(列) + 0.5f) / 列数;
      图->播放(名, false);
    }
    放(布, 60, 上)->添加<文本标签>([&](文本标签& 签) { 签.设文本(名), 签.设字号(22); });
    上 += 格;
  }
  // The speeds above are worked out for exactly one second, so another value here would shift the
  // moments shown.
  引擎::推进(1);
  return 画面::截图(参数[2]) ? 0 : 1;
}
