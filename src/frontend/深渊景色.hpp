/*
 * Declares the moving backdrop; its light, mist, sparks and walkers are nodes set from outside,
 * and the engine hooks drive them.
 */
#pragma once
#include "platform/组件.hpp"

// 标题与城镇背后的深井：井底的光在呼吸，雾在飘，火星升起；标题里还有一队人提着灯沿阶梯走下去。
class 深渊景色 : public 组件 {
public:
  句柄<节点> 井底光;
  std::vector<句柄<节点>> 各雾;
  句柄<节点> 火星;  // 样子，照它造出许多
  int 火星数 = 28;
  std::vector<句柄<节点>> 队伍;  // 领头的在前；只合标题画面的相机
  float 一圈时长 = 90;
  字段表(井底光, 各雾, 火星, 火星数, 队伍, 一圈时长)

private:
  void 启用时() override;
  void 开始时() override;
  void 每帧() override;
  void 停用时() override;
  void 升起(句柄<节点> 一粒, float 先走秒);

  int 原帧率 = 0;
};
