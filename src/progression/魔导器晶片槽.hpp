/*
 * Ties one chip to a device type and slot index.
 */
#pragma once
#include "../data/魔导器配置.hpp"
#include <memory>

class 物品实例;

// 插在魔导器某个槽里的一枚晶片。
struct 魔导器晶片槽 {
  魔导器类型 魔导器 = 魔导器类型::烹饪;
  int 槽位 = 0;
  std::shared_ptr<物品实例> 晶片;
};
