/*
 * Pairs a counter's name with a 64-bit count that starts at zero.
 */
#pragma once
#include "../platform/字段.hpp"
#include <cstdint>
#include <string>

// 人物一生的一项计数："累计暴击"、"战斗胜利"……转职条件按名字读它。
struct 人物统计项 {
  std::string 名称;
  int64_t 次数 = 0;
  字段表(名称, 次数)
};
