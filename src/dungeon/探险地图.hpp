/*
 * Declares the component that owns the state of the two exploration maps. It holds the layer by
 * shared pointer, so the layer stays alive while shown, and keeps the party's cell beside it.
 */
#pragma once
#include "../platform/组件.hpp"
#include "副本层数据.hpp"
#include <functional>

class 全屏地图拖拽;
class 小地图投影;
class 模板;
class 迷宫地图显示;

// 探险时的两张地图：跟着队伍走的小地图，和可以拖、可以放大的全屏地图。
// 探险画面告诉它哪一层、队伍在哪格；格子变了由楼层自己通知。
class 探险地图 : public 组件 {
public:
  句柄<节点> 小地图窗, 全屏地图;
  句柄<全屏地图拖拽> 全屏拖拽;  // 它的父是视口，内容是整张地图
  const 模板* 玩家棋子模板 = nullptr;
  float 底图单格大小 = 60, 底图缩放 = 0.01f;
  float 局部视野半高 = 1.7f, 局部视野半宽 = 1.6f;  // 至少露出这么多：常见的一层五列，全都看得见
  字段表(小地图窗, 全屏地图, 全屏拖拽, 玩家棋子模板, 底图单格大小, 底图缩放, 局部视野半高, 局部视野半宽)

  // 见 迷宫地图显示::另有图标；在 显示层 之前设好。
  std::function<const 精灵*(副本层数据& 层, 格坐标 处)> 另有图标;

  void 显示层(std::shared_ptr<副本层数据> 层, 格坐标 玩家坐标);
  void 更新玩家位置(格坐标 玩家坐标);

  void 切换全屏地图();
  void 打开全屏地图();
  void 关闭全屏地图();
  bool 全屏打开() const;
  // Empty until someone assigns it, and calling an empty std::function throws, so test it first.
  std::function<void()> 全屏开关时;  // 探险画面据此收起、放回节点按钮
  操作表(切换全屏地图)

protected:
  void 创建时() override;

private:
  void 创建世界底图();
  void 创建局部投影();
  void 镜头对准(向量2 处);

  std::shared_ptr<副本层数据> 当前层;
  格坐标 玩家坐标;
  句柄<迷宫地图显示> 底图显示;
  句柄<小地图投影> 局部投影;
  向量2 镜头;
};
