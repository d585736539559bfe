/*
 * Shows one recipe as a clickable cell, with its product's picture and name, and dims the picture
 * while the player lacks materials.
 */
#include "装备配方格子逻辑.hpp"
#include "../../data/物品配置.hpp"
#include "../../data/配方配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"

登记组件(装备配方格子逻辑)

void 装备配方格子逻辑::初始化(const 配方配置* 新配方, std::function<void()> 点击时) {
  配方 = 新配方;
  // Bound before the early return, so a cell without a recipe or product still takes clicks.
  若有::点击时(点击按钮, std::move(点击时));
  if (!配方 || !配方->成品) return;
  若有::设精灵(装备图, 配方->成品->物品图标);
  if (装备图 && 配方->成品->物品图标) 静态工具::适配图片尺寸(装备图->本节点(), 配方->成品->物品图标, 150, 200);
  若有::设文本(装备名称, 文本::替换(配方->成品->物品名, " [", "\n["));  // 格子窄，照意思折行
  刷新材料状态();
}

void 装备配方格子逻辑::刷新材料状态() {
  auto* 玩家 = 玩家数据::Instance();
  // Without player data the tint is left as it was.
  if (玩家) 若有::设颜色(装备图, 玩家->配方材料是否足够(配方) ? 色彩{} : 色彩{0.5f, 0.5f, 0.5f, 0.7f});
}

void 装备配方格子逻辑::设置选中(bool 选中) { 若有::显示(选中框, 选中); }
