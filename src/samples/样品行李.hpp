/*
 * Declares the item configurations to use and the three containers to fill.
 */
#pragma once
#include "../platform/组件.hpp"
#include <vector>

class 容器类;
class 物品配置;

// 给样品场景里的格子装上各种大小与品阶的物品。
class 样品行李 : public 组件 {
public:
  std::vector<const 物品配置*> 各件;
  句柄<容器类> 仓库, 背包, 宝箱;
  字段表(各件, 仓库, 背包, 宝箱)

protected:
  void 创建时() override;
};
