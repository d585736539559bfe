/*
 * Exercises files, the claim on the data directory, and saved preferences, mostly inside a
 * temporary directory. 磁盘已满 makes writes fail while it is in scope. Much of it checks what is left
 * after a failure: old contents intact, no stray files, and a reason to show the player.
 */
#include "platform/偏好.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "临时目录.hpp"
#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/file.h>
#include <unistd.h>
#include <sys/stat.h>

TEST(文件, 写入中途失败时旧文件原样) {
  临时目录 处;
  std::string 路径 = 处.根 + "/存档/存档1.json";
  文件::写(路径, "旧的");
  {
    磁盘已满 满;
    EXPECT_THROW(文件::写(路径, std::string(5000, 'x')), 文件错误);
  }
  EXPECT_EQ(文件::读(路径), "旧的");
  // One entry means the failed write left no half-written companion beside the old file.
  EXPECT_EQ(文件::列出(处.根 + "/存档").size(), 1u);
}

TEST(文件, 复制覆盖_列出_删除) {
  临时目录 处;
  std::string 根 = 处.根 + "/";
  // Seven bytes: three for each character and one zero. Without the length the string would end at
  // the zero.
  文件::写(根 + "甲.log", std::string("字\0节", 7));
  文件::写(根 + "乙.log", "旧");
  文件::写(根 + "夹/深/丙.log", "");
  文件::复制(根 + "甲.log", 根 + "乙.log");
  EXPECT_EQ(文件::读(根 + "乙.log"), std::string("字\0节", 7));
  // The first entry is the access time, the second the modification time: 1600000000 seconds and 5
  // nanoseconds, read back below as one count of nanoseconds.
  timespec 时刻[2] = {{1, 0}, {1600000000, 5}};
  utimensat(AT_FDCWD, (根 + "甲.log").c_str(), 时刻, 0);

  auto 各条 = 文件::列出(处.根, "*.log");
  // 丙.log lies deeper and is not counted: listing does not descend into folders.
  ASSERT_EQ(各条.size(), 2u);
  EXPECT_EQ(各条[0].名, "乙.log");
  EXPECT_EQ(各条[1].写入时刻, 1600000000'000000005);
  EXPECT_TRUE(文件::列出(处.根, "夹").at(0).是目录);
  EXPECT_TRUE(文件::列出(根 + "没有").empty());

  文件::删除(根 + "夹");
  文件::删除(根 + "没有");
  EXPECT_FALSE(文件::存在(根 + "夹/深/丙.log"));
  EXPECT_THROW(文件::读(根 + "没有"), 文件错误);
  EXPECT_THROW(文件::复制(根 + "没有", 根 + "甲.log"), 文件错误);
}

TEST(文件, 读不了的缘故都是中文) {
  临时目录 处;
  // The unary plus turns the lambdas into plain function pointers, so that the list has a single
  // element type.
  for (auto 读 : {+[] { 文件::读("/tmp"); }, +[] { 文件::读("/proc/self/mem"); }, +[] { 文件::读("/dev/zero", 9); }, +[] { 文件::读("/" + std::string(300, 'x')); }}) {
    try {
      读();
      ADD_FAILURE() << "读出来了";
    } catch (const 文件错误& 错) {
      // The cast is needed because isalpha is undefined for negative values, which bytes of
      // Chinese text can be.
      EXPECT_TRUE(std::ranges::none_of(错.原因, [](char 字) { return std::isalpha(uint8_t(字)); })) << 错.原因;
    }
  }
}

// 别的进程占着时不碰它的文件；没有好好结束的那一次，日志留得下来。
TEST(目录, 占住) {
  临时目录 处;
  文件::写(目录::数据() + "/Player.log", "走到一半");
  EXPECT_TRUE(目录::占住());
  目录::好好结束();
  EXPECT_TRUE(目录::占住());
  EXPECT_TRUE(文件::列出(目录::缓存() + "/Crashes").empty());
  EXPECT_TRUE(目录::占住());  // 上一次没有 好好结束
  auto 各份 = 文件::列出(目录::缓存() + "/Crashes");
  ASSERT_EQ(各份.size(), 1u);
  EXPECT_EQ(文件::读(各份[0].路径), "走到一半");

  std::string 缓存 = 目录::缓存(), 别处 = 目录::数据() + "别处";
  // /dev/null is no directory, so nothing can be created beneath it.
  目录::改用(目录::数据(), "/dev/null/缓存");
  EXPECT_TRUE(目录::占住());
  EXPECT_EQ(目录::写不了(), "") << "留不下日志，存档照样写得进";
  目录::改用(别处, 缓存);
  文件::写(别处 + "/运行中", "1");
  int 号 = ::open((别处 + "/运行中").c_str(), O_RDWR);
  // A flock belongs to the opened file, not the process, so this second opening can play the other
  // process.
  ASSERT_EQ(::flock(号, LOCK_EX), 0);
  EXPECT_FALSE(目录::占住());
  EXPECT_EQ(文件::列出(别处).size(), 1u) << "那里的文件一概别动";
  目录::好好结束();
  // Having failed to claim the directory, this process must not touch the owner's marker when it
  // ends.
  EXPECT_EQ(文件::读(别处 + "/运行中"), "1");
  ::close(号);

  {
    磁盘已满 满;
    EXPECT_TRUE(目录::占住());
    EXPECT_NE(目录::写不了().find("磁盘已满"), std::string::npos);
  }
  号 = ::open((别处 + "/运行中").c_str(), O_RDWR);
  // A result other than 0 means the lock is held, even though the marker could not be written.
  EXPECT_NE(::flock(号, LOCK_EX | LOCK_NB), 0) << "磁盘满了，也只能玩一局";
  ::close(号);

  目录::改用("/dev/null/渊途", 目录::缓存());
  EXPECT_TRUE(目录::占住());
  EXPECT_NE(目录::写不了().find("/dev/null/渊途"), std::string::npos);
  文件::删除(别处);
}

TEST(偏好, 存盘后重新读到_坏文件当作没有) {
  临时目录 处;
  EXPECT_EQ(偏好::读("音乐音量", 0.5f), 0.5f);
  偏好::写("音乐音量", 0.3f);
  // A directory sits where the save puts its new file, so the first save fails. The second must
  // still write the change, not take it for saved.
  文件::建目录(目录::数据() + "/偏好.json.新");  // 头一次写不进去
  偏好::存盘();
  文件::删除(目录::数据() + "/偏好.json.新");
  偏好::存盘();
  引擎::复位();
  EXPECT_TRUE(偏好::有("音乐音量"));
  EXPECT_EQ(偏好::读("音乐音量", 0.5f), 0.3f);

  文件::写(目录::数据() + "/偏好.json", "{坏");
  引擎::复位();
  日志::捕获();
  EXPECT_FALSE(偏好::有("音乐音量"));
  EXPECT_EQ(日志::取出(日志::级别::警告).size(), 1u);
}
