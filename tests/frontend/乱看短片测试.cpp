/*
 * Presses two simulated fingers around town and keeps its own ledger, 该有, of what the player
 * should hold, compared with the real figures after each step. Rewards arrive through 发奖完成 into 发了
 * and are booked once the frames have run. 存着 is the ledger as last saved, and the one that counts
 * again after a restart.
 */
#include "../试几次.hpp"
#include "data/天赋工具.hpp"
#include "frontend/Example.hpp"
#include "frontend/广告奖励弹窗逻辑.hpp"
#include "frontend/街坊广告.hpp"
#include "platform/指针.hpp"
#include "platform/文本标签.hpp"
#include "platform/控件.hpp"
#include "platform/随机.hpp"
#include "存档场.hpp"
#include <array>
#include <optional>
#include <set>

// 两指在城里乱按，又断电、满盘、过了一天、忽然换场景：看完一条恰好得一份，别的时候什么也不变；放着的时候只按得到「先走」。
TEST_F(存档场, 乱看短片) {
  static const std::set<std::string> 去看的路{"金币加号", "碎片加号", "公会", "积分加号按钮", "酒馆", "领取", "确定", "取消", "关闭按钮", "先走"};
  主角();
  玩家->已看城镇引导 = true;
  ASSERT_TRUE(存档管理器::保存(1));

  时钟::日期时刻 此刻{2025, 5, 1, 8, 0, 0, 1};
  std::vector<int> 发了;
  // The log, the prompts, the fixed clock and the subscription are all set up anew, since each
  // start begins with 复位.
  auto 开机 = [&] {
    引擎::复位();
    日志::捕获();
    UI管理器::捕获提示();
    时钟::固定现在(此刻);
    引擎::启动("开始");
    EXPECT_TRUE(存档管理器::读取(1));
    广告奖励弹窗逻辑::发奖完成.订阅([&](int 编号) { 发了.push_back(编号); });
    场景::立即装入("城镇");
  };
  auto 点数 = [] {
    auto& 他 = *玩家数据::Instance();
    // The order is relied on below: 0 gold, 1 fragments, 2 guild points, 3 clips watched.
    return std::array{他.金币, 他.贤者之石碎片, 他.公会积分, 他.观看广告次数};
  };
  开机();
  随机::播种(8);
  auto 该有 = 点数(), 存着 = 该有;
  std::optional<磁盘已满> 满;
  int 看完 = 0, 今天 = 0;
  double 起 = 0;
  for (int 步 = 0, 共 = 试几次(600); 步 < 共 && !HasFailure(); ++步) {
    SCOPED_TRACE(步);
    // Each disturbance comes up about once in 80 steps; the other draws change nothing.
    switch (随机::整数(0, 80)) {
      case 0:
        满.reset();
        开机();
        随机::播种(uint64_t(步));
        该有 = 存着;
        break;
      case 1: 满.has_value() ? 满.reset() : void(满.emplace()); break;
      case 2:
        if (今天 < 街坊广告::每天) break;
        // Every month has 28 days here. The month goes first because it needs the old day: day 28
        // gives month + 1 and day 1, day 5 gives month + 0 and day 6.
        此刻.月 += 此刻.日 / 28, 此刻.日 = 此刻.日 % 28 + 1, 今天 = 0;
        时钟::固定现在(此刻);
        break;
      case 3: 场景::装入("城镇"); break;
    }
    bool 放着 = 场景::找<短片逻辑>();
    // Stops moving once a clip is showing, so the time since 起 can be held against 片长 when the
    // reward comes.
    if (!放着) 起 = 时钟::真实时间();
    auto 各钮 = 场景::找全部<按钮>(false);
    向量2 处;
    std::erase_if(各钮, [&](auto* 钮) {
      auto* 字 = 钮->本节点()->template 向下取<文本标签>();
      bool 要按 = 放着 || 去看的路.contains(钮->本节点()->名()) || (字 && 字->纯文本() == "观看广告");
      return !要按 || !模拟指针::点得中(*钮->本节点(), 处);
    });
    for (auto* 钮 : 各钮) EXPECT_TRUE(!放着 || 钮->本节点()->名() == "先走") << 钮->本节点()->名();
    for (int 指 : {0, 1}) {
      // While a clip is showing, each finger goes for 先走 only once in 60, so that some clips run
      // to their end.
      bool 按 = !各钮.empty() && (!放着 || 随机::整数(0, 60) == 0);
      if (按) 模拟指针::点得中(*随机::选一(各钮)->本节点(), 处);
      模拟指针::按下(按 ? 处 : 向量2{随机::小数(0, 1080), 随机::小数(0, 1900)}, 指);
    }
    引擎::推进(0.01f);
    for (int 指 : {0, 1}) 模拟指针::抬起(指);
    引擎::推进多帧(随机::整数(1, 40), 0.1f);

    for (int 编号 : std::exchange(发了, {})) {
      int 数量 = ExampleRewardAd::奖励数量(编号, ++该有[3]);
      // Number 4 pays into index 2 after the talent's bonus; other numbers are their own index.
      // The watch count has gone up already, even if 数量 is 0, but only a paid clip counts towards
      // 今天.
      if (数量 > 0) 该有[编号 == 4 ? 2 : size_t(编号)] += 编号 == 4 ? 天赋工具::公会积分收益(数量) : 数量, ++今天;
      // With the disk full the reward is held in memory only, so a restart must lose it.
      if (!满) 存着 = 该有;
      EXPECT_GE(时钟::真实时间() - 起, 短片逻辑::片长);
      ++看完;
    }
    EXPECT_EQ(点数(), 该有);
    EXPECT_LE(今天, 街坊广告::每天);
  }
  EXPECT_GT(看完, 0);
}
