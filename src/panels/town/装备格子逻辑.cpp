/*
 * Shows one equipment slot: the worn item's icon, or a default one when empty, over a background
 * for its grade. 设装备 stores the item and redraws both; it doesn't test 能否装备, so callers check that
 * first.
 */
#include "装备格子逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/装备配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/节点.hpp"
#include "../../player/静态工具.hpp"

登记组件(装备格子逻辑)

bool 装备格子逻辑::能否装备(const 物品实例* 物品) const {
  auto* 配置 = 物品 ? dynamic_cast<const 装备配置*>(物品->数据) : nullptr;
  // The slot must match exactly; null or anything that isn't equipment is refused.
  return 配置 && 配置->装备部位 == 部位;
}

bool 装备格子逻辑::是双手武器(const 物品实例* 物品) {
  auto* 配置 = 物品 ? dynamic_cast<const 装备配置*>(物品->数据) : nullptr;
  return 配置 && (配置->装备类型 == 装备类型::双手大剑 || 配置->装备类型 == 装备类型::双手法杖);
}

void 装备格子逻辑::设装备(std::shared_ptr<物品实例> 物) {
  _装备 = std::move(物);
  刷新显示();
}

// 图标放进多大的框里：穿着东西时，空着时。
static 向量2 图标框(装备部位 部位, bool 空着) {
  switch (部位) {
    case 装备部位::躯干: return 空着 ? 向量2{180, 180} : 向量2{180, 190};
    case 装备部位::武器:
    case 装备部位::副手: return 空着 ? 向量2{190, 190} : 向量2{180, 190};
    case 装备部位::戒指:
    case 装备部位::项链:
    case 装备部位::耳环: return 空着 ? 向量2{120, 120} : 向量2{130, 130};
    default: return 空着 ? 向量2{160, 160} : 向量2{180, 180};
  }
}

void 装备格子逻辑::刷新显示() {
  刷新品质背景();
  auto* 图 = _装备 ? _装备->显示图标() : 默认图标;
  if (!装备图标) return;
  装备图标->设精灵(图);
  auto* 配置 = _装备 ? dynamic_cast<const 装备配置*>(_装备->数据) : nullptr;
  // Without a sprite, or for a worn item that isn't equipment, the image keeps its earlier size.
  if (!图 || (_装备 && !配置)) return;
  // A worn item is sized by its own slot, an empty cell by the cell's.
  向量2 框 = 图标框(配置 ? 配置->装备部位 : 部位, !_装备);
  静态工具::适配图片尺寸(装备图标->本节点(), 图, 框.x, 框.y);
}

const 精灵* 装备格子逻辑::取品阶框(int 品阶) const {
  switch (品阶) {
    case 2: return 蓝框;
    case 3: return 紫框;
    case 4: return 金框;
    case 5: return 红框;
    // Grade 1 and values outside 2 to 5 use green.
    default: return 绿框;
  }
}

void 装备格子逻辑::刷新品质背景() {
  if (!品质背景) return;
  bool 有 = _装备 && _装备->数据;
  auto* 框 = 有 ? 取品阶框(_装备->品阶) : nullptr;
  品质背景->设精灵(框);
  // Empty is transparent; a frame is drawn untinted; a missing frame falls back to the grade's
  // plain colour.
  品质背景->设颜色(!有 ? 色彩{1, 1, 1, 0} : 框 ? 色彩{1, 1, 1, 1} : 静态工具::获取品阶颜色(_装备->品阶));
}
