/*
 * Declares the breathing effect; with the default amplitude of 0.015 the scale moves between 0.985
 * and 1.015 of its initial value.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/组件.hpp"

// 立绘与图标静立时的起伏。走游戏时间：暂停时一起屏住呼吸。
class 待机呼吸效果 : public 组件 {
public:
  float 幅度 = 0.015f;
  float 周期秒 = 3;
  bool 随机错开 = true;  // 站在一起的人不会整齐划一
  字段表(幅度, 周期秒, 随机错开)

protected:
  void 启用时() override;
  void 每帧() override;
  void 停用时() override;

private:
  向量2 _初始缩放{1, 1};
  float _相位 = 0;
  float _角速度 = 0;
};
