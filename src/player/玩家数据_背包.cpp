/*
 * Creates the backpack, derives its size and puts items into it. 同步背包容量 recomputes the cells from
 * the 魔导器 and its chips, then sends pieces outside the new limits to the warehouse. Insertion and
 * the dry run 背包能否依次放下 follow the same order, the bag for the item's type first and then the
 * general bag, so they must be changed together.
 */
#include "玩家数据.hpp"
#include "../data/存档生成标记.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/节点.hpp"
#include "../progression/魔导器管理器.hpp"
#include "../ui/UI管理器.hpp"
#include "占用网格.hpp"
#include "背包容量工具.hpp"
#include "背包类.hpp"

背包类* 玩家数据::确保背包物品存在() {
  if (背包物品) return 背包物品;
  auto* 袋子 = 节点::创建("玩家背包", 本节点());
  // Marks the node as made by the record itself before the bag component is added.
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

// ---- 格数由背包魔导器与它的晶片而来 ----

玩家数据::背包容量汇总 玩家数据::计算背包魔导器容量() {
  auto 晶片 = [](晶片效果类型 效果) { return 数值::取整(魔导器管理器::晶片加成(魔导器类型::背包, 效果)); };
  auto* 等阶 = 魔导器管理器::获取等阶数据(魔导器类型::背包);
  return {.通用格子 = (等阶 ? 数值::取整(等阶->主数值) : 0) + 晶片(晶片效果类型::通用格子),
          .食品格子 = 背包基础食材格 + 晶片(晶片效果类型::食材格子),
          .消耗品格子 = 背包基础消耗品格 + 晶片(晶片效果类型::消耗品格子),
          .装备格子 = 背包基础装备格 + 晶片(晶片效果类型::装备格子),
          .移动疲劳减免百分比 = 数值::夹(晶片(晶片效果类型::移动疲劳减免), 0, 100)};
}

背包类* 玩家数据::同步背包容量() {
  auto* 背包 = 确保背包物品存在();
  auto 容量 = 计算背包魔导器容量();
  背包->通用格子数 = std::max(容量.通用格子, 0);
  背包->装备格子数 = std::max(容量.装备格子, 0);
  背包->消耗品格子数 = std::max(容量.消耗品格子, 0);
  背包->食材格子数 = std::max(容量.食品格子, 0);
  // Must follow the new cell counts, since overflow is measured against them.
  收纳背包容量溢出();
  return 背包;
}

int 玩家数据::收纳背包容量溢出() {
  if (!UI管理器::Instance() || !背包物品) return 0;  // 没有界面时不动：玩家看不到东西去了哪里
  int 件数 = 0;
  auto 各袋 = 背包物品->各袋();
  for (auto 号 : {背包类::通用, 背包类::食材, 背包类::消耗品, 背包类::装备}) {
    auto& 袋 = 各袋[号];
    for (auto& item : 袋.物品) {
      // Loose pieces are passed over while the bag has cells; in a bag with no cells they are
      // still tested.
      if (!item || !item->数据 || (袋.格数 > 0 && !item->已放置())) continue;
      if (!背包容量工具::物品越出容量(item.get(), 袋.格数, 袋.每行格数)) continue;
      袋.物品.移除(item);
      // Clears the old bag position before another page assigns its own.
      item->离开格子();
      if (后台放入仓库(item))
        ++件数;
      else
        袋.物品.添加(item);
    }
  }
  return 件数;
}

// ---- 放进背包 ----

bool 玩家数据::后台放入背包(const 物品& item) {
  if (!item || !item->数据) return false;
  auto 各袋 = 确保背包物品存在()->各袋();
  for (auto 号 : {背包类::对应袋(item->数据->物品类型), 背包类::通用}) {
    auto& 袋 = 各袋[号];
    // The grid is built from the bag's present contents, so it already reflects earlier
    // insertions.
    auto 空位 = 占用网格(袋.每行格数, 袋.格数, 袋.物品).占一处(*item->数据);
    if (!空位) continue;
    空位->安放(*item);
    袋.物品.添加(item);
    计入传说物品(item.get());
    return true;
  }
  return false;
}

bool 玩家数据::背包能否依次放下(const std::vector<物品>& 物品列表, const 物品实例* 排除物品, 物品& 放不下物品) {
  放不下物品 = nullptr;
  std::vector<占用网格> 各网格;
  // 排除物品 is treated as absent, which lets a caller test a swap before the old piece has left.
  for (auto& 袋 : 确保背包物品存在()->各袋()) 各网格.emplace_back(袋.每行格数, 袋.格数, 袋.物品, 排除物品);
  for (auto& item : 物品列表) {
    if (!item || !item->数据) continue;
    auto& 专用 = 各网格[背包类::对应袋(item->数据->物品类型)];
    // 占一处 takes cells in these temporary grids, so each piece is tested with the earlier ones in
    // place while the real bags stay unchanged.
    if (专用.占一处(*item->数据) || 各网格[背包类::通用].占一处(*item->数据)) continue;
    放不下物品 = item;
    return false;
  }
  return true;
}
