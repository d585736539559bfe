/*
 * Defines the loot pool of one container tier and the bounds on how many items come out.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/资源.hpp"

class 物品配置;

// 一个等级的容器里能开出什么、开出几件。
class 容器物品列表配置 : public 数据资产 {
public:
  ::容器等级 容器等级 = ::容器等级::普通容器;
  int 最少掉落数量 = 2;
  int 最多掉落数量 = 3;
  std::vector<const 物品配置*> 掉落物品列表;

  字段表继承(数据资产, 容器等级, 最少掉落数量, 最多掉落数量, 掉落物品列表)
};
