/*
 * Ranks and prices guild goods, then fills the shop. The pool asset gives the candidates, 商品档次
 * decides which ones a guild level may offer, and 商品售价 applies that level's discount to 商品基准价.
 * Goods are sorted into kinds by class, effect text or name, so a new kind with its own rules
 * needs a branch in both the rank and price functions.
 */
#include "../data/技能卷轴.hpp"
#include "../data/技能配置.hpp"
#include "../data/消耗品配置.hpp"
#include "../data/职业配置.hpp"
#include "../data/转职卷轴.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "公会商品池配置.hpp"
#include "公会管理器.hpp"

登记资产(公会商品池配置)

// 给技能晶石、转职晶石、卷轴与心得各有各的价；其余按品阶与价值。
static std::string_view 卷轴效果(const 物品配置* 配置) {
  auto* 消耗品 = dynamic_cast<const 消耗品配置*>(配置);
  return 消耗品 ? std::string_view(消耗品->效果) : "";
}
static bool 是寻路卷轴(const 物品配置* 配置) { return 卷轴效果(配置) == "探查" || 卷轴效果(配置) == "回城"; }
static bool 是心得(const 物品配置* 配置) {
  return 文本::含有(配置->物品名, "职业心得") || 文本::含有(配置->物品名, "技能心得");
}
// Quality 2 to 5 becomes tier 1 to 4; quality 1 also lands on 1.
static int 心得档(const 物品配置* 配置) { return 数值::夹(配置->品阶 - 1, 1, 4); }
static int 技能档(const 技能卷轴* 卷轴) { return 卷轴->技能 ? int(卷轴->技能->品阶) : 0; }

std::vector<const 物品配置*> 公会管理器::商品候选池() {
  std::vector<const 物品配置*> 出;
  if (auto* 池 = 资源::加载<公会商品池配置>(商品池资源路径))
    for (auto* 配置 : 池->商品列表)
      if (配置 && std::find(出.begin(), 出.end(), 配置) == 出.end()) 出.push_back(配置);
  return 出;
}

int 公会管理器::商品档次(const 物品配置* 配置) {
  if (!配置) return 0;
  if (auto* 卷轴 = dynamic_cast<const 技能卷轴*>(配置)) return 技能档(卷轴) + 1;
  if (auto* 卷轴 = dynamic_cast<const 转职卷轴*>(配置)) return 卷轴->职业 && 卷轴->职业->阶级 > 职业阶级::一转 ? 5 : 4;
  if (是心得(配置)) return 心得档(配置);
  if (是寻路卷轴(配置)) return 数值::夹(配置->境界, 1, 5);
  if (卷轴效果(配置) == "刷新环境") return 3;
  return 数值::夹(配置->品阶, 1, 5);
}

int 公会管理器::商品基准价(const 物品配置* 配置) {
  // Rows are class tiers 1 to 3, columns skill qualities 0 to 3: tier 2 with quality 3 costs 250.
  static constexpr int 技能晶石价[3][4]{{10, 20, 50, 100}, {30, 50, 100, 250}, {50, 100, 200, 500}};
  static constexpr std::array 心得价{5, 10, 25, 50};
  if (!配置) return 0;
  if (auto* 卷轴 = dynamic_cast<const 技能卷轴*>(配置)) return 技能晶石价[数值::夹(卷轴->阶级档(), 1, 3) - 1][技能档(卷轴)];
  if (auto* 卷轴 = dynamic_cast<const 转职卷轴*>(配置)) return 卷轴->职业 && 卷轴->职业->阶级 < 职业阶级::二转 ? 100 : 1000;
  if (是寻路卷轴(配置)) return 20 * 数值::夹(配置->境界, 1, 6);
  if (卷轴效果(配置) == "刷新环境") return 100;
  if (是心得(配置)) return 心得价[size_t(心得档(配置) - 1)];
  return std::max(配置->价值, 1);
}

int 公会管理器::商品售价(const 物品配置* 配置, const 公会等级行* 等级) {
  int 折扣 = 等级 ? 数值::夹(等级->商品折扣百分比, 1, 100) : 100;
  // Widened to 64 bits before multiplying so a high price can't overflow. A base of 25 at 90
  // percent is 22.5, so 23.
  return std::max(数值::向上取整(float(int64_t(商品基准价(配置)) * 折扣) / 100), 1);
}

std::vector<std::string> 公会管理器::生成商品(const 公会等级行* 等级) {
  std::vector<std::string> 候选, 出;
  if (!等级) return 出;
  for (auto* 配置 : 商品候选池())
    if (商品档次(配置) <= 等级->品阶) 候选.push_back(配置->物品名);
  // Drawn with repeats; an empty candidate list gives no goods instead of a draw from nothing.
  if (!候选.empty())
    for (int i = 0; i < 等级->商品个数; ++i) 出.push_back(随机::选一(候选));
  return 出;
}
