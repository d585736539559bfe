#include "魔导晶片配置.hpp"
#include "../platform/数值.hpp"

static size_t 档(int 品阶) { return size_t(数值::夹(品阶, 1, 魔导晶片配置::品阶档数) - 1); }

float 魔导晶片配置::取品阶数值(int 品阶) const { return 数值[档(品阶)]; }

const 精灵* 魔导晶片配置::取品阶图标(int 品阶) const {
  auto* 图标 = 品阶图标[档(品阶)];
  return 图标 ? 图标 : 物品图标;
}
