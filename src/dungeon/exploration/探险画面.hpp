/*
 * Declares the exploration view component, which keeps handles to the map and to the open question
 * window.
 */
#pragma once
#include "../../platform/组件.hpp"

class 图像;
class 按钮;
class 探险地图;
class 探险弹窗逻辑;
class 文本标签;
struct 副本层数据;
struct 探险询问;

// 一次探险给人看的主体：两张地图、脚下的节点按钮、问话的窗。只读模型；每个举动之后照模型重画一遍。
// 挂在冒险面板的根上，按名字找到各块里的节点。
class 探险画面 : public 组件 {
public:
  句柄<图像> 背景图;
  句柄<节点> 节点交互按钮, 战败幕;
  句柄<图像> 节点交互图标;
  句柄<按钮> 节点交互点击钮;
  句柄<文本标签> 节点交互文字, 回城传送门文本;
  字段表(背景图, 节点交互按钮, 节点交互图标, 节点交互点击钮, 节点交互文字, 回城传送门文本, 战败幕)

protected:
  void 创建时() override;
  void 销毁时() override;

private:
  void 重画();
  void 重画节点按钮();
  void 开窗(const 探险询问& 问);

  句柄<探险地图> 地图;
  int 变化号 = 0, 提问号 = 0;
  // Does not own the layer and so cannot keep a replaced one alive.
  const 副本层数据* 画着的层 = nullptr;
  句柄<探险弹窗逻辑> 开着的窗;
};
