/*
 * Checks the fishing game from its tables up to its window. The fish table and length tiers come
 * first, then the collection rewards and the red dot that announces them. After that 钓鱼局 is driven
 * directly with fixed time steps, and last through 钓鱼小游戏逻辑, which reports the result by callback.
 * A round waits in 等待开始 until the first press, so each test presses before it expects anything to
 * move.
 */
#include "../data/人物场.hpp"
#include "platform/图像.hpp"
#include "progression/钓鱼图鉴奖励.hpp"
#include "progression/钓鱼图鉴按钮红点.hpp"
#include "progression/钓鱼小游戏逻辑.hpp"
#include "progression/鱼尺寸表.hpp"
#include "progression/鱼表数据.hpp"
#include "ui/UI管理器.hpp"
#include <set>

using 势 = 钓鱼局::局势;

class 钓鱼测试 : public 人物场 {
protected:
  钓鱼小游戏配置 手感;
  钓鱼局 局;

  钓鱼测试() { UI管理器::捕获提示(); }

  // 鱼在绿条之上就按住。答用了多少秒。
  float 玩到底(int 每秒帧数) {
    float 秒 = 0;
    局.按下();
    // The 60 second limit ends the loop even if the round is never decided.
    for (; 局.现在() == 势::较量 && 秒 < 60; 秒 += 1.0f / float(每秒帧数)) {
      局.鱼位置 > 局.条位置 ? 局.按下() : 局.松手();
      局.推进(1.0f / float(每秒帧数));
    }
    return 秒;
  }
};

TEST_F(钓鱼测试, 每种鱼的长短与档次相符) {
  // The set starts with a name that is in no table, so 77 means 76 real fish, and the unknown name
  // goes through the length checks below as well.
  std::set<std::string_view> 各名{"没有这种鱼"};
  for (auto& 鱼 : 鱼表数据::全部条目()) 各名.insert(鱼.鱼名);
  EXPECT_EQ(各名.size(), 77u);
  EXPECT_EQ(鱼表数据::全部产地().size(), 12u);
  EXPECT_EQ(鱼表数据::取副本鱼表("浮空岛").size(), 7u);
  EXPECT_TRUE(鱼表数据::取副本鱼表("").empty());
  for (auto 名 : 各名)
    for (int 档 = 0; 档 < 3; ++档)
      for (int 次 = 0; 次 < 30; ++次) {
        int 长 = 鱼尺寸表::掷长度(名, 档);
        ASSERT_EQ(鱼尺寸表::体长档(名, 长), 档) << 名 << 长;
        ASSERT_LE(长, 鱼尺寸表::取范围(名).最大);
      }
  // Only the sum is compared: tiers 0, 1 and 2 add up to 3.
  EXPECT_EQ(鱼尺寸表::体长档("树隙鳜", 25) + 鱼尺寸表::体长档("树隙鳜", 26) + 鱼尺寸表::体长档("树隙鳜", 36), 3);
  EXPECT_EQ(鱼尺寸表::体长档("树隙鳜", 0), 0);
}

TEST_F(钓鱼测试, 图鉴的奖励各发一次) {
  auto 钓 = [&](int 种数) {
    // Counts from the start of the table each time, so a later call records the earlier fish again
    // and adds only the difference.
    for (int i = 0; i < 种数; ++i) 玩家->记录钓到鱼(std::string(鱼表数据::全部条目()[size_t(i)].鱼名));
  };
  玩家->记录钓到鱼("外来的鱼");
  钓(5);
  EXPECT_TRUE(钓鱼图鉴奖励::有可领奖励());
  EXPECT_EQ(钓鱼图鉴奖励::自动领取(), 10);
  EXPECT_EQ(UI管理器::取出提示()[0], "鱼图鉴收集达成：钓到 4 种鱼，奖励贤者之石碎片 ×10");
  EXPECT_FALSE(钓鱼图鉴奖励::有可领奖励());
  钓(6);
  EXPECT_EQ(钓鱼图鉴奖励::自动领取(), 10);
  EXPECT_EQ(UI管理器::取出提示()[0], "鱼图鉴收集达成：地下洞窟 全部鱼种钓齐，奖励贤者之石碎片 ×10");
  钓(76);
  // The full collection is worth 410 and two rewards of 10 are already paid, which leaves 390; the
  // next claim must find nothing.
  EXPECT_EQ(钓鱼图鉴奖励::自动领取(), 410 - 20);
  EXPECT_EQ(钓鱼图鉴奖励::自动领取(), 0);
  EXPECT_EQ(玩家->贤者之石碎片, 410);
}

TEST_F(钓鱼测试, 有奖励可领时亮红点) {
  auto* 点 = 节点::创建("红点");
  auto* 按钮 = 节点::创建("按钮");
  按钮->添加<钓鱼图鉴按钮红点>([&](auto& 件) { 件.红点图标 = 点; });
  EXPECT_FALSE(点->自身显示());
  for (auto& 鱼 : 鱼表数据::取副本鱼表("地下洞窟")) 玩家->记录钓到鱼(鱼.鱼名);
  // Hiding and showing the button makes it look again for rewards, while the claim below has to
  // put the dot out without that.
  按钮->隐藏();
  按钮->显示();
  EXPECT_TRUE(点->自身显示());
  钓鱼图鉴奖励::自动领取();
  EXPECT_FALSE(点->自身显示());
}

TEST_F(钓鱼测试, 快慢不同的机器玩到同一局) {
  struct 情景 {
    势 现在;
    float 鱼, 条, 进度;
  };
  std::vector<情景> 各局;
  for (int 每秒帧数 : {30, 60, 120}) {
    // Each frame rate gets the same seed, so the fish makes the same random choices.
    随机::播种(7);
    局.开始(手感, {.品阶 = 3, .带宝箱 = true});
    for (int 帧 = 0; 帧 < 每秒帧数 * 2; ++帧) {
      // The button changes every 0.2 seconds at any rate: at 30 frames it is held for frames 0 to
      // 5 and free for 6 to 11, at 60 it is held for 0 to 11.
      帧 * 5 / 每秒帧数 % 2 ? 局.松手() : 局.按下();
      局.推进(1.0f / float(每秒帧数));
    }
    各局.push_back({局.现在(), 局.鱼位置, 局.条位置, 局.进度});
  }
  for (auto& 这局 : 各局) {
    EXPECT_EQ(这局.现在, 势::较量);
    EXPECT_NEAR(这局.鱼, 各局[0].鱼, 0.1f);
    EXPECT_NEAR(这局.条, 各局[0].条, 0.1f);
    EXPECT_NEAR(这局.进度, 各局[0].进度, 0.001f);
  }
}

TEST_F(钓鱼测试, 跟得上就钓到_不管就逃走) {
  局.开始(手感, {.品阶 = 5, .轨道半高 = 5000});
  局.推进(9);
  EXPECT_EQ(局.现在(), 势::等待开始);
  局.按下();
  局.松手();
  // The fish sits at the far end of a very long track, where the released bar does not reach it,
  // so the round is lost after about 3.2 seconds.
  局.鱼位置 = 5000;
  float 秒 = 0;
  for (; 局.现在() == 势::较量; 秒 += 1.0f / 60) 局.推进(1.0f / 60);
  EXPECT_EQ(局.现在(), 势::逃走);
  EXPECT_NEAR(秒, 3.2f, 0.1f);

  局.开始(手感, {.带宝箱 = true, .绿条加成 = 2, .鱼速减免 = 0.8f});
  EXPECT_LT(玩到底(60), 5);
  EXPECT_EQ(局.现在(), 势::钓到);
  EXPECT_TRUE(局.宝箱到手()) << "绿条盖满水道，宝箱一直在里面";
}

TEST_F(钓鱼测试, 小窗答一次_中途被关就不答) {
  auto* 窗 = 节点::创建("窗")->添加<钓鱼小游戏逻辑>();
  std::vector<std::pair<bool, bool>> 答;
  auto 开始 = [&](float 加成) {
    窗->本节点()->显示();
    窗->开始(nullptr, nullptr, nullptr, 1, 1, 1, true, 0, 加成, 0, 加成, [&](bool 鱼, bool 箱) { 答.push_back({鱼, 箱}); });
  };
  指针事件 事;
  开始(2);  // 绿条盖满水道
  引擎::推进多帧(300);
  EXPECT_TRUE(窗->进行中()) << "第一下之前什么也不发生";
  窗->指针按下(事);
  引擎::推进多帧(120);
  EXPECT_EQ(答, (std::vector<std::pair<bool, bool>>{{true, false}})) << "没有放宝箱的地方就没有宝箱";
  EXPECT_FALSE(窗->本节点()->自身显示());

  开始(0);
  窗->本节点()->隐藏();
  窗->放弃();
  开始(0);
  窗->放弃();
  窗->放弃();
  // One answer from the win, none from the round whose window was hidden first, and one from the
  // two 放弃 calls in the last round.
  EXPECT_EQ(答.size(), 2u);
  EXPECT_FALSE(答[1].first);
}
