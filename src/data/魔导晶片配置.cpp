/*
 * Reads a chip's uses from data and looks up values by rank.
 */
#include "魔导晶片配置.hpp"
#include "../platform/数值.hpp"

bool 字段::读(const 数据值& 值, 晶片适用& 出, 来处& 处) {
  数据值 暂存;
  int64_t 合 = 0;
  for (auto& 一个 : 作数组(值, 暂存, 处).元素()) {
    int64_t 数 = 0;
    if (!读枚举(一个, 枚举项(出), 数, 处)) return false;
    // Listed names are merged as bits; an empty list gives 0.
    合 |= 数;
  }
  出 = 晶片适用(合);
  return true;
}

float 魔导晶片配置::取品阶数值(int 品阶) const { return 数值::取表(数值, 品阶 - 1); }

const 精灵* 魔导晶片配置::取品阶图标(int 品阶) const {
  auto* 图标 = 数值::取表(品阶图标, 品阶 - 1);
  // A rank without its own picture shows the item's.
  return 图标 ? 图标 : 物品图标;
}
