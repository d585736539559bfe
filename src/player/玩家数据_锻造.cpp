/*
 * Turns recipe materials into finished equipment, and unlocks recipes from equipment the player
 * has met. 锻造 snapshots the warehouses, spends the materials, sets quality 5 and stores the
 * product, putting the warehouses back if it doesn't fit. Both unlocking entry points go through
 * one helper that fills 已解锁配方.
 */
#include "玩家数据.hpp"
#include "../data/人物数据.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品数据管理器.hpp"
#include "../data/装备配置.hpp"
#include "../data/配方配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../progression/成就管理器.hpp"
#include "../ui/UI管理器.hpp"
#include "仓库容器.hpp"

bool 玩家数据::配方材料是否足够(const 配方配置* 配方) const {
  if (!配方 || 配方->所需材料.size() != 配方->所需数量.size()) return false;
  // The size check above keeps index i valid in both lists.
  for (size_t i = 0; i < 配方->所需材料.size(); ++i)
    if (查询物品总数(配方->所需材料[i]) < 配方->所需数量[i]) return false;
  return true;
}

玩家数据::物品 玩家数据::执行锻造获取成品(const 配方配置* 配方) {
  if (!配方材料是否足够(配方)) return nullptr;
  for (size_t i = 0; i < 配方->所需材料.size(); ++i) 仓库移除物品(配方->所需材料[i], 配方->所需数量[i]);
  return std::make_shared<物品实例>(配方->成品);
}

玩家数据::物品 玩家数据::锻造(const 配方配置* 配方, const 词条配置* 指定前缀) {
  std::vector<物品表> 原样;
  for (auto& 仓库 : 仓库列表) 原样.push_back(仓库->物品列表.副本());
  auto 成品 = 执行锻造获取成品(配方);
  if (!成品) return nullptr;
  成品->重设装备品阶(5, 指定前缀);
  // The materials are already gone here, so a failed store puts each page's snapshot back; both
  // loops follow the order of 仓库列表.
  if (!后台放入仓库(成品)) {
    for (int 页 = 0; 页 < 仓库列表.数量(); ++页) 仓库列表[页]->物品列表.换成(原样[size_t(页)]);
    return nullptr;
  }
  增加锻造次数(配方->配方名称);
  成就管理器::对账全部();  // 入库的提示对过一次账，那时这一件还没有记上
  return 成品;
}

// ---- 见过的装备就会锻造 ----

// 答新解锁的配方名。同名的配方只解锁一份。
static std::vector<std::string> 解锁(列表<const 配方配置*>& 已解锁配方, const 物品实例* 装备) {
  std::vector<std::string> 新解锁;
  if (!装备 || !dynamic_cast<const 装备配置*>(装备->数据)) return 新解锁;
  for (auto* 配方 : 物品数据管理器::按成品查找配方(装备->数据)) {
    // Unnamed recipes count as duplicates only when they are the same object.
    auto 重复 = [&](auto* 已有) { return 已有 == 配方 || (!配方->配方名称.empty() && 已有->配方名称 == 配方->配方名称); };
    auto& 全部 = 已解锁配方.全部();
    if (std::any_of(全部.begin(), 全部.end(), 重复)) continue;
    已解锁配方.添加(配方);
    新解锁.push_back(配方->配方名称);
  }
  return 新解锁;
}

int 玩家数据::尝试解锁装备配方(const 物品实例* 装备, bool 弹提示) {
  auto 新解锁 = 解锁(已解锁配方, 装备);
  if (新解锁.empty()) return 0;
  auto 名单 = 文本::连接(新解锁, "、");
  if (弹提示)
    UI管理器::提示("解锁锻造配方：" + 名单);
  else
    日志::信息("[锻造] 解锁配方：" + 名单);
  return int(新解锁.size());
}

int 玩家数据::扫描并解锁已有装备配方() {
  auto 各表 = 行李表();
  if (主控角色) 各表.push_back(主控角色->装备);
  // A character visited twice adds nothing, since 解锁 skips recipes already held.
  for (auto& 队员 : 角色列表)
    if (队员) 各表.push_back(队员->装备);
  int 数 = 0;
  for (auto& 表 : 各表)
    for (auto& item : 表) 数 += int(解锁(已解锁配方, item.get()).size());
  return 数;
}
