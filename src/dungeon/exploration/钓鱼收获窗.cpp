/*
 * Fills the catch window from the current expedition's 渔获 whenever the component is enabled, then
 * makes the fish icon and the new-catch mark pop in. Without a current expedition it leaves the
 * window as it is.
 */
#include "钓鱼收获窗.hpp"
#include "../../battle/controller/战斗菜单.hpp"
#include "../../data/钓鱼小游戏配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/补间.hpp"
#include "../../progression/鱼尺寸表.hpp"
#include "../../ui/物品格逻辑.hpp"
#include "副本探险控制.hpp"

登记组件(钓鱼收获窗)

static void 蹦出来(节点* 物, float 从, float 秒, float 延迟 = 0) {
  if (!物) return;
  // Stops a scale tween left from an earlier opening, which would otherwise compete with the new
  // one.
  补间::终止(物, 补间::种类::缩放);
  物->设缩放(从);
  补间::缩放(物, 1, 秒).曲线(缓动::回弹出).延迟(延迟);
}

void 钓鱼收获窗::启用时() {
  if (!副本探险控制::当前) return;
  auto& 鱼 = 副本探险控制::当前->渔获;
  若有::设精灵(钓鱼收获品质背景, 物品格逻辑::品质精灵(鱼.品阶));
  战斗菜单::贴(*本节点(), "钓鱼收获鱼图标", 资源::取精灵("精灵/鱼/" + 鱼.鱼名), 340);
  若有::设文本(钓鱼收获鱼名, "「" + 鱼.鱼名 + "」");
  若有::设文本(钓鱼收获尺寸文本, 文本::格式("{0}cm", 鱼.厘米));
  auto* 手感 = 钓鱼小游戏配置::全局();
  若有::设精灵(钓鱼收获尺寸图标, 手感 ? 手感->取尺寸图标(鱼尺寸表::体长档(鱼.鱼名, 鱼.厘米)) : nullptr);
  若有::显示(钓鱼收获NEW标记, 鱼.第一次);
  if (钓鱼收获鱼图标) 蹦出来(钓鱼收获鱼图标->本节点(), 0.6f, 0.32f);
  蹦出来(钓鱼收获NEW标记, 0.4f, 0.3f, 0.08f);
}
