#pragma once
#include "../platform/资源.hpp"

class 物品配置;

class 容器配置 : public 数据资产 {
public:
  std::string 容器名称;
  int 容器等级 = 0;
  std::vector<const 物品配置*> 物品列表;

  字段表继承(数据资产, 容器名称, 容器等级, 物品列表)
};
