/*
 * Finds a tier's data, clamping the tier: 0 reads tier 1, 9 reads tier 6.
 */
#include "魔导器配置.hpp"
#include "../platform/数值.hpp"

const 魔导器等阶数据* 魔导器配置::取等阶数据(int 等阶) const { return &等阶数据[size_t(数值::夹(等阶, 1, 最高等阶) - 1)]; }
