/*
 * Registers two map components, one for the minimap projection and one for dragging the
 * full-screen map.
 */
#include "地图投影.hpp"
#include "../platform/图像.hpp"
#include "../platform/画布.hpp"
#include "../platform/节点.hpp"

登记组件(小地图投影) 登记组件(全屏地图拖拽)

// 未写：投影与拖拽
void 小地图投影::初始化投影(float, float, int) {}
void 小地图投影::对准世界中心(向量2, float, 向量2, 向量2) {}
void 全屏地图拖拽::设置偏移并夹紧(向量2) {}
void 全屏地图拖拽::准备拖动(指针事件&) {}
void 全屏地图拖拽::拖动中(指针事件&) {}
void 全屏地图拖拽::滚动(指针事件&) {}
