/*
 * Prices an item: its own positive setting, or a tenth of its value, at least 1.
 */
#include "贤者之塔面板逻辑.hpp"
#include "../../data/物品配置.hpp"
#include "../../platform/数值.hpp"

// 未写：面板本身

int 贤者之塔面板逻辑::获取兑换价格(const 物品配置* 配置) {
  if (!配置) return 0;
  return 配置->贤者石兑换价 > 0 ? 配置->贤者石兑换价 : std::max(1, 数值::取整(float(配置->价值) / 10));
}
