/*
 * Fills one material cell with the count held against the count needed.
 */
#include "材料格子逻辑.hpp"
#include "../../data/物品配置.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../ui/物品格逻辑.hpp"

登记组件(材料格子逻辑)

void 材料格子逻辑::初始化(const 物品配置* 材料, int 需要) {
  if (!材料) return;
  // Grade is raised to at least 1 for the frame.
  if (材料图) 材料图->设物品(材料, std::max(1, 材料->品阶));
  auto* 玩家 = 玩家数据::Instance();
  int 持有 = 玩家 ? 玩家->查询物品总数(材料) : 0;
  // Holding 2 of 5 shows red 2/5; 5 of 5 is already green.
  若有::设文本(所需数量, 文本::格式("<color={0}>{1}/{2}</color>", 持有 < 需要 ? "#FF5555" : "#77EE77", 持有, 需要));
  若有::设文本(材料名称, 材料->物品名);
  若有::设文本(材料描述, 材料->描述);
  若有::设文本(材料品级, (材料->境界 > 0 ? 静态工具::中文数字(材料->境界) : "各") + "阶迷宫掉落");
}
