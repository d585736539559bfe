/*
 * Offers two views of the map: a small one that shows a camera's picture around a target, and a
 * large one whose content is dragged and zoomed by touch or wheel within the edges of its
 * viewport.
 */
#pragma once
#include "../../platform/指针.hpp"
#include "../../platform/组件.hpp"

class 地图相机;
class 纹理图像;

// 小地图：用自己的相机拍下画在另一层上的整张地图，只露出队伍周围的一块。
class 小地图投影 : public 组件 {
public:
  句柄<纹理图像> 小地图图;  // 不写 = 本节点上的
  int 地图图层 = 8;
  字段表(小地图图, 地图图层)

  void 初始化投影(float 显示宽, float 显示高, int 参考高);  // 尺寸没变时留着原来的画面
  // 镜头跟着目标，但不越过边界；比镜头还小的地图居中。
  void 对准世界中心(向量2 目标, float 正交半高, 向量2 边界最小, 向量2 边界最大);
  // The handle starts empty, so the answer is null until a camera has been set.
  地图相机* 相机() const { return 小地图相机; }

protected:
  void 销毁时() override;

private:
  void 准备相机();
  句柄<地图相机> 小地图相机;
};

// 全屏地图：单指拖动，双指或滚轮缩放，内容总是盖满视口（本节点的父）。
// 内容的锚点与轴心都在视口中央。
class 全屏地图拖拽 : public 组件, public 接备拖, public 接拖动, public 接滚轮 {
public:
  句柄<节点> 内容;
  float 最小缩放 = 1, 最大缩放 = 3;
  float 滚轮步幅 = 0.15f;
  float 捏合灵敏度 = 1;
  字段表(内容, 最小缩放, 最大缩放, 滚轮步幅, 捏合灵敏度)

  void 设置偏移并夹紧(向量2 偏移);  // 缩放回到原样
  void 以屏幕点为锚缩放(向量2 屏幕点, float 倍率);

  void 准备拖动(指针事件& 事) override;
  void 拖动中(指针事件& 事) override;
  void 滚动(指针事件& 事) override;

protected:
  void 每帧() override;

private:
  节点* 视口() const;
  void 移(向量2 从, 向量2 到);  // 屏幕上的两点
  void 夹紧边界();

  // Starts at 1, the same as the default 最小缩放.
  float 当前缩放 = 1;
  std::vector<向量2> 上次触点;  // 两指按着时
};
