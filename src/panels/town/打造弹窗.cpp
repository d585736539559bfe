/*
 * Holds what the crafting popups share: checking the item, paying, marking prices, closing and
 * showing the icon. A derived popup sets _物品, which 当前阶 and 装备变了 read.
 */
#include "打造弹窗.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/节点.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/歇手.hpp"
#include "../../ui/界面动效.hpp"
#include "装备面板逻辑.hpp"

bool 打造弹窗::是装备(const 物品& 物) { return 物 && 物->数据 && 物->数据->物品类型 == 物品类型::装备; }

// Clamped to 1 to 6: tier 0 gives 1, tier 9 gives 6, and no item gives 1.
int 打造弹窗::当前阶() const { return _物品 ? 数值::夹(_物品->境界, 1, 6) : 1; }

void 打造弹窗::关闭() {
  if (!本节点()->激活中()) return;
  // The callback runs after the exit animation, so it holds a handle and checks that the node
  // still exists.
  界面动效::面板退场(本节点(), [窗 = 句柄(本节点())] {
    if (窗) 窗->隐藏();
  });
}

void 打造弹窗::让出() {
  界面动效::面板收场立即(本节点());
  本节点()->隐藏();
}

bool 打造弹窗::付清(const 价钱& 价) {
  auto& 玩家 = *玩家数据::Instance();
  std::string 缺;
  // Each currency is checked before any is taken, so a refusal costs nothing. Only the first
  // shortage is named, in the order 余烬, 金币, 神辉.
  if (玩家.余烬 < 价.余烬) 缺 = 文本::格式("余烬不足，需要 {0}", 价.余烬);
  else if (玩家.金币 < 价.金币) 缺 = "金币不足，需要 " + 静态工具::格式化大数(价.金币);
  else if (玩家.神辉 < 价.神辉) 缺 = 文本::格式("神辉不足，需要 {0}", 价.神辉);
  if (!缺.empty()) return UI管理器::提示(缺), false;
  玩家.余烬 -= 价.余烬;
  玩家.金币 -= 价.金币;
  玩家.神辉 -= 价.神辉;
  歇手();
  return true;
}

std::string 打造弹窗::标价(int 要, int 玩家数据::*钱) {
  auto* 玩家 = 玩家数据::Instance();
  auto 文 = "X" + 静态工具::格式化大数(要);
  // The member pointer picks the currency to compare; without a player the price stays uncoloured.
  return 玩家 && 玩家->*钱 < 要 ? "<color=#FF8C6C>" + 文 + "</color>" : 文;
}

void 打造弹窗::装备变了() {
  玩家数据::Instance()->重算装备持有者(_物品.get());
  if (auto* 面板 = 装备面板逻辑::Instance()) 面板->刷新名字与属性加成();
}

void 打造弹窗::显示图标(const 精灵* 图, 向量2 容得下) const {
  if (!装备图标) return;
  装备图标->设精灵(图);
  // Without a sprite the image is switched off, so no blank square is drawn.
  装备图标->设启用(图 != nullptr);
  if (图) 静态工具::适配图片尺寸(装备图标->本节点(), 图, 容得下.x, 容得下.y);
}
