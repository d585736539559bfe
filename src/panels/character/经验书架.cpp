/*
 * Feeds experience manuals to whatever 喂 serves. 使用经验书 checks the place and the stock, calls 喂,
 * and on success plays a sound, passes the item to 结算消耗 and redraws the counts. A refusal is shown
 * to the player and sets 失败时刻, which pauses repeating for a moment.
 */
#include "经验书架.hpp"
#include "../../data/消耗品配置.hpp"
#include "../../data/物品实例.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/引擎.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/长按重复.hpp"
#include "../../ui/音频管理器.hpp"
#include "物品简介框逻辑.hpp"

登记组件(经验书架)

void 经验书架::创建时() {
  for (size_t i = 0; i < 各图标.size() && i < 各书.size(); ++i) 若有::设精灵(各图标[i], 各书[i] ? 各书[i]->物品图标 : nullptr);
  for (size_t i = 0; i < 各钮.size(); ++i)
    if (各钮[i]) 各钮[i]->设置动作([this, i] { 使用经验书(int(i)); }, [this] { return 可否使用经验书(); });
}

void 经验书架::刷新(bool 有得喂) {
  本节点()->显示(有得喂);
  if (!有得喂) return;
  auto* 玩家 = 玩家数据::Instance();
  auto& 简称 = 种类 == 手记种类::技能 ? 经验书简称表 : 职业经验书简称表;
  std::vector<std::string> 各项;
  for (size_t i = 0; i < 简称.size(); ++i) {
    // Without a player or a book in this slot the count is 0, which dims the icon and greys the
    // text.
    int 数 = 玩家 && i < 各书.size() ? 玩家->查询可用次数(各书[i]) : 0;
    if (i < 各图标.size() && 各图标[i]) 各图标[i]->设透明度(数 > 0 ? 1 : 0.3f);
    各项.push_back(文本::格式("<color={0}>{1}×{2}</color>", 数 > 0 ? "#FFD666" : "#7F8697", 简称[i], 数));
  }
  若有::设文本(库存文本, 文本::连接(各项, "　"));
}

bool 经验书架::可否使用经验书() const {
  constexpr float 歇 = 0.6f;
  // After a failure at 10.0 the answer is no at 10.5 and yes at 10.7.
  return 本节点()->自身显示() && 时钟::真实时间() - 失败时刻 > 歇;
}

void 经验书架::使用经验书(int 第几种) {
  auto* 书 = 第几种 >= 0 && 第几种 < int(各书.size()) ? 各书[size_t(第几种)] : nullptr;
  int 经验 = 书 ? 数值::取整(书->数值) : 0;
  if (经验 <= 0 || !喂 || !本节点()->自身显示()) return;
  if (!书可在此场景使用(*书)) return 失败(枚举名(种类) + "心得手记需要在城镇中使用");
  auto 这本 = 找持有(书);
  if (!这本) return 失败("背包与仓库中没有「" + 书->物品名 + "」");
  // Feeding comes before settling, so a refused manual never reaches 结算消耗.
  if (auto 理由 = 喂(经验); !理由.empty()) return 失败(理由);
  出声(*书);
  物品简介框逻辑::结算消耗(这本, false);
  刷新(本节点()->自身显示());
}

void 经验书架::失败(const std::string& 理由) {
  失败时刻 = 时钟::真实时间();
  UI管理器::提示(理由);
}

void 经验书架::出声(const 消耗品配置& 书) {
  constexpr float 至少隔 = 0.25f;
  double 现在 = 时钟::真实时间();
  // After a sound at 1.0, one at 1.2 is dropped and one at 1.3 plays.
  if (!书.物品音效 || 现在 - 上次音效时刻 <= 至少隔) return;
  上次音效时刻 = 现在;
  音频管理器::音效(书.物品音效);
}

bool 经验书架::书可在此场景使用(const 消耗品配置& 书) const {
  auto* 界面 = UI管理器::Instance();
  // Without a UI manager the place counts as town.
  bool 在副本 = 界面 && 界面->当前场景ID() == 副本场景ID;
  return 在副本 ? 书.战斗中使用 || 书.副本中使用 : 书.城镇中使用;
}

std::shared_ptr<物品实例> 经验书架::找持有(const 物品配置* 配置) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !配置) return nullptr;
  // Items are matched by the address of their configuration, not by name, and used-up ones are
  // skipped.
  for (auto& 表 : 玩家->行李表())
    for (auto& 件 : 表)
      if (件 && 件->数据 == 配置 && 件->剩余使用次数 > 0) return 件;
  return nullptr;
}
