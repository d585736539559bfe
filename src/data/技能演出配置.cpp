/*
 * Computes when each hit of a cast lands.
 */
#include "技能演出配置.hpp"
#include <algorithm>

static constexpr float 段间隔 = 0.35f;  // 没有写明时，各段相隔的秒

float 技能演出配置::基础命中时刻(int 段索引) const {
  if (段索引 < 0) return 0;
  int 写明 = int(命中延迟秒.size());
  if (写明 == 0) return float(段索引 + 1) * 段间隔;
  if (段索引 < 写明) return std::max(命中延迟秒[size_t(段索引)], 0.0f);
  // Later hits continue from the last listed delay: with 0.2 and 0.5 listed, index 3 lands at 0.5
  // + 2 * 0.35 = 1.2.
  return std::max(命中延迟秒.back(), 0.0f) + float(段索引 - 写明 + 1) * 段间隔;
}

float 技能演出配置::命中时刻(int 段索引) const {
  return 基础命中时刻(段索引) + (是飞行() ? std::max(飞行时长, 0.0f) : 0);
}
