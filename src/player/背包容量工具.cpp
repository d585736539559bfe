/*
 * Fits a shown bag to the backpack's current slot count, moving items that no longer fit into the
 * warehouse before the grid is resized and reopened.
 */
#include "背包容量工具.hpp"
#include "../data/物品实例.hpp"
#include "../platform/节点.hpp"
#include "占用网格.hpp"
#include "背包类.hpp"
#include "静态工具.hpp"

int 背包容量工具::对应格数(int 容器类型, const 背包类* 背包) {
  if (!背包) return -1;
  switch (容器类型) {
    case 0: return 背包->通用格子数;
    case int(物品类型::装备): return 背包->装备格子数;
    case int(物品类型::消耗品): return 背包->消耗品格子数;
    case int(物品类型::食材): return 背包->食材格子数;
    default: return -1;
  }
}

bool 背包容量工具::物品越出容量(const 物品实例* 物品, int 容量, int 每行格数) {
  if (!物品 || 每行格数 <= 0) return false;
  if (容量 <= 0 || !物品->已放置()) return true;
  占地 地 = 占用网格::所占(*物品);
  int 末行 = 物品->起始行 + 地.高 - 1, 末列 = 物品->起始列 + 地.宽 - 1;
  // With 5 per row and capacity 12, a last cell at row 2, column 1 is number 11 and fits; column 2
  // is 12 and doesn't.
  return 末列 >= 每行格数 || 末行 * 每行格数 + 末列 >= 容量;
}

void 背包容量工具::移出越界物品(容器类* 容器, int 目标格子数) {
  if (!容器) return;
  for (auto& 物品 : 容器->容器内物品) {
    if (物品->起始行 < 0 || !物品越出容量(物品.get(), 目标格子数, 容器->每行最多格数)) continue;
    容器->删除物品(物品);
    物品->离开格子();
    // An item the warehouse refuses must not be lost, so it stays in the container's list without
    // a cell.
    if (!静态工具::放入仓库(物品)) 容器->留在表里(物品);
  }
}

void 背包容量工具::应用容量到容器(容器类* 容器, const 背包类* 背包) {
  if (!容器 || 容器->不参与四袋) return;
  int 格数 = 对应格数(容器->容器类型, 背包);
  if (格数 < 0 || (格数 == 容器->容器格子数量 && 容器->有格子())) return;
  移出越界物品(容器, 格数);
  容器->容器格子数量 = 格数;
  if (容器->本节点()->激活中()) 容器->打开容器();
}
