/*
 * Describes a container by name, tier and item list, as plain data.
 */
#pragma once
#include "../platform/资源.hpp"

class 物品配置;

// 没有代码读它：箱子里有什么，由 容器掉落生成器 照三份权重掷出。
class 容器配置 : public 数据资产 {
public:
  std::string 容器名称;
  int 容器等级 = 0;
  std::vector<const 物品配置*> 物品列表;

  字段表继承(数据资产, 容器名称, 容器等级, 物品列表)
};
