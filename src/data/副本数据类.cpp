/*
 * Derives a dungeon's floor range from the per-dungeon table and picks container sprites.
 */
#include "副本数据类.hpp"
#include "../platform/数值.hpp"
#include "容器品质权重配置.hpp"
#include "敌人配置.hpp"
#include <numeric>

登记组件(副本数据类)

int 副本数据类::推算起始层(int 副本编号) {
  int 之前 = 数值::夹(副本编号 - 1, 0, int(每副本层数表.size()));
  // The sum starts at 1, so dungeon 3 begins at 1 + 5 + 5 = 11 and ends at 11 + 7 - 1 = 17.
  return std::accumulate(每副本层数表.begin(), 每副本层数表.begin() + 之前, 1);
}

int 副本数据类::推算结束层(int 副本编号) {
  return 推算起始层(副本编号) + 数值::取表(每副本层数表, 副本编号 - 1) - 1;
}

int 副本数据类::起始层() const { return std::max(最低层数, 1); }
int 副本数据类::结束层() const { return std::max({最低层数, 最高层数, 1}); }

const 精灵* 副本数据类::取容器外观(容器等级 等级, bool 打开) const {
  size_t 位 = size_t(容器外观索引(等级, 打开));
  return 位 < 容器外观.size() ? 容器外观[位] : nullptr;
}
