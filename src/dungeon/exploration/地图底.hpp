/*
 * Lets two graphics share one 地图底: the ground reads each tile's type and state, and the fog reads
 * and fades 雾. After changing tiles, call 重画, or the old picture stays.
 */
#pragma once
#include "../../platform/图形.hpp"
#include "../副本层数据.hpp"

class 图像;

// 画出来的一层，由 迷宫地图显示 对着楼层更新；地面与迷雾各画自己那一半。
struct 地图底 {
  struct 格 {
    节点类型 类型 = 节点类型::空;
    bool 已探明 = false, 已触发 = false;
    const 精灵* 另有图标 = nullptr;
    float 雾 = 1;  // 揭开之后散去
    句柄<图像> 图标;

    // A special icon outlasts 已触发, while the icon of a type goes with it; neither shows before the
    // tile is known.
    bool 有图标() const { return 已探明 && (另有图标 || (!已触发 && 类型 != 节点类型::空)); }
  };
  地图底(const 副本层数据& 层, float 单格, float 步长);

  int 宽, 高;
  float 单格, 步长;
  std::vector<const 精灵*> 各砖, 各雾;  // 每个副本有自己的地面
  std::vector<格> 各格;

  // Stored row by row: with 宽 10, {3, 2} is entry 23. Nothing checks the range, so the caller must
  // stay inside.
  格& operator[](格坐标 处) { return 各格[size_t(处.y * 宽 + 处.x)]; }
};

// 各格的地砖；用过的暗下去，有东西的透着那一类的光。
class 地图地面 : public 图形 {
public:
  std::shared_ptr<地图底> 底;
  void 重画() { 变脏(); }
  void 画(绘制器& 笔) override;
};

// 盖住没见过的地方；边上漫进已知的格子里一点。
class 地图迷雾 : public 图形 {
public:
  std::shared_ptr<地图底> 底;
  void 重画() { 变脏(); }
  void 散开(格坐标 处);
  void 画(绘制器& 笔) override;
};
