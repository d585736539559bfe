/*
 * Moves items from the bags to warehouse pages and keeps the page selector in step with them. The
 * dropdown is rebuilt from the player's pages, and its position is turned back into a page for
 * display, for the top-switch callback, or as the preferred target of stocking. Stocking walks the
 * cached bags, passes over regions the player marked, and finally refreshes the warehouse views.
 */
#include "../../data/物品实例.hpp"
#include "../../frontend/存档管理器.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/场景查找.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/行列表.hpp"
#include "../../player/仓库容器.hpp"
#include "../../player/容器类.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/歇手.hpp"
#include "../town/仓库面板逻辑.hpp"
#include "背包面板逻辑.hpp"

// 背包与仓库之间：选哪一页、一键入库、入库时跳过哪几栏。

std::string 背包面板逻辑::仓库显示名(const 仓库容器* 页) {
  if (!页) return "无仓库";
  return 页->仓库显示名.empty() ? 文本::格式("{0}号仓库", 页->仓库Id) : 页->仓库显示名;
}

// Empty entries are left out, so every position used here counts within this filtered list, not
// within 仓库列表.
static std::vector<std::shared_ptr<仓库容器>> 各页() {
  auto* 玩家 = 玩家数据::Instance();
  std::vector<std::shared_ptr<仓库容器>> 出;
  if (玩家)
    for (auto& 页 : 玩家->仓库列表)
      if (页) 出.push_back(页);
  return 出;
}

// ---- 仓库栏 ----

void 背包面板逻辑::设置仓库栏模式(仓库栏模式 新模式) {
  if (模式 != 新模式) {
    模式 = 新模式;
    // Forget the last reported page, because positions mean something else in another mode.
    上次顶部选中 = -1;
    应用场景按钮显隐();
  }
  刷新仓库栏下拉();
  应用仓库栏选择();
}

void 背包面板逻辑::刷新仓库栏下拉() {
  if (!仓库栏下拉) return;
  std::vector<std::string> 各项;
  if (模式 == 仓库栏模式::页面切换) 各项.push_back("背包页");
  for (auto& 页 : 各页()) 各项.push_back(仓库显示名(页.get()));
  if (各项.empty()) 各项.push_back("无仓库");
  // Read before the options are replaced, then clamped: an old position of 5 with 3 options
  // becomes 2.
  int 原选 = 仓库栏下拉->值();
  仓库栏下拉->设选项(各项);
  仓库栏下拉->静默设值(数值::夹(原选, 0, int(各项.size()) - 1));
}

void 背包面板逻辑::刷新全部仓库栏下拉() {
  for (auto* 一个 : 场景::找全部<背包面板逻辑>(true)) 一个->刷新仓库栏下拉();
}

背包面板逻辑::仓库 背包面板逻辑::当前选中仓库(const 玩家数据* 玩家) const {
  if (!玩家 || !仓库栏下拉) return nullptr;
  auto 页们 = 各页();
  // In 页面切换 position 0 is the bag, giving -1 and so null, while position 2 gives page 1. In 顶部切换
  // position 2 stays 2.
  int 位 = 仓库栏下拉->值() - (模式 == 仓库栏模式::顶部切换 ? 0 : 1);
  return 位 >= 0 && 位 < int(页们.size()) ? 页们[size_t(位)] : nullptr;
}

void 背包面板逻辑::应用仓库栏选择() {
  auto 页 = 模式 == 仓库栏模式::页面切换 ? 当前选中仓库(玩家数据::Instance()) : nullptr;
  若有::显示(背包页根, !页);
  若有::显示(仓库页根, 页 != nullptr);
  if (!页) return;
  若有::设文本(仓库页标题, 仓库显示名(页.get()));
  if (!仓库页容器) return;
  // Compared before the list is replaced; refreshing the same page must not throw the player back
  // to the top.
  bool 换页 = !仓库页容器->容器内物品.同一张(页->物品列表);
  仓库页容器->容器内物品 = 页->物品列表;
  仓库页容器->容器类型 = 0;
  仓库页容器->打开容器();
  if (换页) 行列表::回到顶上(仓库页容器);
}

void 背包面板逻辑::刷新仓库页显示() {
  if (模式 == 仓库栏模式::页面切换) 应用仓库栏选择();
}

void 背包面板逻辑::仓库栏变化(int 位) {
  if (模式 == 仓库栏模式::页面切换) return 应用仓库栏选择();
  auto 页们 = 各页();
  if (模式 == 仓库栏模式::隐藏 || 页们.empty()) return;
  位 = 数值::夹(位, 0, int(页们.size()) - 1);
  // The callback hears of a page only when it differs from the last one recorded.
  if (std::exchange(上次顶部选中, 位) != 位 && 仓库栏顶部切换回调) 仓库栏顶部切换回调(页们[size_t(位)]);
}

bool 背包面板逻辑::下拉与仓库列表不一致() const {
  std::vector<std::string> 应有;
  for (auto& 页 : 各页()) 应有.push_back(仓库显示名(页.get()));
  // Comparing names catches a renamed page as well as an added or removed one.
  return 仓库栏下拉->选项() != 应有;
}

void 背包面板逻辑::同步仓库栏选中(const 仓库& 页) {
  auto 页们 = 各页();
  if (模式 != 仓库栏模式::顶部切换 || !仓库栏下拉) return;
  if (下拉与仓库列表不一致()) 刷新仓库栏下拉();
  auto 处 = std::find(页们.begin(), 页们.end(), 页);
  if (处 == 页们.end()) return;
  // Recorded before the dropdown is set, so a change event for this position finds nothing new to
  // report.
  上次顶部选中 = int(处 - 页们.begin());
  仓库栏下拉->设值(上次顶部选中);
}

// ---- 入库 ----

namespace {
struct 区域 {
  const char* 名;
  int 容器类型;
  bool 玩家数据::*跳过;
};
// The position in this table is the argument of 切换区域勾选 and the slot in 区域勾选图像; 食材 stands before
// 消耗品 although its type number is higher.
constexpr 区域 各区域[]{{"通用", 0, &玩家数据::入库跳过通用}, {"装备", 2, &玩家数据::入库跳过装备},
                     {"食材", 4, &玩家数据::入库跳过食材}, {"消耗品", 3, &玩家数据::入库跳过消耗品}};
}  // namespace

static bool 要跳过(const 玩家数据& 玩家, int 容器类型) {
  for (auto& 区 : 各区域)
    if (区.容器类型 == 容器类型) return 玩家.*区.跳过;
  return false;
}

void 背包面板逻辑::刷新区域勾选显示() {
  auto* 玩家 = 玩家数据::Instance();
  for (size_t 位 = 0; 位 < std::size(各区域); ++位) {
    // With no player loaded, the last two regions, 食材 and 消耗品, are drawn as skipped.
    bool 跳过 = 玩家 ? 玩家->*各区域[位].跳过 : 位 >= 2;
    if (auto* 图 = 跳过 ? 勾选精灵 : 未勾选精灵) 若有::设精灵(区域勾选图像[位], 图);
  }
}

void 背包面板逻辑::切换区域勾选(int 区域) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || 区域 < 0 || 区域 >= int(std::size(各区域))) return;
  auto& 区 = 各区域[区域];
  bool 跳过 = 玩家->*区.跳过 = !(玩家->*区.跳过);
  歇手();  // 按重了，别又拨回去
  刷新区域勾选显示();
  存档管理器::自动保存(true);
  UI管理器::提示(std::string(区.名) + (跳过 ? "栏已勾选：入库时跳过" : "栏已取消勾选：参与入库"));
}

void 背包面板逻辑::批量入库() {
  auto* 玩家 = 玩家数据::Instance();
  确保容器缓存();
  if (!玩家 || !玩家->背包物品 || 背包容器缓存.empty()) return;
  if (玩家->仓库列表.空()) return UI管理器::提示("先去仓库页新建仓库，再回来入库");
  auto 优先 = 当前选中仓库(玩家);
  int 试过 = 0, 存入 = 0, 配方 = 0;
  bool 有东西 = false;
  for (auto& 格子 : 背包容器缓存) {
    if (!格子) continue;
    // Noted before the skip test, so the closing message can tell empty bags from bags that were
    // all skipped.
    有东西 |= !格子->容器内物品.空();
    if (要跳过(*玩家, 格子->容器类型)) continue;
    int 原存 = 存入;
    for (auto 物 : 格子->容器内物品) {
      if (!物) continue;
      ++试过;
      int 解锁 = 0;
      if (!玩家->静默放入仓库(物, 优先, &解锁)) continue;
      格子->删除物品(物);
      ++存入;
      配方 += 解锁;
    }
    // Tidy a bag only if something left it; the others keep their layout.
    if (存入 > 原存) 格子->整理容器();
  }
  if (试过 == 0) return UI管理器::提示(有东西 ? "没有可入库的物品（勾选的区域会跳过入库）" : "背包是空的，没有可入库的物品");
  auto 说 = 文本::格式("入库完成：{0}/{1} 件已存入仓库", 存入, 试过);
  // With 5 tried and 3 stored, the message reports 2 left in the bag.
  if (存入 < 试过) 说 += 文本::格式("，仓库放不下，{0} 件留在背包", 试过 - 存入);
  if (配方 > 0) 说 += 文本::格式("；解锁锻造配方 {0} 个", 配方);
  UI管理器::提示(说);
  歇手();
  刷新仓库页显示();
  仓库面板逻辑::物品变动之后();
}
