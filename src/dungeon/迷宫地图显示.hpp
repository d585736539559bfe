/*
 * Declares the map view, the party's piece and the component for a single cell. The view shares
 * ownership of the layer it shows and offers step and world positions for a camera. The methods
 * that change a cell take just a coordinate and work on the shown layer, so 显示层 has to come first.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../platform/补间.hpp"
#include "副本层数据.hpp"
#include <functional>

class 图像;

// 地图上代表队伍的那枚棋子。
class 地图玩家棋子 : public 组件 {
public:
  句柄<图像> 底盘, 头像;
  字段表(底盘, 头像)
  void 设置头像(const 精灵* 图);
};

// 地图上的一格：没见过的盖着迷雾，见过而没用过的露出图标，用过的退到背景里。
class 迷宫格子 : public 组件 {
public:
  句柄<图像> 图标, 迷雾;
  字段表(图标, 迷雾)
};

// 把一层画成地图，棋子在格子间跳。几张地图可以同时画着同一层：规则改了哪一格，它们各自重画。
class 迷宫地图显示 : public 组件 {
public:
  // ---- 场景或探险设定 ----
  const 模板 *格子预制体 = nullptr, *玩家棋子模板 = nullptr;
  句柄<节点> 地图容器;  // 不写 = 本节点
  float 单格大小 = 60;
  // Counts towards 步长: the defaults give 60 + 4 = 64 from one cell to the next.
  float 格子间距 = 4;
  字段表(格子预制体, 玩家棋子模板, 地图容器, 单格大小, 格子间距)

  // 某格此刻另有样子时答那张图：敌人的强弱、容器的开合、开着的密道。空 = 用这一类节点的图标。
  std::function<const 精灵*(副本层数据& 层, 格坐标 处)> 另有图标;

  void 显示层(std::shared_ptr<副本层数据> 层);  // 棋子落在入口，不跳
  const std::shared_ptr<副本层数据>& 当前显示层() const { return 当前层; }
  void 更新玩家位置(格坐标 处, bool 跳 = true);

  // 改楼层的一格，并重画它。
  void 探明格子(格坐标 处);
  void 触发格子(格坐标 处);
  void 重置触发格子(格坐标 处);
  void 修改格子类型(格坐标 处, 节点类型 新类型, bool 置为已触发);
  void 覆盖格子图标(格坐标 处, const 精灵* 图标);  // 直到这一格再变

  // ---- 镜头要用的尺寸 ----
  float 步长() const { return 单格大小 + 格子间距; }
  节点* 容器() const;
  float 每格世界步长() const;
  向量2 格子世界中心(格坐标 处) const;
  向量2 世界边界最小() const;
  向量2 世界边界最大() const;

private:
  std::shared_ptr<副本层数据> 当前层;
};
