/*
 * Drives the title-screen login against a fake platform, and also tests the review reward and the
 * log cleaner. The fake records the calls it receives and the tests fire its answers by hand, so a
 * run goes from platform start through account login to the compliance result, with toasts, log
 * and recorded calls checked along the way.
 */
#include "../临时目录.hpp"
#include "frontend/GameSDKManager.hpp"
#include "frontend/tap登陆.hpp"
#include "frontend/本地日志清理.hpp"
#include "frontend/评价奖励.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/节点.hpp"
#include "player/玩家数据.hpp"
#include "ui/UI管理器.hpp"
#include "假平台.hpp"
#include <filesystem>
#include <gtest/gtest.h>

namespace {
using 文本组 = std::vector<std::string>;

class 登录测试 : public testing::Test {
protected:
  void SetUp() override {
    引擎::复位();
    日志::捕获();
    UI管理器::捕获提示();
    auto 新 = std::make_unique<假平台>();
    台 = 新.get();
    平台服务::改用(std::move(新));
  }
  void TearDown() override { 引擎::复位(); }
  tap登陆* 进标题() {
    auto* 件 = 节点::创建("登录")->添加<tap登陆>();
    引擎::推进多帧(2);
    return 件;
  }
  // Empties the record as it reads it, so the next expectation lists just the calls made since.
  文本组 取经过() { return std::exchange(台->经过, {}); }

  假平台* 台;
};
}  // namespace

TEST_F(登录测试, 已有账号就去认证_只有通过才放行) {
  auto* 登录 = 进标题();
  EXPECT_EQ(取经过(), 文本组{"启动"});
  台->启动成功();
  台->启动成功();  // 说两遍也只算一遍
  EXPECT_EQ(取经过(), 文本组{"认证甲"});
  for (int 代码 : {1000, 1001, 1100, 1200, 9002, 42}) {
    台->合规结果(代码, "");
    引擎::推进(0.2f);
    EXPECT_FALSE(GameSDKManager::Instance()->hasCheckedCompliance) << 代码;
  }
  登录->进入游戏();
  EXPECT_EQ(取经过(), 文本组{"认证甲"}) << "再按一次就重新认证";
  EXPECT_EQ(UI管理器::取出提示(), 文本组{"为了您的账号安全，请先完成实名认证"});
  日志::取出();
  // Code 500 passes; the logged error is the proof that the game went on to open the save panel,
  // as this test has no UI manager.
  台->合规结果(500, "");
  引擎::推进(0.2f);
  EXPECT_EQ(日志::取出(日志::级别::错误), 文本组{"进入游戏: UI管理器 不存在，无法打开存档面板"});
}

TEST_F(登录测试, 场景走了以后的答复不做什么) {
  auto* 登录 = 进标题();
  台->启动成功();
  登录->进入游戏();
  登录->本节点()->销毁();
  日志::取出();
  台->合规结果(500, "");
  引擎::推进(0.2f);
  EXPECT_TRUE(日志::取出(日志::级别::错误).empty());
}

TEST_F(登录测试, 没有账号就请玩家登录_取消与失败都能再来) {
  台->账号 = std::nullopt;
  台->登录取消 = true;
  auto* 登录 = 进标题();
  台->启动成功();
  EXPECT_EQ(UI管理器::取出提示(), 文本组{"登录已取消"});
  台->登录取消 = false;
  台->登录失败 = true;
  登录->OnTapLoginButtonClick();
  EXPECT_EQ(UI管理器::取出提示(), 文本组{"登录失败: 断网"});
  台->登录失败 = false;
  台->账号 = 平台账号{"乙"};
  登录->OnTapLoginButtonClick();
  EXPECT_EQ(取经过(), (文本组{"启动", "登录", "登录", "登录", "认证乙"}));
}

TEST_F(登录测试, 平台启动不了) {
  auto* 登录 = 进标题();
  台->启动失败(3, "没有网络");
  登录->进入游戏();
  EXPECT_EQ(UI管理器::取出提示(), (文本组{"SDK 初始化失败，请检查网络后重启游戏", "SDK 初始化失败，请稍后重试"}));
  EXPECT_EQ(取经过(), 文本组{"启动"});
}

TEST_F(登录测试, 评价页打开了才谢_只谢一次) {
  auto* 玩家 = 节点::创建("玩家")->添加<玩家数据>();
  int 碎片 = 玩家->贤者之石碎片;
  台->评价页打得开 = false;
  EXPECT_FALSE(评价奖励::去评价());
  EXPECT_EQ(玩家->贤者之石碎片, 碎片);
  台->评价页打得开 = true;
  EXPECT_TRUE(评价奖励::去评价());
  EXPECT_FALSE(评价奖励::去评价());
  EXPECT_EQ(玩家->贤者之石碎片, 碎片 + 评价奖励::碎片);
}

TEST(日志清理, 只留现在的日志与最近一份崩溃记录) {
  临时目录 处;
  std::string 甲 = 处.根 + "/数据/", 乙 = 处.根 + "/缓存/Crashes/";
  for (auto* 名 : {"player.LOG", "Player.log", "旧.log", "存档.json", "里面/深.log"}) 文件::写(甲 + 名, "");
  文件::写(乙 + "早/一.dmp", "");
  文件::写(乙 + "晚.log", "");
  // The folder is set back an hour because entries written moments apart could share a time and
  // leave the newest undecided.
  std::filesystem::last_write_time(乙 + "早", std::filesystem::file_time_type::clock::now() - std::chrono::hours(1));
  EXPECT_EQ(本地日志清理::清理日志(处.根 + "/数据"), 1);
  EXPECT_TRUE(文件::存在(甲 + "Player.log") && 文件::存在(甲 + "里面/深.log") && !文件::存在(甲 + "旧.log"));
  EXPECT_EQ(本地日志清理::清理崩溃转储(处.根 + "/缓存"), 1);
  EXPECT_EQ(文件::列出(乙).at(0).名, "晚.log");
  EXPECT_EQ(本地日志清理::清理崩溃转储(处.根 + "/缓存"), 0);
  EXPECT_EQ(本地日志清理::清理日志(""), 0);
}
