/*
 * Runs the state of a dungeon trip: timed party buffs, cooldowns, wipe results and the return to
 * town. buff列表 says which buffs are active and _全局BUFF剩余回合 how long they last, and adding or
 * removing updates both. 副本回合推进 counts the buffs down by steps, while skill cooldowns are advanced
 * separately. 离开副本清空全局BUFF ends a trip by calling the individual clean-up methods. Work on people
 * goes through 各人, so overlapping lists do not treat someone twice.
 */
#include "玩家数据.hpp"
#include "../data/BUFF配置.hpp"
#include "../data/人物数据.hpp"
#include "../data/技能实例.hpp"
#include "../platform/多播.hpp"
#include "../platform/数值.hpp"
#include "../ui/UI管理器.hpp"
#include "背包类.hpp"

// ---- 副本全局 BUFF：全队共有，按步数倒数 ----

int 玩家数据::获取全局BUFF剩余回合(int buffID) const {
  auto 记着 = _全局BUFF剩余回合.find(buffID);
  return 记着 == _全局BUFF剩余回合.end() ? 0 : 记着->second;
}

static int 位于(const 列表<const BUFF配置*>& buff列表, int buffID) {
  auto& 全部 = buff列表.全部();
  auto 处 = std::find_if(全部.begin(), 全部.end(), [&](auto* buff) { return buff->buffID == buffID; });
  return 处 == 全部.end() ? -1 : int(处 - 全部.begin());
}

bool 玩家数据::有副本全局BUFF(int buffID) const { return 位于(buff列表, buffID) >= 0; }

bool 玩家数据::有副本全局BUFF(std::string_view 关键字) const {
  auto& 全部 = buff列表.全部();
  return !关键字.empty() &&
         std::any_of(全部.begin(), 全部.end(), [&](auto* buff) { return 文本::含有(buff->buff名称, 关键字); });
}

int 玩家数据::物品额外掉落数量() const {
  auto& 全部 = buff列表.全部();
  return int(std::count_if(全部.begin(), 全部.end(), [](auto* buff) { return 文本::含有(buff->buff名称, "物品掉落"); }));
}

bool 玩家数据::添加副本全局BUFF(const BUFF配置* 配置, int 覆盖回合) {
  if (!配置) return false;
  // A positive override wins over the configured rounds. With 5 rounds left, adding 3 is refused
  // and adding 8 replaces the entry and sets 8.
  int 回合 = 覆盖回合 > 0 ? 覆盖回合 : 配置->回合;
  int 位 = 位于(buff列表, 配置->buffID);
  if (位 < 0)
    buff列表.添加(配置);
  else if (获取全局BUFF剩余回合(配置->buffID) >= 回合)
    return false;
  else
    buff列表[位] = 配置;
  _全局BUFF剩余回合[配置->buffID] = 回合;
  return true;
}

bool 玩家数据::移除副本全局BUFF(int buffID) {
  int 位 = 位于(buff列表, buffID);
  if (位 < 0) return false;
  buff列表.移除于(位);
  _全局BUFF剩余回合.erase(buffID);
  return true;
}

int 玩家数据::减少全局BUFF剩余回合(int buffID, int 数量) {
  // Permanent buffs are refused here; 移除副本全局BUFF can still remove them.
  int 位 = 位于(buff列表, buffID);
  if (buffID == 0 || 数量 <= 0 || (位 >= 0 && buff列表[位]->永久buff)) return 0;
  int 剩余 = 获取全局BUFF剩余回合(buffID);
  if (剩余 <= 0) return 0;
  if (数量 < 剩余)
    _全局BUFF剩余回合[buffID] = 剩余 - 数量;
  else
    移除副本全局BUFF(buffID);
  // Answers the rounds really taken: 10 asked with 4 left removes the buff and returns 4.
  return std::min(数量, 剩余);
}

// Buffs with 冷却标记 keep their rounds as steps pass, and 清除有回合副本全局BUFF leaves them in place.
static bool 按步数倒数(const BUFF配置& buff) { return !buff.永久buff && !buff.冷却标记; }

int 玩家数据::清除有回合副本全局BUFF() {
  int 个数 = 0;
  for (auto* buff : buff列表)
    if (按步数倒数(*buff)) 个数 += 移除副本全局BUFF(buff->buffID);
  return 个数;
}

void 玩家数据::副本回合推进(int 步数) {
  if (步数 <= 0) return;
  for (auto* buff : buff列表) {
    if (!按步数倒数(*buff)) continue;
    int 记着 = 获取全局BUFF剩余回合(buff->buffID);
    // Without a recorded count the configured rounds are used, at least 1. A 10-round buff after 3
    // steps is recorded as 7; at 0 or below it is removed.
    int 剩余 = (记着 > 0 ? 记着 : std::max(buff->回合, 1)) - 步数;
    if (剩余 > 0)
      _全局BUFF剩余回合[buff->buffID] = 剩余;
    else
      移除副本全局BUFF(buff->buffID);
  }
}

void 玩家数据::还原全局BUFF剩余回合(int buffID, int 剩余回合) {
  // Restores the timer alone; the buff itself has to be put into buff列表 separately.
  if (buffID > 0 && 剩余回合 > 0) _全局BUFF剩余回合[buffID] = 剩余回合;
}

void 玩家数据::重置副本全局BUFF(bool 保留跨副本) {
  buff列表.移除所有([&](auto* buff) { return !保留跨副本 || !buff->跨副本持续; });
  // Runs after the list has been filtered, so timers whose buff was just dropped go too.
  std::erase_if(_全局BUFF剩余回合, [&](auto& 项) { return !有副本全局BUFF(项.first); });
}

// ---- 队员 ----

// 各表中还在的人物，每人一次。
static std::vector<人物数据*> 各人(std::initializer_list<玩家数据::人物表> 各表) {
  std::vector<人物数据*> 出;
  for (auto& 表 : 各表)
    for (人物数据* 人物 : 表)
      if (人物 && std::find(出.begin(), 出.end(), 人物) == 出.end()) 出.push_back(人物);
  return 出;
}

void 玩家数据::推进技能冷却(const 人物表& 角色们, int 步数) {
  if (步数 <= 0) return;
  // Takes off no more than remains: cooldown 2 with 5 steps ends at 0. The guard above keeps the
  // clamp's upper bound from falling below its lower one.
  for (auto* 人物 : 各人({角色们}))
    for (auto& 技能 : 人物->技能列表) 技能->剩余冷却回合 -= std::clamp(技能->剩余冷却回合, 0, 步数);
}

void 玩家数据::清空副本技能冷却() {
  for (auto* 人物 : 各人({角色列表, 当前出战角色}))
    for (auto& 技能 : 人物->技能列表) 技能->剩余冷却回合 = 0;
}

void 玩家数据::清空杀戮祭剑个人累计() {
  for (auto* 队员 : 各人({角色列表})) 队员->杀戮祭剑累计击杀数 = 0;
}

void 玩家数据::全员恢复满状态() {
  for (auto* 人物 : 各人({{主控角色}, 角色列表})) {
    人物->生命值 = 人物->生命上限;
    人物->魔力值 = 人物->魔力上限;
  }
}

// ---- 团灭 ----

bool 玩家数据::团灭结算() {
  // Each rescue uses up one 女神庇佑 and spares all equipment and bags.
  if (女神庇佑 <= 0) {
    迷宫团灭惩罚();
    return false;
  }
  女神庇佑 -= 1;
  全员恢复满状态();
  return true;
}

void 玩家数据::迷宫团灭惩罚() {
  for (auto* 人物 : 当前出战角色.空() ? 各人({{主控角色}, 角色列表}) : 各人({当前出战角色})) {
    人物->装备.清空();
    人物->次元空间物品.清空();
    人物->分解术物品.清空();
    // Attributes are recalculated after the gear is gone and before healing, so health is filled
    // to the new maximum.
    人物->重新计算战斗属性();
  }
  全员恢复满状态();
  if (!背包物品) return;
  // Only the four bags are emptied; warehouses and 临时仓库 keep their contents.
  for (auto& 袋 : 背包物品->四袋()) 袋.清空();
}

// ---- 回城 ----

void 玩家数据::离开副本清空全局BUFF() {
  在途中 = false;
  // Passing true keeps buffs marked 跨副本持续, so they outlive this trip.
  重置副本全局BUFF(true);
  疲劳值 = 前进疲劳累计千分余数 = 0;
  清空副本技能冷却();
  清空杀戮祭剑个人累计();
  转移副本随身容器回城();
  清除临时存档();
  重置商会刷新次数();
}

int 玩家数据::转移副本随身容器回城() {
  int 件数 = 0;
  {
    // Silences the message for each piece; one summary with the total follows.
    暂设 静默(静默存仓提示, true);
    for (auto* 人物 : 各人({角色列表, 当前出战角色}))
      for (auto& 表 : {人物->次元空间物品, 人物->分解术物品}) 件数 += 转移一列随身物品(表);
  }
  if (件数 > 0) UI管理器::提示(文本::格式("随身空间转出 {0} 件物品", 件数));
  return 件数;
}

void 玩家数据::返回城镇恢复满状态() {
  全员恢复满状态();
  重置本轮请客记录();
}

void 玩家数据::重置商会刷新次数() {
  if (刷新次数 <= 0) 刷新次数 = 商会免费刷新默认次数;
  剩余刷新次数 = 刷新次数;
}

void 玩家数据::记录临时存档(int 副本编号, int 层号, std::shared_ptr<副本快照存档> 快照) {
  临时存档副本编号 = 副本编号;
  // Stored as at least 1, since 清除临时存档 uses 0 for no saved floor.
  临时存档层数 = std::max(层号, 1);
  副本快照 = std::move(快照);
}

void 玩家数据::清除临时存档() {
  副本快照 = nullptr;
  临时存档副本编号 = 临时存档层数 = 0;
}
