/*
 * Finds, swaps, removes and strengthens the gear a character wears. Worn items sit in one flat
 * list, and a slot is a part plus an ordinal among the items of that part, so a position is
 * searched for anew on each call. A successful change ends by recomputing the battle attributes.
 */
#include "人物数据.hpp"
#include "../platform/随机.hpp"
#include "物品实例.hpp"
#include "装备数值换算.hpp"
#include "装备配置.hpp"

static const 装备配置* 装备数据(const 人物数据::物品& 物品) { return dynamic_cast<const 装备配置*>(物品->数据); }

人物数据::物品 人物数据::获取部位装备(装备部位 部位, int 槽序号) const {
  int 位 = 部位位置(部位, 槽序号);
  return 位 < 0 ? nullptr : 装备[位];
}

int 人物数据::部位位置(装备部位 部位, int 槽序号) const {
  for (int 位 = 0; 位 < 装备.数量(); ++位) {
    auto* 配置 = 装备数据(装备[位]);
    // 槽序号 counts down only on items of the right part: with a weapon and then two rings worn, ring
    // slot 1 gives position 2.
    if (配置 && 配置->装备部位 == 部位 && 槽序号-- == 0) return 位;
  }
  return -1;
}

人物数据::物品 人物数据::替换部位装备(const 物品& 新装备, 装备部位 部位, int 槽序号) {
  if (!新装备) return nullptr;
  物品 换下;
  int 位 = 部位位置(部位, 槽序号);
  if (位 < 0)
    装备.添加(新装备);
  else
    换下 = std::exchange(装备[位], 新装备);
  重新计算战斗属性();
  return 换下;
}

bool 人物数据::卸下装备(const 物品实例* 物品) {
  if (!装备.移除所有([&](auto& 穿着) { return 穿着.get() == 物品; })) return false;
  重新计算战斗属性();
  return true;
}

bool 人物数据::强化随机装备() {
  std::vector<物品> 候选;
  for (auto& 物品 : 装备)
    if (装备数据(物品) && 物品->强化层 < 装备数值换算::强化层上限) 候选.push_back(物品);
  auto 选中 = 随机::选一(候选);
  if (!选中) return false;
  选中->强化层 += 1;
  // Starts from the definition's price, so repeated steps do not compound on an already raised
  // value.
  选中->物品价值 = 装备数值换算::强化价值(选中->数据->价值, 选中->强化层);
  重新计算战斗属性();
  return true;
}

bool 人物数据::装备了剑() const {
  auto 武器 = 获取部位装备(装备部位::武器, 0);
  if (!武器) return false;
  auto 类型 = 装备数据(武器)->装备类型;
  return 类型 == 装备类型::单手剑 || 类型 == 装备类型::双手大剑;
}
