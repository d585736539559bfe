#pragma once
#include "../data/魔导器配置.hpp"
#include "../data/魔导晶片配置.hpp"

// 队伍的六件魔导器：等阶、晶片与它们带来的加成。
class 魔导器管理器 {
public:
  static const 魔导器等阶数据* 获取等阶数据(魔导器类型 类型);  // 没有配置时为空
  static float 晶片加成(魔导器类型 类型, 晶片效果类型 效果);    // 该魔导器各晶片之和
};
