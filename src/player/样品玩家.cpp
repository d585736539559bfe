/*
 * Sets up a sample player with gold, a party and luggage, unless a player already exists.
 */
#include "样品玩家.hpp"
#include "../data/人物数据.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../data/酒馆NPC配置.hpp"
#include "../platform/节点.hpp"
#include "玩家数据.hpp"

登记组件(样品玩家)

void 样品玩家::创建时() {
  if (玩家数据::Instance()) return;
  auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  玩家->金币 = 金币;
  for (auto* 一人 : 队伍)
    if (auto* 人 = 一人->创建人物(玩家->本节点())) 玩家->角色列表.添加(人);
  if (!玩家->角色列表.空()) 玩家->主控角色 = 玩家->角色列表[0];
  // Storage and bag capacity come before the luggage, which goes to the bag first and otherwise to
  // the warehouse.
  玩家->玩家新建仓库();
  玩家->同步背包容量();
  for (int 号 = 0; auto* 一件 : 行李) {
    auto 新 = std::make_shared<物品实例>(一件);
    // Ungraded items are spread over the grades 1, 4, 2, 5, 3, and then the cycle repeats.
    if (新->品阶 == 0) 新->品阶 = 1 + 号++ * 3 % 5;
    新->是否揭示 = true;
    if (!玩家->后台放入背包(新)) 玩家->静默放入仓库(新, nullptr);
  }
}
