/*
 * Registers the map view, cell and piece components. The view shares ownership of the layer passed
 * to 显示层, and 容器 falls back to the component's own node when 地图容器 is not set.
 */
#include "迷宫地图显示.hpp"
#include "../platform/图像.hpp"
#include "../platform/节点.hpp"

登记组件(地图玩家棋子) 登记组件(迷宫格子) 登记组件(迷宫地图显示)

// 未写：地图的画面
void 地图玩家棋子::设置头像(const 精灵*) {}
void 迷宫地图显示::显示层(std::shared_ptr<副本层数据> 层) { 当前层 = std::move(层); }
void 迷宫地图显示::更新玩家位置(格坐标, bool) {}
void 迷宫地图显示::探明格子(格坐标) {}
void 迷宫地图显示::触发格子(格坐标) {}
void 迷宫地图显示::重置触发格子(格坐标) {}
void 迷宫地图显示::修改格子类型(格坐标, 节点类型, bool) {}
void 迷宫地图显示::覆盖格子图标(格坐标, const 精灵*) {}
节点* 迷宫地图显示::容器() const { return 地图容器 ? 地图容器.取() : 本节点(); }
float 迷宫地图显示::每格世界步长() const { return 1; }
向量2 迷宫地图显示::格子世界中心(格坐标) const { return {}; }
向量2 迷宫地图显示::世界边界最小() const { return {}; }
向量2 迷宫地图显示::世界边界最大() const { return {}; }
