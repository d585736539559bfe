/*
 * Lists candidate goods; 商品候选池 drops null and repeated entries when reading.
 */
#pragma once
#include "../data/物品配置.hpp"

// 公会商店可能出售的东西。
class 公会商品池配置 : public 数据资产 {
public:
  std::vector<const 物品配置*> 商品列表;
  字段表继承(数据资产, 商品列表)
};
