/*
 * Stocks the wandering merchant and sets up the two gambling tables for one tile. The merchant's
 * goods are rolled when the tile has none and stored on the floor, so a later visit finds the same
 * goods and prices. Both gambling handlers open their own panel, then share 摆开赌局, which gives the
 * panel the tile's stash as its prize container. The merchant panel and the prize container get a
 * callback that ends in 收尾, so the views redraw.
 */
#include "副本探险控制.hpp"
#include "副本面板.hpp"
#include "../../data/消耗品配置.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品数据管理器.hpp"
#include "../../data/装备配置.hpp"
#include "../../panels/town/容器面板逻辑.hpp"
#include "../../panels/town/晶片赌博面板逻辑.hpp"
#include "../../panels/town/装备赌博面板逻辑.hpp"
#include "../../panels/town/迷宫商人面板逻辑.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/随机.hpp"
#include "../副本层数据.hpp"
#include "../副本环境管理器.hpp"

// ---- 货架：每一类不重复地摆几件 ----
using 货池 = std::vector<const 物品配置*>;

static 货池 本境装备(int 境界) {
  static constexpr size_t 至少几种 = 4;
  auto 全部 = 物品数据管理器::获取物品列表(物品类型::装备), 合境 = 全部;
  std::erase_if(合境, [&](auto* 物) { return 物->境界 != 境界; });
  // With 3 kinds of the right 境界 the whole equipment list is used instead; with 4 the matching
  // ones stay, just enough to fill 4 places without repeats.
  return 合境.size() < 至少几种 ? 全部 : 合境;
}
// 探路与回城的卷轴不卖。
static 货池 本境消耗品(int 境界) {
  auto 全部 = 物品数据管理器::获取物品列表(物品类型::消耗品);
  std::erase_if(全部, [&](auto* 物) {
    auto* 消耗品 = dynamic_cast<const 消耗品配置*>(物);
    // The cast can give null, so 效果 is read only when it succeeds.
    return 物->境界 != 境界 || 物->隐藏获取() || (消耗品 && (消耗品->效果 == "探查" || 消耗品->效果 == "回城"));
  });
  return 全部;
}
// Asks whether the name exists before fetching it; an unknown name gives an empty pool and its
// shelf row stays bare.
static 货池 一种(std::string_view 名) { return 物品数据管理器::是否存在物品(名) ? 货池{物品数据管理器::获取物品数据(名)} : 货池{}; }

static const struct 货架行 {
  货池 (*货)(int 境界);
  int 数量;
  float (*售价)(const 物品配置*);
  // Rows that name no grade pass -1 on to the goods.
  int 预设品阶 = -1;
} 货架表[]{
    {本境装备, 4, [](auto* 物) { return float(商人货品::计算售价(物)) * 10; }, 5},
    {[](int) { return 物品数据管理器::获取物品列表(物品类型::技能晶石); }, 4, [](auto* 物) { return float(商人货品::计算售价(物)); }},
    {[](int) { return 物品数据管理器::获取物品列表(物品类型::转职晶石); }, 4, [](auto* 物) { return float(商人货品::计算售价(物)); }},
    {本境消耗品, 4, [](auto* 物) { return float(物->价值) * 随机::小数(2, 3); }},
    {[](int) { return 一种("魔导零件"); }, 1, [](auto* 物) { return float(物->价值) * 5; }},
    {[](int) { return 一种("帝国奖赏文书"); }, 1, [](auto* 物) { return float(物->价值) * 5; }},
};

static std::shared_ptr<商人节点状态> 确保商人货架(const 探险现场& 处) {
  // Rolling again here would change stock and prices at each visit.
  if (auto 已有 = 处.层->获取商人状态(处.格)) return 已有;
  auto 新 = std::make_shared<商人节点状态>();
  新->已生成 = true;
  for (auto& 行 : 货架表) {
    auto 池 = 行.货(处.探险->本副本级别());
    // The empty test ends a row early: a pool of 2 fills 2 of 4 places.
    for (int 件 = 0; 件 < 行.数量 && !池.empty(); ++件) {
      auto 选中 = 池.begin() + 随机::整数(0, int(池.size()));
      新->货品.添加(std::make_shared<商人货品>(商人货品{*选中, 数值::取整(行.售价(*选中)), 1, 行.预设品阶}));
      // Removing the pick keeps a kind from appearing twice in its row. It comes last because
      // erasing invalidates 选中.
      池.erase(选中);
    }
  }
  // Each item rolls for itself. With 概率 30 a roll of 0.25 counts as 25 and earns the discount; a
  // price of 100 at 倍率 0.8 becomes 80, and a discounted price never drops below 1.
  if (int 概率 = 副本环境管理器::商人折扣概率(); 概率 > 0)
    for (auto& 货 : 新->货品)
      if (货->售价 > 0 && 随机::零到一() * 100 < float(概率)) 货->售价 = std::max(数值::取整(float(货->售价) * 副本环境管理器::商人折扣倍率()), 1);
  处.层->设置商人状态(处.格, 新);
  return 新;
}

static std::function<void()> 回到探险(const 探险现场& 处) {
  // The run is tested when the callback is called, since it may be gone by then.
  return [探险 = 处.探险] {
    if (探险) 探险->收尾();
  };
}
void 副本探险控制::处理迷宫商人节点(探险现场 处) {
  auto 货架 = 确保商人货架(处);
  if (auto* 面板 = 打开副本面板<迷宫商人面板逻辑>("迷宫商人面板"))
    面板->打开迷宫商人面板(货架, 处.层->获取节点暂存(处.格), 回到探险(处));
}

// ---- 赌博：赢来的留在这一格，什么时候拿都行 ----
static void 摆开赌局(探险现场 处, 赌博面板* 面板, const std::string& 面板名, const std::string& 奖品标题) {
  if (!面板) {
    日志::警告(文本::格式("缺少{0}：请确认 UI管理器 能打开它", 面板名));
    return 处.探险->提示(文本::格式("缺少{0}预制体", 面板名));
  }
  // The same stash is given to the gambling panel and to the prize container, so both show what
  // lies on this tile.
  auto 奖品 = 处.层->获取节点暂存(处.格);
  // Captures copies, as the panel calls this long after the function has returned.
  面板->拿去回调 = [=] {
    if (auto* 容器 = 打开副本面板<容器面板逻辑>("容器面板"))
      容器->打开容器(奖品标题, 容器等级::普通容器, 奖品, [回 = 回到探险(处)](auto) { 回(); }, 210, 7);
  };
  面板->设置赌博容器(奖品);
}
void 副本探险控制::处理装备赌博节点(探险现场 处) {
  auto* 面板 = UI管理器::Instance() ? UI管理器::Instance()->打开装备赌博面板() : nullptr;
  // A null panel is left to 摆开赌局, which logs it and tells the player.
  if (面板) 面板->设置赌博境界(本副本级别());
  摆开赌局(处, 面板, "装备赌博面板", "装备赌博");
}
void 副本探险控制::处理晶片赌博节点(探险现场 处) {
  摆开赌局(处, UI管理器::Instance() ? UI管理器::Instance()->打开晶片赌博面板() : nullptr, "晶片赌博面板", "随机晶片");
}
