#pragma once
#include "对象.hpp"
#include <vector>

class 节点;

// 哪些节点变过，布局阶段只重排它们。游戏代码用 节点::标记布局()。
class 布局记录 {
public:
  // 自上次取走以来，孩子有增减、显隐、换位、改尺寸的节点，各一次，先变的在前，含隐藏的。
  // 自己的尺寸变了走 矩形变化()。
  static std::vector<句柄<节点>> 取走();
  // 重排时设为真：写入孩子的矩形不再标记布局。
  static bool 重排中;
  // 叫到尺寸变过的节点上各组件的 矩形变化()。布局阶段之前自动跑一次；重排又改了尺寸时可以再叫。
  static void 送出矩形变化();

private:
  friend class 节点;
  static void 尺寸变了(节点& 谁);
};
