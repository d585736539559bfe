/*
 * Declares a cell for one required material and its counts.
 */
#pragma once
#include "../../platform/组件.hpp"

class 文本标签;
class 物品格逻辑;
class 物品配置;

// 锻造要的一种材料：仓库里有几件、要几件、去哪里找。
class 材料格子逻辑 : public 组件 {
public:
  void 初始化(const 物品配置* 材料, int 需要);

  句柄<物品格逻辑> 材料图;
  句柄<文本标签> 所需数量, 材料名称, 材料描述, 材料品级;
  字段表(材料图, 所需数量, 材料名称, 材料描述, 材料品级)
};
