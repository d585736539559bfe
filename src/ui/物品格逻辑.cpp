/*
 * Fills an item cell; both item overloads reduce to 设图, and a null item clears the icon.
 */
#include "物品格逻辑.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/图像.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/若有.hpp"
#include "../platform/资源.hpp"

登记组件(物品格逻辑)

const 精灵* 物品格逻辑::品质精灵(int 品阶) {
  static constexpr const char* 各图[] = {"精灵/UI/绿", "精灵/UI/蓝", "精灵/UI/紫", "精灵/UI/金", "精灵/UI/红"};
  // Grade 1 takes index 0 and grade 5 index 4; other grades have no background.
  return 品阶 >= 1 && 品阶 <= 5 ? 资源::取精灵(各图[品阶 - 1]) : nullptr;
}

void 物品格逻辑::设图(const 精灵* 图, int 品阶, int 数) {
  若有::设精灵(品质底, 品质精灵(品阶));
  若有::设精灵(图标, 图);
  // Writing an empty text also removes the number left from a previous item.
  若有::设文本(数量, 数 > 1 ? 文本::数(数) : "");
}
void 物品格逻辑::设物品(const 物品实例* 物, int 数) { 设图(物 ? 物->显示图标() : nullptr, 物 ? 物->品阶 : 0, 数); }
void 物品格逻辑::设物品(const 物品配置* 配置, int 品阶, int 数) { 设图(配置 ? 配置->物品图标 : nullptr, 品阶, 数); }
