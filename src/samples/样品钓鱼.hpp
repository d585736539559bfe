/*
 * Declares a fishing demo with ordinary casts and a practice cast.
 */
#pragma once
#include "../platform/节点.hpp"

class 文本标签;
class 钓鱼小游戏逻辑;

// 钓鱼的样品：随意下竿，钓到的记进图鉴。
class 样品钓鱼 : public 组件 {
public:
  句柄<钓鱼小游戏逻辑> 小窗;
  句柄<文本标签> 结果;
  字段表(小窗, 结果)

  void 下竿(int 第几种);  // 地下洞窟的鱼，从 0 数起；总带着宝箱
  void 练习();            // 绿条占满水道，不会失手
  操作表(下竿, 练习)

protected:
  void 创建时() override;

private:
  // Nonzero only while 练习 runs.
  float 绿条加成 = 0;
};
