/*
 * Turns a finished video or a free claim into a reward. 得奖 stops views that do not count, 发放奖励
 * raises the view count and announces it, and 给 adds to a resource or hands over to the dungeon or
 * the tavern panel. Saving comes after the payout, so that the count and the reward reach the file
 * together.
 */
#include "../data/天赋工具.hpp"
#include "../dungeon/exploration/副本探险控制.hpp"
#include "../panels/town/酒馆面板逻辑.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/成就管理器.hpp"
#include "../ui/UI管理器.hpp"
#include "Example.hpp"
#include "存档管理器.hpp"
#include "广告奖励弹窗逻辑.hpp"

int ExampleRewardAd::奖励数量(int 奖励编号, int 观看后次数) {
  switch (奖励编号) {
    // The count already includes this view: the first pays 100 * 1 + 1000 = 1100, the tenth 2000.
    case 奖励编号_金币: return 100 * 观看后次数 + 1000;
    case 奖励编号_贤者之石碎片: return 观看后次数 + 10;
    case 奖励编号_公会积分: return 10 * 观看后次数 + 100;
    default: return 0;
  }
}

// At count 0 the three resources still give 1000, 10 and 100 while the other numbers give 0, so
// this test tells them apart.
bool ExampleRewardAd::是资源广告(int 奖励编号) { return 奖励数量(奖励编号, 0) > 0; }

void ExampleRewardAd::得奖(Example* example, int 奖励编号, bool 有效) {
  if (有效) 发放奖励(奖励编号, false);
  const char* 结果 = 有效 ? "已经完整观看广告" : "奖励无效，可能未完整观看广告";
  example->说(结果);
  if (!有效) UI管理器::提示(结果);
}

void ExampleRewardAd::发放奖励(int 奖励编号, bool 免广领取) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 日志::错误("没有读取存档，广告奖励发不出去");
  // Raised before 给 runs, because the amount depends on it.
  int 次数 = ++玩家->观看广告次数;
  成就管理器::上报("系统_观看广告", 1);
  // Tested for equality, so later views do not repeat the message.
  if (次数 == 解锁皮肤次数) UI管理器::提示(文本::格式("累计观看广告{0}次：其他角色皮肤已全部解锁！", 次数));
  UI管理器::提示(免广领取 ? 文本::格式("免广领取成功（今日剩余 {0} 次）", 玩家->刷新每日资源免广()) : "观看完整广告次数+1");
  给(奖励编号, 次数);
  // 副本里的下一次存档会写下它；此刻存，可能把全灭的队伍连同行李一起存住。
  if (!副本探险控制::当前) 存档管理器::保存游戏();
  广告奖励弹窗逻辑::广告观看完成(奖励编号);
}

void ExampleRewardAd::给(int 奖励编号, int 观看次数) {
  auto& 玩家 = *玩家数据::Instance();
  int 数量 = 奖励数量(奖励编号, 观看次数);
  auto 加 = [&](int& 处, int 多少, const char* 提示) {
    处 = 数值::相加(处, 多少);
    UI管理器::提示(文本::格式(提示, 多少));
  };
  // Null unless the dungeon controller exists, is active and is enabled; the two dungeon rewards
  // then do nothing.
  auto* 探险 = 副本探险控制::当前 && 副本探险控制::当前->激活且启用() ? 副本探险控制::当前.取() : nullptr;
  switch (奖励编号) {
    case 奖励编号_金币: return 加(玩家.金币, 数量, "获得{0}金币!");
    case 奖励编号_贤者之石碎片: return 加(玩家.贤者之石碎片, 数量, "获得{0}贤者之石碎片!");
    case 奖励编号_公会积分: return 加(玩家.公会积分, 天赋工具::公会积分收益(数量), "获得{0}公会积分!");
    case 奖励编号_团灭挽回:
      if (探险) 探险->广告挽回团灭();
      return;
    case 奖励编号_宝箱开锁:
      if (探险) 探险->广告开锁宝箱();
      return;
    case 奖励编号_幸运糕点: return 酒馆面板逻辑::广告发放幸运糕点();
  }
}
