/*
 * Holds drop weights as rows of item type and weight, a new row starting at 10.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/资源.hpp"

struct 物品类型权重项 {
  物品类型 类型 = 物品类型::材料;
  int 权重 = 10;

  字段表(类型, 权重)
};

// 掉落各类物品的权重。
class 容器类型权重配置 : public 数据资产 {
public:
  std::vector<物品类型权重项> 类型权重表;

  字段表继承(数据资产, 类型权重表)

  int 获取权重(物品类型 类型) const;
};
