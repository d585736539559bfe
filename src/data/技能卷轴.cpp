/*
 * Works out which profession tier a skill crystal belongs to.
 */
#include "技能卷轴.hpp"
#include "职业配置.hpp"

int 技能卷轴::阶级档() const {
  // One completed change gives tier 2, and this outranks 所需职业.
  if (所需转职 > 0) return 所需转职 + 1;
  return 所需职业 ? int(所需职业->阶级) : 0;
}
