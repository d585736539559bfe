/*
 * Declares the table row that ties a node type to its light colour, button text, handler and icon.
 */
#pragma once
#include "../../platform/几何.hpp"
#include <string_view>

class 探险现场;
struct 精灵;
enum class 节点类型;

// 地图上的各类格子，一类一行。某一格自己的样子（敌人的强弱、容器的开合）见 探险图标。
struct 节点行 {
  节点类型 类型;
  色彩 光;                      // 远远就认得出是危险、财物还是歇脚处
  std::string_view 按钮;        // 空 = 没有：踏上去的事在 副本探险控制::触发节点
  void (*处理)(探险现场) = {};  // 按下按钮之后
  bool 是敌人 = false;

  const 精灵* 图标() const;
  static const 节点行& 查(节点类型 类型);
};
