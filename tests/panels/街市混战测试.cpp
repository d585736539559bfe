/*
 * Plays random gestures on four shop panels and compares a ledger taken just before each gesture
 * with one taken just after. The seed is fixed, so a failing round can be repeated. Money refills
 * and panel openings happen before the first ledger and so never count as trade.
 */
#include "../临时目录.hpp"
#include "../试几次.hpp"
#include "data/物品实例.hpp"
#include "data/物品配置.hpp"
#include "frontend/广告奖励弹窗逻辑.hpp"
#include "panels/town/NPC介绍面板逻辑.hpp"
#include "platform/引擎.hpp"
#include "platform/指针.hpp"
#include "platform/画布.hpp"
#include "platform/随机.hpp"
#include "player/仓库容器.hpp"
#include "player/玩家数据.hpp"
#include "ui/UI管理器.hpp"
#include "ui/确认弹窗逻辑.hpp"
#include <gtest/gtest.h>
#include <set>

// 一刻的账：各种钱，与手里的每一件东西。
struct 一页账 {
  int 金币, 碎片, 积分, 余烬, 神辉;
  // Shared ownership keeps departed items alive while both ledgers exist, so a new item cannot
  // reuse an old address and pass for the old one.
  std::set<std::shared_ptr<物品实例>> 各件;
  int 件数 = 0;

  explicit 一页账(const 玩家数据& 玩家)
      : 金币(玩家.金币), 碎片(玩家.贤者之石碎片), 积分(玩家.公会积分), 余烬(玩家.余烬), 神辉(玩家.神辉) {
    for (auto& 表 : 玩家.行李表()) {
      各件.insert(表.全部().begin(), 表.全部().end());
      // The set drops duplicates but this sum does not: one item lying in two lists gives 2 here
      // against 1 in the set.
      件数 += 表.数量();
    }
  }
};

// 在四家店里乱点、乱划、按住不放：每一下都钱货两清。
TEST(街市混战, 钱货两清) {
  临时目录 处;
  引擎::复位();
  引擎::启动("街市");
  随机::播种(7);
  引擎::推进(0.1f);
  auto& 玩家 = *玩家数据::Instance();
  auto* 界面 = UI管理器::Instance();
  auto 骰 = [](int 几面) { return 随机::整数(0, 几面); };
  static constexpr std::array 各家{"商会面板", "贤者之塔面板", "公会面板", "酒馆面板"};
  int 买到 = 0;
  for (int 次 = 0, 共 = 试几次(1500); 次 < 共 && !testing::Test::HasFailure(); ++次) {
    bool 有小窗 = 确认弹窗逻辑::当前 || NPC介绍面板逻辑::当前 || 广告奖励弹窗逻辑::正在显示();  // 它们挡着别家的门
    if (!有小窗 && (!界面->已打开面板() || 骰(40) == 0)) 界面->打开面板(各家[size_t(骰(4))]);
    if (骰(100) == 0) 玩家.金币 = 骰(3000), 玩家.贤者之石碎片 = 骰(300), 玩家.公会积分 = 骰(300);
    if (骰(300) == 0) 玩家.仓库列表[0]->物品列表.清空();
    引擎::推进(0.2f);
    std::string 在;
    for (auto* 家 : 各家)
      if (界面->当前面板 == 界面->取场景面板(家)) 在 = 家;
    一页账 前(玩家);
    向量2 点{随机::小数(0, 屏幕::宽()), 随机::小数(0, 屏幕::高())};
    // The upper bound is exclusive, so one gesture in eight is a drag, one a long press and the
    // other six are taps.
    switch (骰(8)) {
      case 0: 模拟指针::拖(点, 点 + 向量2{0, 随机::小数(-600, 600)}); break;
      case 1: 模拟指针::长按(点, 0.6f); break;
      default: 模拟指针::点(点);
    }
    一页账 后(玩家);
    EXPECT_EQ(后.件数, int(后.各件.size())) << "一件东西在两处";
    EXPECT_TRUE(后.金币 >= 0 && 后.碎片 >= 0);

    int 新货价 = 0, 新货 = 0, 少了 = 0;
    for (auto& 件 : 后.各件)
      if (!前.各件.contains(件)) 新货价 += 件->数据->价值, ++新货;
    for (auto& 件 : 前.各件) 少了 += !后.各件.contains(件);
    买到 += 新货;
    bool 换到钱 = 后.余烬 > 前.余烬 || 后.神辉 > 前.神辉;
    SCOPED_TRACE("第 " + std::to_string(次) + " 下，在" + 在);
    // In 商会面板 two new items worth 30 and 50 must cost exactly 80. Elsewhere gold must stay put,
    // except in 酒馆面板, which is exempt.
    EXPECT_TRUE(在 == "酒馆面板" || 前.金币 - 后.金币 == (在 == "商会面板" ? 新货价 : 0));
    EXPECT_EQ(后.碎片 < 前.碎片, 在 == "贤者之塔面板" && (新货 > 0 || 换到钱));
    EXPECT_LE(后.碎片, 前.碎片);
    EXPECT_TRUE(在 != "公会面板" || 新货 == 0 || 后.积分 < 前.积分);
    EXPECT_TRUE(在 != "酒馆面板" || 新货 == 0);
    EXPECT_LE(少了, 在 == "公会面板" ? 3 : 1) << "交掉的委托、用掉的文书、送出的礼物之外不该少";
  }
  // Without this, a run in which nothing was bought would pass and prove little.
  EXPECT_GT(买到, 10);
  引擎::复位();
}
