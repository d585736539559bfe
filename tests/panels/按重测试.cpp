/*
 * Presses something at random, presses again near the same spot, and demands that the second press
 * changes no money and no pieces and opens no window. Two snapshots around that second press are
 * compared; a callback supplied by the test moves to another panel or dungeon station every twelve
 * tries. The number of different names pressed is returned, so a test can tell that it reached
 * enough.
 */
#include "../临时目录.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "data/物品配置.hpp"
#include "dungeon/exploration/副本探险控制.hpp"
#include "dungeon/副本层数据.hpp"
#include "platform/控件.hpp"
#include "platform/日志.hpp"
#include "platform/画布.hpp"
#include "player/物品逻辑.hpp"
#include "player/玩家数据.hpp"
#include "ui/长按重复.hpp"
#include "乱点.hpp"
#include <gtest/gtest.h>
#include <set>

namespace {
// 钱、手里的每一件东西，和开着的每一扇窗。
struct 一刻 {
  std::vector<int> 钱;
  std::set<const 物品实例*> 各件;
  std::set<std::string> 各窗;

  一刻() {
    auto& 玩家 = *玩家数据::Instance();
    钱 = {玩家.金币, 玩家.贤者之石碎片, 玩家.余烬, 玩家.神辉, 玩家.公会积分, 玩家.仓库列表.数量()};
    for (auto& 表 : 玩家.全部物品表())
      for (auto& 件 : 表) 各件.insert(件.get());
    auto* 界面 = UI管理器::Instance();
    // A window counts when it is active and has no canvas group or one that blocks pointers, so
    // one that lets presses through is left out.
    for (节点* 层 : {界面->面板层.取(), 界面->本节点()})
      for (节点* 窗 : 层->子节点())
        if (窗->激活中() && (!窗->取<画布组>() || 窗->取<画布组>()->挡指针)) 各窗.insert(窗->名());
  }
};

// 随便按一样东西，不等看清就在原处又按一下：第二下不买、不卖、不打开什么。答按过多少种。
template <class 布置> size_t 乱按两下(int 共, 布置 换个地方) {
  std::set<std::string> 按过;
  for (int 次 = 0; 次 < 共 && !testing::Test::HasFailure(); ++次) {
    if (次 % 12 == 0) 换个地方(次 / 12);
    引擎::推进多帧(4, 0.15f);
    节点* 根 = 画布::场景首个()->本节点();
    向量2 点;
    bool 点物品 = 随机::整数(0, 4) == 0 && 看得见的<物品逻辑>(点, 根);
    auto* 钮 = 点物品 ? nullptr : 看得见的<按钮>(点, 根);
    if (!点物品 && (!钮 || 钮->本节点()->名() == "首页按钮" || 钮->本节点()->名() == "重看按钮")) continue;
    std::string 名 = 点物品 ? "物品" : 钮->本节点()->名();
    bool 喂手记 = 钮 && 钮->本节点()->取<长按重复>();  // 一本接一本，本来就是连着按的
    按过.insert(名);
    auto 手抖 = [&] { return 点 + 向量2{随机::小数(-8, 8), 随机::小数(-8, 8)}; };
    模拟指针::点(点);
    引擎::推进多帧(点物品 ? 随机::整数(31, 45) : 随机::整数(1, 14));  // 物品的说明过半秒才出来
    // Taken after the first press has had its frames, so what that press bought or opened is not
    // blamed on the second.
    一刻 前;
    模拟指针::点(手抖());
    一刻 后;
    SCOPED_TRACE(文本::格式("第 {0} 次，按重了「{1}」", 次, 名));
    EXPECT_EQ(后.钱, 前.钱);
    EXPECT_TRUE(喂手记 || 后.各件 == 前.各件);
    for (auto& 窗 : 后.各窗) EXPECT_TRUE(前.各窗.contains(窗)) << "打开了" << 窗;
  }
  return 按过.size();
}
int 次数(int 平常) {
  const char* 给的 = std::getenv("YUANTU_TRIALS");
  return 给的 ? std::atoi(给的) : 平常;
}
}  // namespace

TEST(按重测试, 城里的第二下不买_不卖_不开窗) {
  临时目录 处;
  引擎::复位();
  日志::捕获();
  随机::播种(5);
  引擎::启动("城镇");
  引擎::推进(0.1f);
  auto& 玩家 = *玩家数据::Instance();
  玩家.已看城镇引导 = true;
  auto 各物 = 物品数据管理器::获取全部物品();
  for (int 页 = 0; 页 < 3; ++页) 玩家.玩家新建仓库();
  size_t 到过 = 乱按两下(次数(600), [&](int 轮) {
    玩家.金币 = 玩家.贤者之石碎片 = 玩家.余烬 = 玩家.神辉 = 玩家.公会积分 = 50000;
    for (int 件 = 0; 件 < 6; ++件) {
      auto 新 = std::make_shared<物品实例>(随机::选一(各物));
      新->是否揭示 = true;
      件 % 2 ? 玩家.后台放入背包(新) : 玩家.后台放入仓库(新);
    }
    static constexpr std::array 各家{"商会面板", "公会面板", "酒馆面板", "锻造面板", "仓库面板", "临时仓库面板", "贤者之塔面板",
                                     "装备面板", "人物属性面板", "成就面板", "鱼图鉴面板", "设置面板", "副本面板"};
    // Turns 6, 13, 20 and so on take this panel instead of the list entry; 7 and 13 share no
    // factor, so an entry skipped once comes up in a later turn, as entry 6 does at turn 19.
    if (轮 % 7 == 6) return UI管理器::Instance()->打开魔导器面板();
    UI管理器::Instance()->打开面板(各家[size_t(轮) % 各家.size()]);
  });
  EXPECT_GT(到过, 50u);
  引擎::复位();
}

TEST(按重测试, 副本里的第二下不买_不卖_不开窗) {
  临时目录 处;
  引擎::复位();
  日志::捕获();
  随机::播种(5);
  引擎::启动("探险");
  引擎::推进(1 / 60.0f);
  场景::立即装入("副本");
  引擎::推进多帧(5);
  副本探险控制* 探险 = 副本探险控制::当前;
  探险->玩家->已看副本引导 = true;
  size_t 到过 = 乱按两下(次数(400), [&](int 轮) {
    using enum 节点类型;
    static constexpr std::array 各台{容器, 魔导分解熔炉, 魔导强化台, 魔导合成器, 献祭祭坛, 炼金坩埚, 装备赌博, 晶片赌博, 迷宫商人, 不稳定传送门, 废弃营地, 钓鱼点};
    探险->玩家->金币 = 50000;
    // Closed first, so the panel of the previous station does not stay over the new one.
    UI管理器::Instance()->关闭面板立即();
    探险->此处().转类型(各台[size_t(轮) % 各台.size()]);
    探险->收尾();
  });
  EXPECT_GT(到过, 20u);
  引擎::复位();
}
