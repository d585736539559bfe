/*
 * Prepares a party for sample fights: potions go into the bag, and the tavern characters are
 * created, levelled up and added to both the player's roster and the exploration party. The
 * buttons start fights through the controller on the same node.
 */
#include "样品战斗.hpp"
#include "../battle/controller/副本战斗控制.hpp"
#include "../data/人物数据.hpp"
#include "../data/副本数据类.hpp"
#include "../data/技能实例.hpp"
#include "../data/敌人配置.hpp"
#include "../data/消耗品配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/酒馆NPC配置.hpp"
#include "../dungeon/exploration/副本探险控制.hpp"
#include "../platform/模板.hpp"
#include "../player/玩家数据.hpp"
#include "../player/背包类.hpp"

登记组件(样品战斗)

void 样品战斗::开始时() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  for (auto* 药品 : 药) 玩家->确保背包物品存在()->消耗品袋.添加(std::make_shared<物品实例>(药品));

  auto* 探险 = 本节点()->取<副本探险控制>();
  探险->配置 = 资源::取模板("预制体/副本/地下洞窟")->根()->取<副本数据类>();
  for (auto* 来人 : 队伍) {
    auto* 人 = 来人->创建人物(玩家->本节点());
    while (人->等级 < 等级) 人->获得经验(人->升级所需经验());
    // Must precede the refill below, which reads the recomputed maximums.
    人->重新计算战斗属性();
    人->生命值 = 人->生命上限;
    人->魔力值 = 人->魔力上限;
    玩家->角色列表.添加(人);
    探险->出战角色.添加(人);
  }
  // Needs at least one character in the roster.
  玩家->主控角色 = 玩家->角色列表[0];
}

void 样品战斗::遇上小怪() { 本节点()->取<副本战斗控制>()->进入战斗(小怪, 1, false, 300); }
void 样品战斗::遇上首领() { 本节点()->取<副本战斗控制>()->进入战斗(首领, 1, true, 900); }
