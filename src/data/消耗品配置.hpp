/*
 * Adds an effect key and an amount to an item definition.
 */
#pragma once
#include "物品配置.hpp"

class 消耗品配置 : public 物品配置 {
public:
  // The leading :: is needed because the member 物品类型 hides the enum.
  消耗品配置() { 物品类型 = ::物品类型::消耗品; }

  std::string 效果;  // 人物数据::使用物品 认得的键
  float 数值 = 0;

  字段表继承(物品配置, 效果, 数值)
};
