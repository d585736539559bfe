/*
 * Declares the map view for one dungeon layer and the piece that stands for the party. The view
 * shares ownership of the layer it shows, so the layer lives as long as it is on display. Its size
 * methods build on each other: a cell has a centre inside the container, and 到世界 turns that into
 * the world position a camera can use.
 */
#pragma once
#include "../../platform/组件.hpp"
#include "../../platform/补间.hpp"
#include "../副本层数据.hpp"
#include "地图底.hpp"

class 图像;

// 地图上代表队伍的那枚棋子。
class 地图玩家棋子 : public 组件 {
public:
  句柄<图像> 头像;
  字段表(头像)
  void 设置头像(const 精灵* 图);
};

// 把一层画成地图：没见过的盖着雾，见过而没用过的露出图标，用过的退到背景里，棋子在格子间跳。
// 几张地图可以同时画着同一层：规则改了哪一格，它们各自重画。
class 迷宫地图显示 : public 组件 {
public:
  // ---- 场景或探险设定 ----
  const 模板* 玩家棋子模板 = nullptr;
  句柄<节点> 地图容器;  // 不写 = 本节点
  float 单格大小 = 60;
  float 格子间距 = 4;
  float 棋子占格比 = 0.92f;
  字段表(玩家棋子模板, 地图容器, 单格大小, 格子间距, 棋子占格比)

  // 某格此刻另有样子时答那张图：敌人的强弱、容器的开合、开着的密道。空 = 用这一类节点的图标。
  std::function<const 精灵*(副本层数据& 层, 格坐标 处)> 另有图标;

  void 显示层(std::shared_ptr<副本层数据> 层, 格坐标 玩家处 = {});
  const std::shared_ptr<副本层数据>& 当前显示层() const { return 当前层; }
  void 更新玩家位置(格坐标 处, bool 跳 = true);

  // 改楼层的一格；画着这一层的地图都会重画它。
  void 探明格子(格坐标 处);
  void 触发格子(格坐标 处);
  void 重置触发格子(格坐标 处);
  void 修改格子类型(格坐标 处, 节点类型 新类型, bool 置为已触发);
  void 覆盖格子图标(格坐标 处, const 精灵* 图标);  // 只在这张地图上，直到这一格再变

  // ---- 镜头要用的尺寸 ----
  float 步长() const { return 单格大小 + 格子间距; }
  节点* 容器() const { return 地图容器 ? 地图容器.取() : 本节点(); }
  向量2 格子中心(格坐标 处) const;  // 从容器的左下角量起
  向量2 地图尺寸() const;
  float 每格世界步长() const;
  向量2 格子世界中心(格坐标 处) const { return 到世界(格子中心(处)); }
  // The container's lower-left corner, since an empty vector is the origin there; 世界边界最大 converts
  // the opposite corner.
  向量2 世界边界最小() const { return 到世界({}); }
  向量2 世界边界最大() const { return 到世界(地图尺寸()); }

protected:
  void 销毁时() override;

private:
  template <class 做法> void 改格子(格坐标 处, 做法 改);
  void 重画格子(格坐标 处, bool 首次 = false);
  void 重画图标(格坐标 处);
  void 造底();
  void 造棋子();
  void 刷新棋子头像();
  向量2 到世界(向量2 处) const;

  std::shared_ptr<副本层数据> 当前层;
  int 听号 = 0;
  std::shared_ptr<地图底> 底;  // 画出来的各格
  句柄<地图地面> 地面;
  句柄<地图迷雾> 迷雾;
  句柄<节点> 图标层;
  句柄<地图玩家棋子> 玩家棋子;
  补间句柄 棋子跳动;
};
