/*
 * Draws a floor from a shared 地图底: the ground with light where there are icons, and clouds over
 * what is still hidden. The constructor loads the current dungeon's pictures, both 画 methods place
 * them through 贴一格, and 散开 fades the cloud of one tile.
 */
#include "地图底.hpp"
#include "../../data/副本数据类.hpp"
#include "../../platform/图样.hpp"
#include "../../platform/绘制器.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/补间.hpp"
#include "../../platform/资源.hpp"
#include "../副本生成器.hpp"
#include "节点表.hpp"
#include <cmath>

地图底::地图底(const 副本层数据& 层, float 单格, float 步长)
    : 宽(层.宽), 高(层.高), 单格(单格), 步长(步长), 各格(size_t(层.宽 * 层.高)) {
  auto* 副本 = 副本生成器::当前副本配置();
  auto 取 = [&](const std::string& 名) {
    for (auto* 哪块 : {"·一", "·二", "·三"})
      if (auto* 砖 = 资源::取精灵("精灵/地面/" + 名 + 哪块)) 各砖.push_back(砖);
    for (auto* 哪团 : {"·雾一", "·雾二"})
      if (auto* 雾 = 资源::取精灵("精灵/地面/" + 名 + 哪团)) 各雾.push_back(雾);
  };
  if (副本) 取(副本->副本名称);
  // Covers both no dungeon and a dungeon without tiles. Pictures are appended, so clouds already
  // found stay in the list.
  if (各砖.empty()) 取("地下洞窟");
}

// 相邻的几格不重样。
static const 精灵* 选图(const std::vector<const 精灵*>& 各图, int x, int y) {
  // With 3 pictures, (0, 0) takes 0, (1, 0) takes 5 % 3 = 2 and (0, 1) takes 7 % 3 = 1.
  return 各图.empty() ? nullptr : 各图[size_t(x * 5 + y * 7 + x * y) % 各图.size()];
}

// 以一格的中心为中心，边长是格子的几倍，再涨开几倍。图只按没涨开的大小画：它一帧比一帧大，不必帧帧重画。
static void 贴一格(绘制器& 笔, const 图形& 谁, const 地图底& 底, 格坐标 处, const 精灵* 图, float 倍, 色彩 色, float 涨 = 1) {
  if (!图) return;
  矩形 界 = 谁.本节点()->本地矩形();
  // 让 turns negative for a picture larger than its tile: 100 at 1.7 times is 170 wide and starts
  // 35 before the tile, so it stays centred.
  float 边长 = 底.单格 * 倍 * 涨, 让 = (底.单格 - 边长) / 2;
  auto 框 = 笔.取框({界.x + float(处.x) * 底.步长 + 让, 界.y + float(处.y) * 底.步长 + 让, 边长, 边长});
  // Dividing by 涨 undoes the swelling: a frame of 118 at 1.18 still asks for a picture of 100.
  auto& 块 = 图样::图标(*图, int(std::lround(框.宽 / 涨)), int(std::lround(框.高 / 涨)));
  if (!框.整齐 && 涨 == 1) 框.宽 = float(块.宽), 框.高 = float(块.高);  // 镜头滑动时只挪动，不为不到一个像素逐点缩放
  笔.贴(框, 块, 色);
}

void 地图地面::画(绘制器& 笔) {
  if (!底) return;
  auto* 光 = 资源::取精灵("精灵/地面/光");
  for (int y = 0; y < 底->高; ++y)
    for (int x = 0; x < 底->宽; ++x) {
      auto& 格 = (*底)[{x, y}];
      // Known tiles with nothing to show are dimmed; unknown ones and those with an icon keep full
      // brightness.
      float 明 = 格.已探明 && !格.有图标() ? 0.62f : 1;
      贴一格(笔, *this, *底, {x, y}, 选图(底->各砖, x, y), 1, {明, 明, 明});
      if (格.有图标()) 贴一格(笔, *this, *底, {x, y}, 光, 1, 节点行::查(格.类型).光);
    }
}

void 地图迷雾::画(绘制器& 笔) {
  // Wider than a tile, so neighbouring clouds overlap. A cloud also swells as it thins: 雾 0.5
  // draws it at 1.09 times, and at 0 it is skipped.
  constexpr float 漫出 = 1.7f;
  // Without a 底 the count starts at -1 and nothing is drawn.
  for (int y = 底 ? 底->高 - 1 : -1; y >= 0; --y)  // 下面的云盖着上面的
    for (int x = 0; x < 底->宽; ++x)
      if (float 浓 = (*底)[{x, y}].雾; 浓 > 0)
        贴一格(笔, *this, *底, {x, y}, 选图(底->各雾, x, y), 漫出, 色彩().换透明(浓), 1 + 0.18f * (1 - 浓));
}

void 地图迷雾::散开(格坐标 处) {
  // Holds its own share of 底, so the fade goes on writing to the floor it began on even if the
  // member is replaced.
  补间::数(this, 1, 0, 0.45f, [this, 底 = 底, 处](float 浓) {
    (*底)[处].雾 = 浓;
    变脏();
  });
}
