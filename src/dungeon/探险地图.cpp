/*
 * Registers the map component and records the layer and the party's cell when it is told of them.
 */
#include "探险地图.hpp"
#include "../platform/节点.hpp"
#include "地图投影.hpp"
#include "迷宫地图显示.hpp"

登记组件(探险地图)

// 未写：两张地图
void 探险地图::显示层(std::shared_ptr<副本层数据> 层, 格坐标 处) { 当前层 = std::move(层), 玩家坐标 = 处; }
void 探险地图::更新玩家位置(格坐标 处) { 玩家坐标 = 处; }
void 探险地图::切换全屏地图() {}
void 探险地图::打开全屏地图() {}
void 探险地图::关闭全屏地图() {}
bool 探险地图::全屏打开() const { return false; }
