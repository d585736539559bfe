/*
 * Checks that integers exclude their upper end, that an empty range gives its lower end without a
 * draw, and that preset values are used first.
 */
#include "platform/引擎.hpp"
#include "platform/随机.hpp"
#include <gtest/gtest.h>
#include <set>

TEST(随机, 范围的两端) {
  随机::播种(1);
  std::set<int> 见过;
  for (int i = 0; i < 200; ++i) 见过.insert(随机::整数(3, 6));
  EXPECT_EQ(见过, (std::set{3, 4, 5}));
  auto 此前 = 随机::已抽次数();
  EXPECT_EQ(随机::整数(7, 7), 7);
  EXPECT_EQ(随机::整数(7, 2), 7);
  EXPECT_EQ(随机::已抽次数(), 此前);
  for (int i = 0; i < 200; ++i) EXPECT_EQ(随机::小数(0.1f, 0.1f), 0.1f);
}

TEST(随机, 预定的先用完再随机) {
  随机::预定整数({2, 0});
  随机::预定零到一({1});
  EXPECT_EQ(随机::整数(0, 9), 2);
  EXPECT_EQ(随机::零到一(), 1);
  EXPECT_EQ(随机::剩余预定(), 1);
  EXPECT_EQ(随机::整数(0, 9), 0);
  // 9 lies outside 0 to 8, so the draw throws instead of bending the value.
  随机::预定整数({9});
  EXPECT_THROW(随机::整数(0, 9), std::logic_error);
  随机::预定小数({5});
  引擎::复位();
  EXPECT_EQ(随机::剩余预定(), 0);
}
