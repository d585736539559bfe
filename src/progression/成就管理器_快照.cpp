/*
 * Computes the current value behind each snapshot key, for 成就管理器 to report when it reconciles.
 * 读取快照值 first looks in a table of plain counters on the player, then in a table of functions that
 * work the value out. Those functions read the party, the main character, the achievement records
 * or the fish data, and change none of them.
 */
#include "../data/人物数据.hpp"
#include "../data/技能实例.hpp"
#include "../data/技能配置.hpp"
#include "../data/职业实例.hpp"
#include "../data/职业配置.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "成就事件.hpp"
#include "成就管理器.hpp"
#include "钓鱼图鉴奖励.hpp"
#include "鱼尺寸表.hpp"
#include "鱼表数据.hpp"
#include <set>

int 成就管理器::读取快照值(std::string_view 键) {
  using namespace 成就事件;
  // Maps a key to a member of the player, so a new plain counter needs one row here and its key in
  // 对账全部's list.
  static constexpr std::pair<std::string_view, int 玩家数据::*> 计数表[]{
      {金币, &玩家数据::金币},
      {累计进入迷宫, &玩家数据::累计进入迷宫次数},
      {累计击杀怪物, &玩家数据::累计击杀怪物数},
      {累计击杀BOSS, &玩家数据::累计击杀BOSS数},
      {累计带出物品, &玩家数据::累计带出物品数},
      {累计获得传说物品, &玩家数据::累计获得传说物品数},
      {累计锻造次数, &玩家数据::累计锻造次数},
      {累计钓鱼次数, &玩家数据::累计钓鱼次数},
      {累计烹饪次数, &玩家数据::累计烹饪次数},
      {累计赌博次数, &玩家数据::累计赌博次数},
      {累计开启容器, &玩家数据::累计开启容器次数},
      {累计使用帐篷, &玩家数据::累计使用帐篷次数},
      {累计钓上大鱼, &玩家数据::累计钓上大鱼数},
  };
  // Values that must be worked out. Yes-or-no results become 1 or 0, so a target of 1 means done.
  static constexpr std::pair<std::string_view, int (*)(玩家数据*)> 统计表[]{
      {属性_体质, [](玩家数据*) { return 角色基础属性最大("体质"); }},
      {属性_力量, [](玩家数据*) { return 角色基础属性最大("力量"); }},
      {属性_敏捷, [](玩家数据*) { return 角色基础属性最大("敏捷"); }},
      {属性_魔力, [](玩家数据*) { return 角色基础属性最大("魔力"); }},
      {属性_精神, [](玩家数据*) { return 角色基础属性最大("精神"); }},
      {鱼图鉴全解锁, [](玩家数据*) { return 鱼图鉴全解锁值(); }},
      {钓鱼全大鱼, [](玩家数据*) { return int(全部鱼种钓上大鱼()); }},
      {品尝BOSS食材, [](玩家数据* pd) { return 已品尝BOSS食材数(pd); }},
      {习得技能数, [](玩家数据* pd) { return 统计习得技能数(pd); }},
      {习得一转职业数, [](玩家数据* pd) { return 统计职业数(pd, 职业阶级::一转, false); }},
      {习得二转职业数, [](玩家数据* pd) { return 统计职业数(pd, 职业阶级::二转, false); }},
      {满级一转职业数, [](玩家数据* pd) { return 统计职业数(pd, 职业阶级::一转, true); }},
      {满级二转职业数, [](玩家数据* pd) { return 统计职业数(pd, 职业阶级::二转, true); }},
      {勇者之路完成数, [](玩家数据* pd) { return 统计勇者之路完成数(pd); }},
      {究极属性完成数, [](玩家数据* pd) { return 半神同时满值属性数(pd->角色列表); }},
  };
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 0;
  for (auto& [名, 字段] : 计数表)
    if (名 == 键) return 玩家->*字段;
  for (auto& [名, 统计] : 统计表)
    if (名 == 键) return 统计(玩家);
  // An unknown key reads as 0, which 上报 then drops.
  return 0;
}

// ---- 队员 ----

int 成就管理器::角色基础属性最大(std::string_view 属性名) {
  auto* 玩家 = 玩家数据::Instance();
  // The best single member counts, not the party's sum: members with 12 and 30 give 30.
  int 最大 = 0;
  if (玩家)
    for (人物数据* 人物 : 玩家->角色列表)
      if (人物) 最大 = std::max(最大, 数值::取整(人物->基础属性(属性名)));
  return 最大;
}

int 成就管理器::半神同时满值属性数(const 列表<句柄<人物数据>>& 角色列表) {
  int 最多 = 0;
  for (人物数据* 人物 : 角色列表) {
    if (!人物) continue;
    // Counted per member, since the attributes must be full on the same character. One member with
    // two full and another with three give 3, not 5. 幸运 is left out.
    int 满值 = 0;
    for (auto 名 : 人物数据::属性名表)
      满值 += 名 != "幸运" && 数值::取整(人物->基础属性(名)) >= 人物数据::属性值上限;
    最多 = std::max(最多, 满值);
  }
  return 最多;
}

// ---- 主角 ----

int 成就管理器::统计习得技能数(const 玩家数据* pd) {
  // A set of names, so a skill listed twice counts once; entries without data or a name are
  // skipped.
  std::set<std::string_view> 各名;
  if (pd && pd->主控角色)
    for (auto& 技能 : pd->主控角色->技能列表)
      if (技能->数据 && !技能->数据->技能名称.empty()) 各名.insert(技能->数据->技能名称);
  return int(各名.size());
}

int 成就管理器::统计职业数(const 玩家数据* pd, 职业阶级 阶级, bool 只要满级) {
  std::set<std::string_view> 各名;
  if (pd && pd->主控角色)
    for (auto& 拥有 : pd->主控角色->拥有职业)
      if (拥有->职业 && !拥有->职业->职业名称.empty() && 拥有->职业->阶级 == 阶级 && (!只要满级 || 拥有->是否满级()))
        各名.insert(拥有->职业->职业名称);
  return int(各名.size());
}

// ---- 记录 ----

int 成就管理器::统计勇者之路完成数(const 玩家数据* pd) {
  // Counts completed records whose name begins with 勇者之路, except 勇者之路S itself. Claiming makes no
  // difference.
  int 数 = 0;
  if (pd)
    for (auto& 记 : pd->成就列表) 数 += 记->已完成 && 记->成就名称.starts_with("勇者之路") && 记->成就名称 != "勇者之路S";
  return 数;
}

int 成就管理器::鱼图鉴全解锁值() { return 钓鱼图鉴奖励::已收集鱼种数() >= 钓鱼图鉴奖励::全书鱼种数(); }

bool 成就管理器::全部鱼种钓上大鱼() {
  auto* 玩家 = 玩家数据::Instance();
  auto& 各鱼 = 鱼表数据::全部条目();
  // Every fish in the table must reach size band 2; one short fish makes the whole result false.
  return 玩家 && std::all_of(各鱼.begin(), 各鱼.end(), [&](auto& 鱼) { return 鱼尺寸表::体长档(鱼.鱼名, 玩家->取鱼最大尺寸(鱼.鱼名)) == 2; });
}

int 成就管理器::已品尝BOSS食材数(const 玩家数据* pd) {
  // Walks the fixed name list rather than the player's, so other entries in the player's list do
  // not count.
  int 数 = 0;
  if (pd)
    for (auto 名 : 玩家数据::BOSS专属食材名表) 数 += pd->已品尝BOSS食材列表.含有(std::string(名));
  return 数;
}
