/*
 * Keeps the player's long-term records: favour, forging, fish, tasted food, titles and legendary
 * finds. Most entries are kept by name through two helpers, 查 to find an entry and 新记 to add a
 * missing one and report whether it was new. Legendary items are counted differently, by a mark on
 * the item itself, so moving one between containers does not count it again.
 */
#include "玩家数据.hpp"
#include "../data/人物数据.hpp"
#include "../data/成就配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/称号数据.hpp"
#include "../platform/数值.hpp"
#include "../progression/成就管理器.hpp"
#include "../progression/魔导器晶片槽.hpp"
#include "../ui/UI管理器.hpp"
#include "仓库容器.hpp"
#include "背包类.hpp"

// 按名字找到的那一条；没有时为空。
template <class 记录>
static 记录* 查(const 列表<记录>& 各条, std::string 记录::*键, std::string_view 名) {
  for (auto& 条 : 各条)
    if (条.*键 == 名) return &条;
  return nullptr;
}

// 记下一个还没有的；答它是不是新的。
template <class T> static bool 新记(列表<T>& 名单, const T& 值) {
  if (名单.含有(值)) return false;
  名单.添加(值);
  return true;
}

// ---- NPC ----

int 玩家数据::获取NPC好感(std::string_view NPC名称) const {
  auto* 记录 = 查(NPC好感列表, &NPC好感记录::NPC名称, NPC名称);
  return 记录 ? 记录->好感度 : 0;
}

int 玩家数据::增加NPC好感(const std::string& NPC名称, int 数量) {
  if (NPC名称.empty()) return 0;
  if (!查(NPC好感列表, &NPC好感记录::NPC名称, NPC名称)) NPC好感列表.添加({NPC名称});
  // Looked up again because the entry may just have been added. The result is held within 0..100,
  // so 95 plus 10 gives 100.
  int& 好感度 = 查(NPC好感列表, &NPC好感记录::NPC名称, NPC名称)->好感度;
  return 好感度 = 数值::夹(数值::相加(好感度, 数量), 0, 100);
}

bool 玩家数据::本轮已请客(const std::string& NPC名称) const { return 已请客NPC列表.含有(NPC名称); }
void 玩家数据::记录请客(const std::string& NPC名称) {
  if (!NPC名称.empty()) 新记(已请客NPC列表, NPC名称);
}
void 玩家数据::重置本轮请客记录() { 已请客NPC列表.清空(); }

// ---- 锻造与成就 ----

int 玩家数据::获得锻造次数(std::string_view 配方名称) const {
  auto* 记录 = 查(锻造次数, &配方锻造计数::配方名称, 配方名称);
  return 记录 ? 记录->累计锻造次数 : 0;
}

void 玩家数据::增加锻造次数(const std::string& 配方名称) {
  if (auto* 记录 = 查(锻造次数, &配方锻造计数::配方名称, 配方名称))
    记录->累计锻造次数 += 1;
  else
    锻造次数.添加({配方名称, 1});
  // The overall total rises with the recipe's own count, so both must be changed here.
  累计锻造次数 += 1;
}

std::shared_ptr<成就记录> 玩家数据::确保成就记录(const 成就配置* 配置) {
  if (!配置) return nullptr;
  for (auto& 记录 : 成就列表)
    if (记录->成就名称 == 配置->成就名称) return 记录;
  // The list and the caller share this object, so progress written by the caller is stored without
  // another call.
  auto 新 = std::make_shared<成就记录>();
  新->成就名称 = 配置->成就名称;
  成就列表.添加(新);
  return 新;
}

// ---- 鱼与首领食材 ----

bool 玩家数据::记录钓到鱼(const std::string& 鱼名) { return !鱼名.empty() && 新记(已钓到鱼名, 鱼名); }
bool 玩家数据::是否钓到过(const std::string& 鱼名) const { return 已钓到鱼名.含有(鱼名); }

bool 玩家数据::记录鱼尺寸(const std::string& 鱼名, int 厘米) {
  if (厘米 <= 0 || 鱼名.empty()) return false;
  auto* 记录 = 查(鱼最大尺寸, &鱼尺寸记录::鱼名, 鱼名);
  // An equal size is not a new record, and the answer is false.
  if (记录 && 厘米 <= 记录->厘米) return false;
  if (记录)
    记录->厘米 = 厘米;
  else
    鱼最大尺寸.添加({鱼名, 厘米});
  return true;
}

int 玩家数据::取鱼最大尺寸(std::string_view 鱼名) const {
  auto* 记录 = 查(鱼最大尺寸, &鱼尺寸记录::鱼名, 鱼名);
  return 记录 ? 记录->厘米 : 0;
}

bool 玩家数据::领取鱼图鉴奖励档位(int 档位) { return 新记(已领取图鉴奖励档位, 档位); }
bool 玩家数据::领取鱼图鉴副本奖励(const std::string& 产地) { return !产地.empty() && 新记(已领取图鉴副本奖励, 产地); }

bool 玩家数据::记录品尝BOSS食材(const std::string& 食材名) {
  auto& 表 = BOSS专属食材名表;
  return std::find(表.begin(), 表.end(), 食材名) != 表.end() && 新记(已品尝BOSS食材列表, 食材名);
}

// ---- 称号 ----

bool 玩家数据::已拥有称号(const std::string& 称号名) const { return 已获得称号列表.含有(称号名); }

void 玩家数据::获得称号(const std::string& 称号名) {
  // Unknown titles are refused, and a title already owned gives no second message.
  if (!称号数据::取(称号名) || !新记(已获得称号列表, 称号名)) return;
  UI管理器::提示("获得称号【" + 称号名 + "】，可在人物属性面板·称号页装备");
}

std::vector<const 称号行*> 玩家数据::已拥有称号行() const {
  std::vector<const 称号行*> 拥有;
  // Follows the order of the title table, not the order in which titles were won.
  for (auto& 行 : 称号数据::全部())
    if (已拥有称号(行.名称)) 拥有.push_back(&行);
  return 拥有;
}

人物数据* 玩家数据::称号装备者(std::string_view 称号名) const {
  // Without this check an empty name would match a member who wears no title.
  if (称号名.empty()) return nullptr;
  for (auto& 队员 : 角色列表)
    if (队员 && 队员->称号名称 == 称号名) return 队员;
  return nullptr;
}

// ---- 传说物品：每件一生只计一次 ----

void 玩家数据::计入传说物品(物品实例* item) {
  // Counts from 品阶 5 upward. The mark is set before the total rises, so a later call for the same
  // piece stops here.
  if (!item || !item->数据 || item->品阶 <= 4 || item->已计入传说收藏) return;
  item->已计入传说收藏 = true;
  累计获得传说物品数 += 1;
  成就管理器::对账全部();
}

void 玩家数据::回填传说物品计数() {
  if (传说收藏已回填) return;
  传说收藏已回填 = true;
  // These lists leave out worn equipment and slotted chips, so both are added separately below.
  auto 各表 = 全部物品表();
  for (auto& 队员 : 角色列表)
    if (队员) 各表.push_back(队员->装备);
  // Pieces already marked are skipped by 计入传说物品, so this adds only those not yet counted.
  for (auto& 表 : 各表)
    for (auto& 物品 : 表) 计入传说物品(物品.get());
  for (auto& 槽 : 魔导器晶片列表) 计入传说物品(槽->晶片.get());
}

// Counts pieces, not remaining uses, and must run while they are still in the backpack.
void 玩家数据::记录安全带出物品() { 累计带出物品数 = 数值::相加(累计带出物品数, 统计背包物品件数()); }

bool 玩家数据::是玩家持有列表(const 物品表& 列表) const {
  // Compares list identity, so another list with equal contents does not pass. Members' carried
  // spaces are not included.
  if (列表.同一张(临时仓库)) return true;
  if (背包物品)
    for (auto& 袋 : 背包物品->四袋())
      if (列表.同一张(袋)) return true;
  for (auto& 仓库 : 仓库列表)
    if (列表.同一张(仓库->物品列表)) return true;
  return false;
}
