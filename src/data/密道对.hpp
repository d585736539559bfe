/*
 * Keeps two grid cells together with a flag that starts out closed.
 */
#pragma once
#include "../platform/字段.hpp"

// 一层里相通的两格。
struct 密道对 {
  密道对() = default;
  密道对(格坐标 一端, 格坐标 另一端) : 甲(一端), 乙(另一端) {}

  格坐标 甲;
  格坐标 乙;
  bool 已开启 = false;

  字段表(甲, 乙, 已开启)
};
