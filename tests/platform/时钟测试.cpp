/*
 * Tests the clocks, the log and colour text. Time is pinned or moved by hand, so results do not
 * depend on when the test runs. 引擎::复位 lifts the pins; leaving it out would let a fixed time leak
 * into later tests.
 */
#include "platform/几何.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "临时目录.hpp"
#include <gtest/gtest.h>

TEST(时钟测试, 四个时钟各走各的) {
  引擎::复位();
  时钟::固定启动以来(10);
  引擎::推进(0, 0.5f);
  // The first argument moves game time, the second real time: 0 + 0.25 against 0.5 + 0.5, which
  // also takes the start clock from 10 to 11.
  引擎::推进(0.25f, 0.5f);
  EXPECT_EQ(时钟::帧号(), 2);
  EXPECT_FLOAT_EQ(时钟::帧间隔(), 0.25f);
  EXPECT_DOUBLE_EQ(时钟::游戏时间(), 0.25);
  EXPECT_DOUBLE_EQ(时钟::真实时间(), 1);
  EXPECT_DOUBLE_EQ(时钟::启动以来(), 11);

  时钟::固定现在({2024, 2, 29, 7, 5, 9, 0});
  // That day was a Thursday, the fourth day with Monday as 1.
  EXPECT_EQ(时钟::现在().星期, 4);
  EXPECT_EQ(时钟::现在文本("yyyyMMdd"), "20240229");
  EXPECT_EQ(时钟::现在文本("yyyy-MM-dd HH:mm:ss"), "2024-02-29 07:05:09");
  int64_t 当时 = 时钟::现在秒();
  时钟::固定现在({2024, 3, 1, 7, 5, 9, 0});
  // 2024 is a leap year, so 1 March follows 29 February directly.
  EXPECT_EQ(时钟::现在秒() - 当时, 24 * 3600);
  引擎::复位();
  EXPECT_EQ(时钟::帧号(), 0);
  EXPECT_LT(时钟::启动以来(), 5);
}

TEST(时钟测试, 存下的时刻写成本地时间) {
  时钟::固定现在({2025, 5, 5, 8, 3, 9});
  EXPECT_EQ(时钟::时刻文本(时钟::现在秒(), "yyyy-MM-dd HH:mm:ss"), "2025-05-05 08:03:09");
  引擎::复位();
}

TEST(时钟测试, 开着的时候换了时区_写的是新的) {
  // POSIX zones count westward: AAA-8 is eight hours ahead of UTC and BBB5 five behind, so second
  // 0 reads 08 and 19.
  for (auto [区, 时] : {std::pair("AAA-8", "08"), {"BBB5", "19"}}) {
    setenv("TZ", 区, 1);
    EXPECT_EQ(时钟::时刻文本(0, "HH"), 时);
  }
  unsetenv("TZ");
}

TEST(日志测试, 按级别取出) {
  日志::捕获();
  日志::信息("甲");
  日志::错误("乙");
  日志::信息("丙");
  EXPECT_EQ(日志::取出(日志::级别::信息), (std::vector<std::string>{"甲", "丙"}));
  // Taking one level removes just its entries, so the error is still there.
  auto 其余 = 日志::取出();
  ASSERT_EQ(其余.size(), 1u);
  EXPECT_EQ(其余[0].文, "乙");
  引擎::复位();
}

TEST(日志测试, 有了文件_终端上只见要紧的) {
  临时目录 处;
  日志::写入(处.根 + "/日志");
  testing::internal::CaptureStderr();
  日志::信息("甲");
  日志::警告("乙");
  日志::写入("");
  日志::信息("丙");
  // While the file is open, “甲” goes there alone and “乙” to both places; “丙” reaches the terminal
  // again.
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "警告 乙\n丙\n");
  EXPECT_EQ(文件::读(处.根 + "/日志"), "甲\n警告 乙\n");
}

TEST(色彩测试, 与文本互换) {
  色彩 色{0.5f, 0, 0};
  EXPECT_FALSE(色彩::解析("#12345", 色));
  EXPECT_FALSE(色彩::解析("#12345g", 色));
  EXPECT_EQ(色.r, 0.5f);  // 读不懂时不动
  EXPECT_TRUE(色彩::解析("#fF800040", 色));
  EXPECT_EQ(色.六位(), "FF8000");
  // The last two digits are opacity: hexadecimal 40 is 64 of 255.
  EXPECT_FLOAT_EQ(色.a, 64 / 255.0f);
  EXPECT_EQ((色彩{0.5f, 1.7f, -1}.六位()), "80FF00");  // 127.5 取偶；出界的收回
}
