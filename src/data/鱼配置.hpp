/*
 * Ties a fish's name to its grade; both are listed in 字段表.
 */
#pragma once
#include "../platform/字段.hpp"

struct 鱼配置 {
  std::string 鱼名;
  int 品阶 = 0;  // 1..5

  字段表(鱼名, 品阶)
};
