/*
 * Declares a sample component with two ways to open a container.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <vector>

class 物品配置;

// 样品场景里打开容器面板：一箱还没翻看的东西，或一张带着特别按钮的台面。
class 样品容器 : public 组件 {
public:
  std::vector<const 物品配置*> 各件;
  字段表(各件)
  void 打开宝箱();
  void 打开熔炉();
  操作表(打开宝箱, 打开熔炉)
};
