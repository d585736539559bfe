/*
 * Fills the merchant's stock and makes the automatic purchases. Restocking clears the old goods,
 * adds the required ones, then draws at random for each realm up to the player's. The purchases
 * come last, taking marked goods straight into the warehouse and out of stock. The stock and the
 * marks are both kept in the player's data.
 */
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../frontend/存档管理器.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/随机.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../ui/UI管理器.hpp"
#include "商会面板逻辑.hpp"
#include <set>

using 货单 = std::vector<const 物品配置*>;

template <class 判断> static 货单 挑出(货单 池, const 判断& 合用) {
  // The pool arrives by value, so filtering leaves the caller's list untouched.
  std::erase_if(池, [&](auto* 物品) { return !合用(*物品); });
  return 池;
}

货单 商会面板逻辑::获取随机池商品() const {
  std::set<const 物品配置*> 见过;
  货单 出;
  for (auto* 物品 : 随机商品池) {
    if (!物品 || 物品->物品名 == 采购文书名 || 物品->隐藏获取()) continue;
    bool 合规 = 物品->境界 >= 0 && 物品->境界 <= 6 && 物品->物品类型 >= 物品类型::材料 && 物品->物品类型 <= 物品类型::杂物;
    // Repeats in 随机商品池 count once, so listing an item twice does not raise its odds.
    if (合规 && 见过.insert(物品).second) 出.push_back(物品);
  }
  return 出;
}

void 商会面板逻辑::随机添加商品(const 货单& 池, int 次数) {
  // Drawn items stay in the pool, so one item can be stocked several times.
  for (int 次 = 0; 次 < 次数 && !池.empty(); ++次) 玩家数据::Instance()->随机商品.添加(随机::选一(池));
}

// 本阶的晶石；一种也没有时，不高于玩家境界的都行。
static 货单 取本阶晶石池(const 货单& 池, int 阶, int 玩家境界, 物品类型 类型) {
  // Realm 0 fits every tier.
  auto 本阶 = 挑出(池, [&](auto& 物) { return 物.物品类型 == 类型 && (物.境界 == 0 || 物.境界 == 阶); });
  return !本阶.empty() ? 本阶 : 挑出(池, [&](auto& 物) { return 物.物品类型 == 类型 && 物.境界 <= 玩家境界; });
}

void 商会面板逻辑::刷新商品() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return;
  // Held between 1 and 6, so a realm of 0 still stocks tier 1.
  int 境界 = 数值::夹(玩家->境界(), 1, 6);
  玩家->随机商品.清空();
  for (auto* 物品 : 必需商品)
    if (物品 && !物品->隐藏获取() && 物品->境界 <= 境界) 玩家->随机商品.添加(物品);
  auto 池 = 获取随机池商品();
  // Each tier draws separately: at realm 3 with 2 extra goods, that is 12 ordinary, 2 skill and 1
  // profession item per tier, 45 in all if no pool is empty.
  for (int 阶 = 1; 阶 <= 境界; ++阶) {
    auto 寻常 = 挑出(池, [&](auto& 物) {
      return (物.境界 == 0 || 物.境界 == 阶) && 物.物品类型 != 物品类型::技能晶石 && 物.物品类型 != 物品类型::转职晶石;
    });
    随机添加商品(寻常, 10 + 玩家->额外商品数);
    随机添加商品(取本阶晶石池(池, 阶, 境界, 物品类型::技能晶石), 2);
    随机添加商品(取本阶晶石池(池, 阶, 境界, 物品类型::转职晶石), 1);
  }
  执行自动采购();
}

// ---- 自动采购 ----

货单 商会面板逻辑::获取当前阶段可刷新商品() const {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return {};
  货单 全部 = 必需商品;
  for (auto* 物品 : 获取随机池商品()) 全部.push_back(物品);
  std::set<const 物品配置*> 见过;
  int 境界 = 数值::夹(玩家->境界(), 1, 6);
  // The insertion test stands last, so only goods that passed the others are remembered; of
  // duplicates the first stays.
  std::erase_if(全部, [&](auto* 物) { return !物 || 物->隐藏获取() || 物->境界 > 境界 || !见过.insert(物).second; });
  std::ranges::stable_sort(全部, {}, [](auto* 物) { return std::tie(物->物品类型, 物->品阶, 物->境界, 物->物品名); });
  return 全部;
}

bool 商会面板逻辑::是自动采购(const 物品配置* 物品) const {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 物品 && 玩家->自动采购列表.含有(物品);
}

// 只进仓库各页：临时仓库不存档，付出去的钱却存。
void 商会面板逻辑::执行自动采购() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || 玩家->自动采购列表.空()) return;
  // The candidates are a list of their own, so removing goods from stock below does not disturb
  // the loop.
  auto 候选 = 挑出(玩家->随机商品.全部(), [&](auto& 物) { return 是自动采购(&物); });
  std::ranges::stable_sort(候选, {}, &物品配置::价值);
  int 件数 = 0, 花费 = 0;
  bool 满了 = false;
  for (auto* 物品 : 候选) {
    // Sorted from cheapest, so the first item out of reach means the rest are too.
    if (玩家->金币 < 物品->价值) break;
    // Stored before it is paid for: a full warehouse stops the purchases without costing gold for
    // this item.
    if ((满了 = !玩家->静默放入仓库(std::make_shared<物品实例>(物品), nullptr))) break;
    玩家->金币 -= 物品->价值;
    花费 = 数值::相加(花费, 物品->价值);
    玩家->随机商品.移除(物品);
    ++件数;
  }
  if (件数 > 0) 存档管理器::自动保存(true);
  if (满了)
    UI管理器::提示(件数 == 0 ? "自动采购失败：仓库已满" : 文本::格式("自动采购：已购入 {0} 件，仓库已满中止", 件数));
  else if (件数 > 0)
    UI管理器::提示(文本::格式("自动采购：购入 {0} 件，花费 {1} 金币", 件数, 静态工具::格式化大数(花费)));
}
