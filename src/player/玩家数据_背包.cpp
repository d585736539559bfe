#include "玩家数据.hpp"
#include "../frontend/存档生成标记.hpp"
#include "../platform/节点.hpp"
#include "背包类.hpp"

背包类* 玩家数据::确保背包物品存在() {
  if (背包物品) return 背包物品;
  auto* 袋子 = 节点::创建("玩家背包", 本节点());
  袋子->添加<存档生成标记>();
  背包物品 = 袋子->添加<背包类>();
  return 背包物品;
}

int 玩家数据::统计背包物品件数() const {
  if (!背包物品) return 0;
  int 件数 = 0;
  for (auto& 袋 : 背包物品->四袋()) 件数 += 袋.数量();
  return 件数;
}
