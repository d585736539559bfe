/*
 * Pins down what the save files promise: altered data is refused, one earlier copy is kept, a
 * failed save leaves both files as they were, and a bad slot is turned away. Several tests save
 * more than once with a different 金币 each time, and that number tells which save a file holds.
 */
#include "dungeon/副本快照存档.hpp"
#include "platform/密码.hpp"
#include "存档场.hpp"
#include <csignal>
#include <sys/resource.h>

TEST(存档加密, 每次的字节不同_改动任何一个都认得出) {
  日志::捕获();
  std::string 文 = "{\"名称\": \"阿莱克\"}", 档 = 存档加密::加密(文);
  EXPECT_EQ(存档加密::解密(档), 文);
  EXPECT_NE(存档加密::加密(文), 档);
  EXPECT_EQ(存档加密::加密(""), "");
  for (size_t i = 0; i < 档.size(); ++i) {
    std::string 坏 = 档;
    坏[i] ^= 1;
    EXPECT_EQ(存档加密::解密(坏), "") << i;
    // Taking the warnings also empties them, so each round counts its own. Damage to the first
    // four bytes is refused without a warning, later damage with exactly one.
    EXPECT_EQ(日志::取出(日志::级别::警告).size(), i < 4 ? 0u : 1u) << i;
  }
  // 53 bytes are too few to be examined and are refused quietly; from 54 on the content is checked
  // and the failure is logged.
  EXPECT_EQ(存档加密::解密(档.substr(0, 53)), "");
  EXPECT_TRUE(日志::取出(日志::级别::警告).empty());
  EXPECT_EQ(存档加密::解密(档.substr(0, 54)), "");
  EXPECT_EQ(日志::取出(日志::级别::警告).size(), 1u);
}

TEST_F(存档场, 上一份是存之前的样子_不带中途的副本进度_只能回滚一次) {
  玩家->金币 = 111;
  玩家->临时存档副本编号 = 2;
  玩家->临时存档层数 = 3;
  玩家->副本快照 = std::make_shared<副本快照存档>();
  玩家->副本快照->副本编号 = 2;
  玩家->副本快照->层列表 = {std::make_shared<副本层快照存档>()};
  ASSERT_TRUE(存档管理器::保存游戏());
  EXPECT_TRUE(存档管理器::获取存档(1)->副本快照);
  玩家->金币 = 222;
  ASSERT_TRUE(存档管理器::保存游戏());

  auto 上一份 = 存档管理器::获取备份(1);
  EXPECT_EQ(上一份->金币, 111);
  EXPECT_FALSE(上一份->副本快照);
  // The progress was in slot 1 after the first save, and must be gone once that save has become
  // the backup.
  EXPECT_EQ(上一份->临时存档副本编号 + 上一份->临时存档层数, 0);
  EXPECT_TRUE(存档管理器::回滚到上一份(1));
  EXPECT_EQ(玩家->金币, 111);
  EXPECT_EQ(存着的金币(存档管理器::获取存档(1)), 111);
  EXPECT_FALSE(存档管理器::是否有回滚备份(1));
  // The first rollback used up the backup.
  EXPECT_FALSE(存档管理器::回滚到上一份(1));
}

TEST_F(存档场, 读不回来的文件不顶替上一份) {
  玩家->金币 = 1;
  存档管理器::保存游戏();
  玩家->金币 = 2;
  存档管理器::保存游戏();  // 上一份是 1
  文件::写(存档管理器::槽位路径(1), "坏了");
  EXPECT_FALSE(存档管理器::读取(1));
  玩家->金币 = 3;
  EXPECT_TRUE(存档管理器::保存游戏());
  // The backup is still 1: the broken file was overwritten without becoming the backup, and the 2
  // it had replaced is lost.
  EXPECT_EQ(存着的金币(存档管理器::获取备份(1)), 1);
  // 坏的上一份也不顶替存档
  文件::写(存档管理器::备份路径(1), "坏了");
  EXPECT_FALSE(存档管理器::回滚到上一份(1));
  EXPECT_EQ(存着的金币(存档管理器::获取存档(1)), 3);
  EXPECT_EQ(存档管理器::当前槽位, 1);
}

TEST_F(存档场, 存不成时什么也没变_关掉了提示也说明原因) {
  玩家->金币 = 1;
  存档管理器::保存游戏();
  玩家->金币 = 2;
  存档管理器::保存游戏();
  玩家->金币 = 3;
  玩家->消息提示关闭 = true;
  // Drops earlier prompts, so that only the failed save's prompt is compared below.
  UI管理器::取出提示();
  auto 没变 = [&] {
    EXPECT_FALSE(存档管理器::保存游戏());
    EXPECT_EQ(存着的金币(存档管理器::获取存档(1)), 2);
    EXPECT_EQ(存着的金币(存档管理器::获取备份(1)), 1);
  };
  // 借文件大小的上限装作磁盘已满。
  auto 原先信号 = std::signal(SIGXFSZ, SIG_IGN);
  rlimit 原先, 小;
  getrlimit(RLIMIT_FSIZE, &原先);
  // Lowers the soft limit only, so it can be raised again. With SIGXFSZ ignored, a write beyond
  // 1000 bytes returns an error instead of ending the process.
  小 = {1000, 原先.rlim_max};
  setrlimit(RLIMIT_FSIZE, &小);
  没变();
  setrlimit(RLIMIT_FSIZE, &原先);
  std::signal(SIGXFSZ, 原先信号);
  EXPECT_EQ(UI管理器::取出提示(), std::vector<std::string>{"保存失败：磁盘已满。原来的存档没有动"});

  for (auto 路径 : {存档管理器::槽位路径(1), 存档管理器::备份路径(1)}) {
    // A directory with something in it takes the .新 name next to the file, which blocks the save
    // there: first for the slot, then for the backup.
    文件::建目录(路径 + ".新/里面");
    没变();
    EXPECT_EQ(UI管理器::取出提示().size(), 1u);
    文件::删除(路径 + ".新");
  }
  EXPECT_TRUE(存档管理器::保存游戏());
}

TEST_F(存档场, 槽位不合法_没有当前槽位_自动保存关掉) {
  for (int 槽位 : {-1, 0, 4}) {
    EXPECT_FALSE(存档管理器::保存(槽位));
    EXPECT_FALSE(存档管理器::新建游戏(槽位));
    EXPECT_FALSE(存档管理器::读取(槽位));
    EXPECT_FALSE(存档管理器::是否有存档(槽位));
  }
  // Twelve refused calls but six errors, so half of the refusals are silent.
  EXPECT_EQ(日志::取出(日志::级别::错误).size(), 6u);
  玩家->自动保存关闭 = true;
  玩家->金币 = 7;
  EXPECT_TRUE(存档管理器::自动保存());
  // Switched off, auto-save still answers true but writes nothing: the file keeps the 100 of a new
  // game, not 7.
  EXPECT_EQ(存着的金币(存档管理器::获取存档(1)), 100);
  玩家->自动保存关闭 = false;
  UI管理器::取出提示();
  EXPECT_TRUE(存档管理器::自动保存(false));
  EXPECT_TRUE(UI管理器::取出提示().empty());
  EXPECT_EQ(存着的金币(存档管理器::获取存档(1)), 7);

  存档管理器::删除存档(2);
  EXPECT_EQ(存档管理器::当前槽位, 1);
  存档管理器::删除存档(1);
  EXPECT_EQ(存档管理器::当前槽位, -1);
  EXPECT_FALSE(存档管理器::是否有存档(1) || 存档管理器::是否有回滚备份(1));
  // Without a current slot the save must fail, not bring the deleted one back.
  EXPECT_FALSE(存档管理器::保存游戏());
  EXPECT_FALSE(存档管理器::是否有存档(1));
}

TEST_F(存档场, 读之前就拒绝的什么也没变) {
  玩家->金币 = 5;
  ASSERT_TRUE(存档管理器::保存(2));
  // Properly encrypted, but an array where a save is expected, so it passes decryption and has to
  // be refused by its content.
  文件::写(存档管理器::槽位路径(3), 存档加密::加密("[1, 2]"));
  EXPECT_FALSE(存档管理器::读取(3));
  EXPECT_EQ(存档管理器::当前槽位, 2);
  EXPECT_EQ(玩家->金币, 5);
}
