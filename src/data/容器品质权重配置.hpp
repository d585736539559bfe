/*
 * Stores one drop weight for each quality colour, zero until it is filled.
 */
#pragma once
#include "../platform/资源.hpp"

// 掉落品阶 1..5 的权重。
class 容器品质权重配置 : public 数据资产 {
public:
  int 绿色权重 = 0;
  int 蓝色权重 = 0;
  int 紫色权重 = 0;
  int 金色权重 = 0;
  int 红色权重 = 0;

  字段表继承(数据资产, 绿色权重, 蓝色权重, 紫色权重, 金色权重, 红色权重)

  int 获取权重(int 品阶) const;
};
