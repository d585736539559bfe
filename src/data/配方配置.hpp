/*
 * Ties a forged product to its materials and their amounts.
 */
#pragma once
#include "../platform/资源.hpp"

class 物品配置;

// 锻造配方。
class 配方配置 : public 数据资产 {
public:
  std::string 配方名称;
  std::vector<const 物品配置*> 所需材料;
  std::vector<int> 所需数量;  // 与 所需材料 逐项对应
  const 物品配置* 成品 = nullptr;

  字段表继承(数据资产, 配方名称, 所需材料, 所需数量, 成品)
};
