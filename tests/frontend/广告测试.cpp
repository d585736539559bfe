/*
 * Runs rewarded ads against two sources: a fake ad service whose answers the tests give by hand,
 * and the game's own short clips, which advance with engine time. With the fake, requests pile up
 * in a list and a test replies by calling the stored callbacks, early, late or twice. With the
 * clips, a helper shows one and moves time forward, so the moment at which it stops decides
 * whether a reward is due.
 */
#include "frontend/Example.hpp"
#include "frontend/广告服务.hpp"
#include "frontend/感谢面板逻辑.hpp"
#include "frontend/街坊广告.hpp"
#include "platform/图像.hpp"
#include "platform/指针.hpp"
#include "platform/控件.hpp"
#include "platform/文本标签.hpp"
#include "platform/画布.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/节点.hpp"
#include "player/玩家数据.hpp"
#include "ui/UI管理器.hpp"
#include "../临时目录.hpp"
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
    // The component must have started the service by now; calling 启动完 on the next line while it is
    // still empty would throw.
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
  // One request exists already and the first five rounds add a retry each, giving six; the sixth
  // failure adds none.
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
  // Index 6 is the seventh request, already given up as timed out, so its video is refused; the
  // same video is then accepted through the newest request.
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
  // One reference is the test's own; the other shows that the undisplayed video is still held
  // although a second request is out.
  EXPECT_EQ(视频.use_count(), 2);
}

TEST_F(广告测试, 谢礼按次数领_领过的不再给) {
  auto* 面板 = 节点::创建("感谢面板")->添加<感谢面板逻辑>([](感谢面板逻辑& 件) {
    for (int 次数 : {10, 5, 20}) 件.广告奖励组.push_back({次数, {.奖励类型 = 奖励类型::金币, .奖励值 = 次数 * 100}});
  });
  // The 5 tier is already claimed and 20 is not reached with 12 views, so the first call pays the
  // 10 tier, 10 * 100 = 1000, and the second finds nothing.
  玩家->最后领取的广告次数 = 5;
  玩家->观看广告次数 = 12;
  int 金币 = 玩家->金币;
  面板->领取奖励();
  面板->领取奖励();
  EXPECT_EQ(玩家->金币, 金币 + 1000);
  EXPECT_EQ(UI管理器::取出提示().back(), "当前没有可领取的奖励");
  // Between 95 and 123 lie 100, 110 and 120, yet two rounds count, because 100 itself gives none,
  // as the next line shows.
  EXPECT_EQ(面板->计算每十次轮数(95, 123), 2);
  EXPECT_EQ(面板->计算每十次轮数(95, 100), 0);
  EXPECT_EQ(感谢面板逻辑::拼接获得列表({"一", "二", "三", "四", "五", "六", "七", "八", "九"}), "一、二、三、四、五、六 等9项");
}

// ---- 自己放的短片 ----

namespace {
class 短片测试 : public testing::Test {
protected:
  void SetUp() override { 重开(); }
  void TearDown() override { 引擎::复位(); }

  // 目录 and 此刻 belong to the fixture and outlive the reset, so stored counts and the chosen day
  // carry over while the player is new.
  void 重开() {
    引擎::复位();
    日志::捕获();
    UI管理器::捕获提示();
    时钟::固定现在(此刻);
    玩家 = 节点::创建("玩家")->添加<玩家数据>();
    场景::设常驻(*玩家->本节点());
    管 = 节点::创建("广告")->添加<Example>();
    引擎::推进多帧(2);
    管->PreloadRewardAdIfNeeded(false);
  }
  // 放一条，看这么多秒。
  void 看(float 秒) {
    引擎::推进(1);
    ASSERT_TRUE(管->IsRewardAdReady);
    管->奖励编号数 = ExampleRewardAd::奖励编号_金币;
    ExampleRewardAd::ShowReward(管);
    引擎::推进(秒);
  }
  static 短片逻辑* 正放() { return 场景::找<短片逻辑>(); }

  临时目录 目录;
  时钟::日期时刻 此刻{2025, 5, 5, 8, 0, 0, 1};
  玩家数据* 玩家;
  Example* 管;
};
}  // namespace

TEST_F(短片测试, 看到最后发一次奖_先走与关窗口都没有) {
  看(短片逻辑::片长 - 1);
  场景::装入空场景("城镇");
  // Half a second is still left here, so no view counts; the next full second passes the end, and
  // a whole extra length must not pay again.
  引擎::推进(0.5f);
  EXPECT_EQ(玩家->观看广告次数, 0);
  auto 头一条 = 正放()->标题->文本();
  引擎::推进(1);
  引擎::推进(短片逻辑::片长);
  EXPECT_EQ(玩家->观看广告次数, 1);
  EXPECT_FALSE(正放());

  看(短片逻辑::片长 - 1);
  EXPECT_NE(正放()->标题->文本(), 头一条);
  正放()->先走();
  正放()->先走();
  EXPECT_EQ(UI管理器::取出提示().back(), "奖励无效，可能未完整观看广告");
  引擎::推进(短片逻辑::片长);

  看(短片逻辑::片长 - 1);
  引擎::运行启动(引擎::启动时机::退出之前);
  引擎::推进(短片逻辑::片长);
  EXPECT_FALSE(正放());
  EXPECT_EQ(玩家->观看广告次数, 1);
}

TEST_F(短片测试, 放着的时候点不到下面) {
  int 点了 = 0;
  auto* 布 = 节点::创建("画布");
  布->添加<画布>([](画布& 件) { 件.次序 = 32767; });
  auto* 钮 = 节点::创建("按钮", 布);
  钮->添加<图像>();
  钮->添加<按钮>()->点击.加听([&] { ++点了; });
  看(1);
  模拟指针::点(钮);
  EXPECT_EQ(点了, 0);
  引擎::推进(短片逻辑::片长);
  引擎::推进(1);
  模拟指针::点(钮);
  EXPECT_EQ(点了, 1);
}

TEST_F(短片测试, 还没说完的提示_放完再说) {
  引擎::复位();
  引擎::启动("开始");
  管 = Example::Instance();
  管->PreloadRewardAdIfNeeded(false);
  引擎::推进多帧(200);
  UI管理器::警示("买到了");
  管->奖励编号数 = ExampleRewardAd::奖励编号_幸运糕点;
  ExampleRewardAd::ShowReward(管);
  引擎::推进多帧(600);
  ASSERT_TRUE(正放());
  EXPECT_TRUE(UI管理器::Instance()->正在说("买到了"));
  正放()->先走();
  引擎::推进多帧(200);
  EXPECT_FALSE(UI管理器::Instance()->正在说("买到了")) << "接着往下说";
}

TEST_F(短片测试, 送钱的一天就这么多条_救人的随时有_记数坏了也不要紧) {
  auto 看得到 = [&](int 奖励编号) {
    引擎::推进(1);
    管->奖励编号数 = 奖励编号;
    ExampleRewardAd::ShowReward(管);
    return bool(正放());
  };
  for (int i = 0; i < 街坊广告::每天; ++i) 看(短片逻辑::片长 + 1);
  重开();  // 换一份存档、重新打开也一样
  EXPECT_FALSE(看得到(ExampleRewardAd::奖励编号_金币));
  EXPECT_EQ(UI管理器::取出提示().back(), "今天送礼的短片都放完了，明天再来");
  EXPECT_TRUE(看得到(ExampleRewardAd::奖励编号_团灭挽回));
  ++此刻.日;
  重开();
  EXPECT_TRUE(看得到(ExampleRewardAd::奖励编号_金币));
  // Written before the restart so that it reads them: an empty file, a cut-off one, and one dated
  // the day the clock now stands on with numbers no int can hold.
  for (const char* 坏 : {"", "{", R"({"短片日期": 250506, "短片条数": -1e300, "短片轮到": 1e300})"}) {
    文件::写(目录::数据() + "/偏好.json", 坏);
    重开();
    看(短片逻辑::片长 + 1);
    EXPECT_EQ(玩家->观看广告次数, 1) << 坏;
  }
}
