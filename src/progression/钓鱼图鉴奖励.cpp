/*
 * Works out which fish-collection rewards the player has earned and pays those not yet claimed.
 * 有可领奖励 and 自动领取 walk the same tiers and dungeons, so the red dot and the payout agree on what is
 * due.
 */
#include "钓鱼图鉴奖励.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "鱼表数据.hpp"

多播<> 钓鱼图鉴奖励::状态变化;
[[maybe_unused]] static const bool 已登记 = 引擎::登记复位([] { 钓鱼图鉴奖励::状态变化.清空(); });

int 钓鱼图鉴奖励::全书鱼种数() { return int(鱼表数据::全部条目().size()); }

int 钓鱼图鉴奖励::已收集鱼种数() {
  auto* 玩家 = 玩家数据::Instance();
  // Caught names missing from the fish table do not count.
  int 数 = 0;
  if (玩家)
    for (auto& 鱼名 : 玩家->已钓到鱼名) 数 += 鱼表数据::取(鱼名) != nullptr;
  return 数;
}

bool 钓鱼图鉴奖励::副本已钓齐(const std::string& 产地) {
  auto* 玩家 = 玩家数据::Instance();
  auto 各鱼 = 鱼表数据::取副本鱼表(产地);
  // A dungeon without fish is not complete; all_of alone would say it is.
  return 玩家 && !各鱼.empty() && std::all_of(各鱼.begin(), 各鱼.end(), [&](auto& 鱼) { return 玩家->是否钓到过(鱼.鱼名); });
}

// 收集够了的档位，领过的也在内。
static std::vector<int> 达到的档位() {
  int 收集 = 钓鱼图鉴奖励::已收集鱼种数();
  std::vector<int> 出;
  // With 9 kinds collected this yields 4 and 8.
  for (int 档 = 钓鱼图鉴奖励::每档种类数; 档 <= 收集; 档 += 钓鱼图鉴奖励::每档种类数) 出.push_back(档);
  if (收集 >= 钓鱼图鉴奖励::全书鱼种数()) 出.push_back(钓鱼图鉴奖励::全收集额外档位);
  return 出;
}

bool 钓鱼图鉴奖励::有可领奖励() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return false;
  for (int 档 : 达到的档位())
    if (!玩家->已领取图鉴奖励档位.含有(档)) return true;
  for (auto& 产地 : 鱼表数据::全部产地())
    if (!玩家->已领取图鉴副本奖励.含有(产地) && 副本已钓齐(产地)) return true;
  return false;
}

int 钓鱼图鉴奖励::自动领取() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 0;
  int 共发 = 0;
  auto 发 = [&](int 碎片, const std::string& 缘由) {
    玩家->增加贤者之石碎片(碎片);
    共发 += 碎片;
    UI管理器::提示(文本::格式("{0}贤者之石碎片 ×{1}", 缘由, 碎片));
  };
  for (int 档 : 达到的档位()) {
    // False means this tier pays nothing now, which keeps repeated calls from paying again.
    if (!玩家->领取鱼图鉴奖励档位(档)) continue;
    if (档 == 全收集额外档位)
      发(全收集额外碎片, 文本::格式("鱼图鉴全收集达成：钓到全部 {0} 种鱼，额外奖励", 全书鱼种数()));
    else
      发(每档碎片, 文本::格式("鱼图鉴收集达成：钓到 {0} 种鱼，奖励", 档));
  }
  for (auto& 产地 : 鱼表数据::全部产地())
    if (副本已钓齐(产地) && 玩家->领取鱼图鉴副本奖励(产地)) 发(副本全鱼碎片, "鱼图鉴收集达成：" + 产地 + " 全部鱼种钓齐，奖励");
  // Signalled once, after every reward has been recorded.
  if (共发 > 0) 状态变化();
  return 共发;
}
