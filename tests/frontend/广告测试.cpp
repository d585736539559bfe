#include "frontend/Example.hpp"
#include "frontend/广告奖励弹窗逻辑.hpp"
#include "frontend/广告服务.hpp"
#include "frontend/感谢面板逻辑.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/节点.hpp"
#include "player/玩家数据.hpp"
#include "ui/UI管理器.hpp"
#include <gtest/gtest.h>

namespace {
struct 假视频 : 激励视频 {
  bool 好 = true;
  听者 各事;
  int 放了 = 0;
  bool 就绪() const override { return 好; }
  void 放映(听者 听) override {
    ++放了;
    各事 = std::move(听);
  }
};
struct 假广告 : 广告服务 {
  std::function<void(bool, std::string)> 启动完;
  struct 请求 {
    std::function<void(std::shared_ptr<激励视频>)> 载入;
    std::function<void(int, std::string)> 失败;
  };
  std::vector<请求> 各请求;
  void 启动(启动选项, std::function<void(bool, std::string)> 完) override { 启动完 = 完; }
  void 请求视频(视频位, std::function<void(std::shared_ptr<激励视频>)> 载入, std::function<void(int, std::string)> 失败) override {
    各请求.push_back({载入, 失败});
  }
};

class 广告测试 : public testing::Test {
protected:
  void SetUp() override {
    引擎::复位();
    日志::捕获();
    UI管理器::捕获提示();
    玩家 = 节点::创建("玩家")->添加<玩家数据>();
    auto 新 = std::make_unique<假广告>();
    商 = 新.get();
    广告服务::改用(std::move(新));
    管 = 节点::创建("广告")->添加<Example>();
    引擎::推进多帧(2);
    商->启动完(true, "");
    管->PreloadRewardAdIfNeeded(false);
  }
  void TearDown() override { 引擎::复位(); }

  玩家数据* 玩家;
  假广告* 商;
  Example* 管;
};
}  // namespace

TEST_F(广告测试, 取不到时再试几次_歇一歇_迟来的不算) {
  ASSERT_EQ(商->各请求.size(), 1u);
  for (int i = 0; i < 6; ++i) {
    商->各请求.back().失败(1, "没有");
    商->各请求.back().失败(1, "没有");  // 说两遍
    引擎::推进(2.1f);
  }
  EXPECT_EQ(商->各请求.size(), 6u);
  管->PreloadRewardAdIfNeeded(false);
  EXPECT_EQ(商->各请求.size(), 6u) << "刚刚试够了次数";
  引擎::推进(10);
  管->PreloadRewardAdIfNeeded(false);
  EXPECT_EQ(商->各请求.size(), 7u);
  引擎::推进(20.1f);  // 一直没有答复，算作失败
  管->LoadRewardAd();
  auto 迟来的 = std::make_shared<假视频>();
  商->各请求[6].载入(迟来的);
  EXPECT_FALSE(管->IsRewardAdReady);
  EXPECT_EQ(迟来的.use_count(), 1) << "已经还给广告商";
  商->各请求.back().载入(迟来的);
  EXPECT_TRUE(管->IsRewardAdReady);
}

TEST_F(广告测试, 每条视频只按放它时的编号发一次奖) {
  auto 视频 = std::make_shared<假视频>();
  商->各请求.back().载入(视频);
  int 金币 = 玩家->金币, 碎片 = 玩家->贤者之石碎片;
  管->奖励编号数 = ExampleRewardAd::奖励编号_金币;
  ExampleRewardAd::ShowReward(管);
  EXPECT_FALSE(管->IsRewardAdReady) << "连点两下也只放一次";
  管->PreloadRewardAdIfNeeded(false);  // 第二下
  EXPECT_EQ(商->各请求.size(), 1u) << "正要放的还没有展示，不另取一条";
  视频->各事.展示();
  管->奖励编号数 = ExampleRewardAd::奖励编号_贤者之石碎片;
  场景::装入空场景("城镇");  // 奖励在别的场景里才到
  视频->各事.得奖(false, "", "");
  EXPECT_EQ(玩家->金币, 金币);
  视频->各事.得奖(true, "", "");
  视频->各事.得奖(true, "", "");
  EXPECT_EQ(玩家->金币, 金币 + 1100);
  EXPECT_EQ(玩家->贤者之石碎片, 碎片);
  EXPECT_EQ(玩家->观看广告次数, 1);
  视频->各事.关闭();
  引擎::推进(0.6f);
  EXPECT_EQ(商->各请求.size(), 2u) << "关掉之后才备下一条";
}

TEST_F(广告测试, 一直没有展示的_过一阵另取一条_那条仍不放手) {
  auto 视频 = std::make_shared<假视频>();
  商->各请求.back().载入(视频);
  ExampleRewardAd::ShowReward(管);
  引擎::推进(20.1f);
  引擎::推进(2.1f);
  EXPECT_EQ(商->各请求.size(), 2u);
  EXPECT_EQ(视频.use_count(), 2);
}

TEST_F(广告测试, 没有广告服务时管理者自己离开_只有免广卡还拿得到) {
  管->本节点()->销毁();
  广告服务::改用(nullptr);
  句柄<节点> 物 = 节点::创建("广告");
  物->添加<Example>();
  EXPECT_FALSE(物);
  EXPECT_FALSE(广告奖励弹窗逻辑::可提供(ExampleRewardAd::奖励编号_金币));
  玩家->免广卡 = true;
  EXPECT_TRUE(广告奖励弹窗逻辑::可提供(ExampleRewardAd::奖励编号_金币));
  EXPECT_FALSE(广告奖励弹窗逻辑::可提供(ExampleRewardAd::奖励编号_团灭挽回));
}

TEST_F(广告测试, 谢礼按次数领_领过的不再给) {
  auto* 面板 = 节点::创建("感谢面板")->添加<感谢面板逻辑>([](感谢面板逻辑& 件) {
    for (int 次数 : {10, 5, 20}) 件.广告奖励组.push_back({次数, {.奖励类型 = 奖励类型::金币, .奖励值 = 次数 * 100}});
  });
  玩家->最后领取的广告次数 = 5;
  玩家->观看广告次数 = 12;
  int 金币 = 玩家->金币;
  面板->领取奖励();
  面板->领取奖励();
  EXPECT_EQ(玩家->金币, 金币 + 1000);
  EXPECT_EQ(UI管理器::取出提示().back(), "当前没有可领取的奖励");
  EXPECT_EQ(面板->计算每十次轮数(95, 123), 2);
  EXPECT_EQ(面板->计算每十次轮数(95, 100), 0);
  EXPECT_EQ(感谢面板逻辑::拼接获得列表({"一", "二", "三", "四", "五", "六", "七", "八", "九"}), "一、二、三、四、五、六 等9项");
}
