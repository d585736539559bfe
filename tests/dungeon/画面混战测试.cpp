/*
 * Plays the dungeon on the real screen through simulated pointer events. Each step tries to drag
 * an item, sometimes taps a random point, then taps a button that can be hit. 带上宝贝 plants known
 * items at the start, 查宝贝 watches that they vanish only after a button that spends them, and 查探险
 * checks the rest. Each round must end with an empty error log, and some round must have reached a
 * fight.
 */
#include "../临时目录.hpp"
#include "查探险.hpp"
#include "platform/引擎.hpp"
#include "platform/随机.hpp"
#include "platform/指针.hpp"
#include "platform/控件.hpp"
#include "platform/日志.hpp"
#include "platform/场景查找.hpp"
#include "platform/画布.hpp"
#include "data/物品数据管理器.hpp"
#include "data/物品配置.hpp"
#include "player/容器类.hpp"
#include "player/交互控制管理器.hpp"
#include "player/物品逻辑.hpp"

// 面板开着时，随便把一件东西拖到随便一处，只是不丢掉。
static void 乱拖() {
  auto 各件 = 画布::场景首个()->本节点()->向下全部<物品逻辑>();
  向量2 从, 到{随机::小数(0, 540), 随机::小数(0, 1125)};
  // 点得中 hands back the point to touch through its second argument, so 从 is only usable once it has
  // succeeded.
  if (各件.empty() || !模拟指针::点得中(*随机::选一(各件)->本节点(), 从)) return;
  // Half the time the drag aims at an item's place; otherwise the random point chosen above
  // stands.
  if (随机::整数(0, 2)) 模拟指针::点得中(*随机::选一(各件)->本节点(), 到);
  auto* 丢弃 = 交互控制管理器::Instance()->丢弃按钮.取();
  if (!丢弃 || !丢弃->含屏幕点(到)) 模拟指针::拖(从, 到);
}
// 随身带上几件认得出的东西。
static std::set<std::shared_ptr<物品实例>> 带上宝贝(玩家数据& 玩家) {
  std::set<std::shared_ptr<物品实例>> 出;
  for (auto* 物 : 物品数据管理器::获取物品列表(物品类型::杂物)) {
    auto 新 = std::make_shared<物品实例>(物);
    新->是否揭示 = true;
    // The order of the conditions matters: an item enters the backpack only if it is still wanted,
    // and is tracked only if it got in.
    if (出.size() < 12 && 物->默认宽度 == 1 && 玩家.后台放入背包(新)) 出.insert(新);
  }
  return 出;
}
// 东西只会因为玩家献了、炼了、卖了而不见。
static void 查宝贝(副本探险控制& 探险, std::set<std::shared_ptr<物品实例>>& 宝贝, const std::string& 刚按的) {
  // The tracked set holds shared pointers, so a lost item's address cannot be reused by a new one
  // and mistaken for it.
  auto 全部 = 各处物品(探险);
  std::set<const 物品实例*> 在(全部.begin(), 全部.end());
  // 各处物品 looks at the data alone, so items held by containers on the screen are counted here as
  // present too.
  for (auto* 格子 : 画布::场景首个()->本节点()->向下全部<容器类>(true))
    for (auto& 物 : 格子->容器内物品) 在.insert(物.get());
  bool 舍得 = 刚按的 == "献祭按钮" || 刚按的 == "确认按钮" || 刚按的 == "出售按钮";
  // A missing item is erased from the set whether or not the loss was allowed, so it is reported
  // at most once.
  std::erase_if(宝贝, [&](auto& 宝) {
    if (在.contains(宝.get())) return false;
    EXPECT_TRUE(舍得) << 宝->数据->物品名 << " 不见了";
    return true;
  });
}

// 在真正的画面上探险：哪个按钮点得到，就随便点哪一个。次数可由 YUANTU_TRIALS 给。
TEST(画面混战测试, 乱点也不出错_不困住) {
  const char* 给的 = std::getenv("YUANTU_TRIALS");
  临时目录 处;
  // 节点交互点击钮 is listed twice to be drawn twice as often, two times in six.
  static constexpr const char* 常用[]{"前进", "向右", "向左", "后退", "节点交互点击钮", "节点交互点击钮"};
  std::map<std::string, int> 点过;
  std::set<探险阶段> 到过;
  for (int 趟 = 0, 共 = 给的 ? std::atoi(给的) : 6; 趟 < 共; ++趟) {
    SCOPED_TRACE(趟);
    引擎::复位();
    日志::捕获();
    随机::播种(uint64_t(趟));
    引擎::启动("探险");  // 样品的队伍与行囊，走进真正的副本
    引擎::推进(1 / 60.0f);
    玩家数据::Instance()->战斗自动偏好 = true;
    场景::立即装入("副本");
    引擎::推进多帧(5);
    auto* 探险 = 副本探险控制::当前.取();
    ASSERT_TRUE(探险);
    auto 宝贝 = 带上宝贝(*探险->玩家);

    int 没走动 = 0;
    std::string 最近;  // 新的在前
    auto 上次 = 探险->玩家坐标;
    for (int 步 = 0; 步 < 600 && 副本探险控制::当前 && 探险->阶段() != 探险阶段::离开; ++步) {
      到过.insert(探险->阶段());
      乱拖();
      向量2 点{随机::小数(0, 540), 随机::小数(0, 1125)};  // 有时点在随便哪里：菜单外面
      if (随机::整数(0, 6) == 0) 模拟指针::点(点);
      auto 全 = 画布::场景首个()->本节点()->向下全部<按钮>(true);
      // Up to 20 tries to find a button that can be hit. The first five turn to 常用 half the time,
      // which leans the play towards walking on.
      for (int 次 = 0; 次 < 20; ++次) {
        auto* 钮 = 全[size_t(随机::整数(0, int(全.size())))];
        if (次 < 5 && 随机::整数(0, 2)) 钮 = 画布::场景首个()->本节点()->按名取<按钮>(随机::选一(常用));
        if (钮->本节点()->名() == "首页按钮" || !模拟指针::点得中(*钮->本节点(), 点)) continue;
        ++点过[钮->本节点()->名()];
        最近 = 钮->本节点()->名() + " " + 文本::截取(最近, 0, 300);
        模拟指针::点(点);
        break;
      }
      引擎::推进(0.3f);
      // The tap may have ended the exploration, after which 探险 must not be touched.
      if (!副本探险控制::当前) break;
      // Counts steps in a row with neither a change of position nor a fight; either one starts it
      // again from 0.
      没走动 = 探险->玩家坐标 == 上次 && !探险->正在战斗中() ? 没走动 + 1 : 0;
      上次 = 探险->玩家坐标;
      ASSERT_LT(没走动, 200) << "困住了：" << 最近;
      // 最近 has the newest name in front, so the text before the first space is the last button
      // tapped.
      if (探险->阶段() != 探险阶段::离开) 查宝贝(*探险, 宝贝, 最近.substr(0, 最近.find(' ')));
      查探险(*探险);
      if (testing::Test::HasFatalFailure()) return;
    }
    ASSERT_EQ(文本::连接(日志::取出(日志::级别::错误), "\n"), "");
  }
  if (给的)
    for (auto& [名, 次] : 点过) std::cout << 名 << " " << 次 << "  ";
  EXPECT_TRUE(到过.contains(探险阶段::战斗));
  引擎::复位();
}
