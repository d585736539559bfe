/*
 * Draws one crystal slot and judges drops onto it. The crystal isn't stored here; it is fetched
 * from the manager by the card's type and the slot index.
 */
#include "魔导晶片槽逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../progression/魔导器管理器.hpp"
#include "魔导器卡片.hpp"

登记组件(魔导晶片槽逻辑)

魔导器类型 魔导晶片槽逻辑::类型() const {
  auto* 卡片 = 本节点()->向上取<魔导器卡片>();
  return 卡片 ? 卡片->类型() : 魔导器类型::背包;
}

魔导晶片槽逻辑::物品 魔导晶片槽逻辑::晶片() const { return 魔导器管理器::获取槽位晶片(类型(), 槽位索引); }

void 魔导晶片槽逻辑::刷新(bool 已解锁) {
  // A locked slot counts as empty, so no crystal is shown in it.
  auto 物 = 已解锁 ? 晶片() : nullptr;
  auto* 配置 = 物 ? dynamic_cast<const 魔导晶片配置*>(物->数据) : nullptr;
  若有::显示(晶片图标, 配置 != nullptr);
  if (配置) 若有::设精灵(晶片图标, 配置->取品阶图标(物->品阶));
  若有::显示(锁图标, !已解锁);
  if (auto* 图 = 配置 && 金色槽图 ? 金色槽图 : 普通槽图) 若有::设精灵(底图, 图);
  if (底图) 底图->设透明度(已解锁 ? 1 : 0.3f);
}

bool 魔导晶片槽逻辑::能否拖拽放置(const 物品& 物, const 魔导晶片槽逻辑* 来源槽) const {
  // Dropping onto its own slot is accepted without further checks; a null item is refused.
  if (!物 || 来源槽 == this) return 物 != nullptr;
  std::string 原因;
  if (!魔导器管理器::可以镶嵌或替换(类型(), 槽位索引, 物, 原因)) return false;
  auto 原有 = 晶片();
  // For a swap, the crystal already here must also fit the slot the other one came from.
  return !来源槽 || !原有 || 魔导器管理器::可以镶嵌或替换(来源槽->类型(), 来源槽->槽位索引, 原有, 原因);
}
