/*
 * Declares length ranges and the conversions between length and size class.
 */
#pragma once
#include <string_view>

// 每种鱼能长多长，以及多长算大。尺寸档：0 小、1 中、2 大，各占体长范围的三分之一。
class 鱼尺寸表 {
public:
  struct 范围 {
    int 最小, 最大;  // 厘米
  };
  // Used for unknown names.
  static constexpr 范围 兜底范围{10, 60};

  static 范围 取范围(std::string_view 鱼名);
  static int 掷长度(std::string_view 鱼名, int 尺寸档);
  static int 体长档(std::string_view 鱼名, int 厘米);
};
