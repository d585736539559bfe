/*
 * Keeps what a character knows: learned skills, the three name lists, skill experience and the
 * cooldowns brought back from battle. Lookups by name go through 查找技能, which passes over instances
 * without a definition, so a non-null answer always has 数据. Level gains and skills learned in
 * battle end in 重新计算战斗属性, while 习得技能 leaves that to its caller.
 */
#include "人物数据.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "技能实例.hpp"
#include "技能配置.hpp"
#include "物品数据管理器.hpp"
#include "职业实例.hpp"
#include "职业配置.hpp"

std::shared_ptr<技能实例> 人物数据::查找技能(std::string_view 技能名称) const {
  for (auto& 技能 : 技能列表)
    if (技能->数据 && 技能->数据->技能名称 == 技能名称) return 技能;
  return nullptr;
}

// ---- 三张名单 ----

static bool 切换(列表<std::string>& 名单, const std::string& 名称) {
  // 移除 doubles as the test: if the name was there it is now gone, and the answer is false for "not
  // on the list".
  if (名称.empty() || 名单.移除(名称)) return false;
  名单.添加(名称);
  return true;
}

// Index 0 becomes priority 1, and the -1 of a missing name becomes 0.
int 人物数据::自动施法优先度(std::string_view 技能名称) const { return 自动施法技能.位于(std::string(技能名称)) + 1; }
bool 人物数据::切换自动施法(const std::string& 技能名称) { return 切换(自动施法技能, 技能名称); }
bool 人物数据::是否隐藏技能(std::string_view 技能名称) const { return 隐藏技能.含有(std::string(技能名称)); }
bool 人物数据::切换隐藏(const std::string& 技能名称) { return 切换(隐藏技能, 技能名称); }
bool 人物数据::是否关闭被动(std::string_view 技能名称) const { return 关闭被动技能.含有(std::string(技能名称)); }
bool 人物数据::切换关闭被动(const std::string& 技能名称) {
  bool 关上 = 切换(关闭被动技能, 技能名称);
  auto 技能 = 查找技能(技能名称);
  // Only a passive with 训练属性 feeds the stored stats; growth values are worked out when asked for,
  // so others need no recalculation.
  if (技能 && !技能->数据->训练属性.empty()) 重新计算战斗属性();
  return 关上;
}

void 人物数据::清理自动施法表() {
  for (auto* 名单 : {&自动施法技能, &隐藏技能, &关闭被动技能})
    名单->移除所有([&](const std::string& 名称) { return !查找技能(名称); });
}

// ---- 学会 ----

bool 人物数据::习得技能(const 技能配置* 技能) {
  if (!技能 || 查找技能(技能->技能名称)) return false;
  技能列表.添加(std::make_shared<技能实例>(技能));
  return true;
}

std::string 人物数据::战斗中领悟技能(float 概率) {
  if (概率 <= 0 || !装备职业 || !装备职业->职业 || 装备职业->职业->可习得技能.empty()) return "";
  if (随机::零到一() >= 概率) return "";
  std::vector<const 技能配置*> 候选;
  for (auto* 可学 : 装备职业->职业->可习得技能) {
    // Compares definitions by address, whereas 查找技能 compares names.
    auto 就是它 = [&](auto& 已会) { return 已会->数据 == 可学; };
    auto& 各技能 = 技能列表.全部();
    if (可学 && std::none_of(各技能.begin(), 各技能.end(), 就是它)) 候选.push_back(可学);
  }
  auto* 领悟 = 随机::选一(候选);
  // Null when every learnable skill is already known.
  if (!领悟) return "";
  技能列表.添加(std::make_shared<技能实例>(领悟));
  重新计算战斗属性();
  return 领悟->技能名称;
}

// ---- 经验 ----

// 行是技能品阶；列是能教它的最高职业阶级：基础、一转、二转以上。
static constexpr int 技能每级经验表[4][3]{{500, 600, 700}, {800, 950, 1100}, {1100, 1350, 1600}, {1500, 1850, 2200}};
static_assert(std::size(技能每级经验表) == 项数(技能品阶{}));

int 人物数据::技能升级所需经验(const 技能实例* 技能) {
  if (!技能 || !技能->数据) return 技能每级经验表[0][0];
  int 品阶 = 数值::夹(int(技能->数据->品阶), 0, 3);
  // Source tiers count from 1 and columns from 0. A skill of rank number 1 taught by a tier 2 job
  // reads row 1, column 1: 950. Anything out of range falls to the nearest edge.
  int 来源 = 数值::夹(物品数据管理器::获取技能来源阶级(技能->数据) - 1, 0, 2);
  return 技能每级经验表[品阶][来源];
}

int 人物数据::技能单次使用经验(技能品阶 品阶) {
  // A rank numbered 2 within this range gives 8 experience per use; ranks outside it give 2.
  return 品阶 >= 技能品阶::进阶 && 品阶 <= 技能品阶::奥义 ? 4 * int(品阶) : 2;
}

// 升到经验能到的等级为止，多余的经验不留。
static int 加技能经验(技能实例& 技能, int 数量) {
  // 技能.数据 must be set; both callers check it beforehand.
  int 上限 = 技能.数据->经验等级上限();
  int 每级 = 人物数据::技能升级所需经验(&技能);
  int 原等级 = 技能.等级;
  技能.经验 = 数值::相加(技能.经验, 数量);
  // The cost is the same for each level. At 500 per level, 400 stored plus 700 gained makes 1100:
  // two levels and 100 left over, unless the limit comes first and clears the rest.
  for (; 技能.经验 >= 每级 && 技能.等级 < 上限; ++技能.等级) 技能.经验 -= 每级;
  if (技能.等级 >= 上限) 技能.经验 = 0;
  return 技能.等级 - 原等级;
}

int 人物数据::技能使用成功(const 技能实例* 施放技能) {
  if (!施放技能 || !施放技能->数据) return 0;
  // Found by name, so the experience lands on the character's own instance even if the one cast is
  // a different object.
  auto 技能 = 查找技能(施放技能->数据->技能名称);
  if (!技能) return 0;
  技能->使用次数 += 1;
  int 升级 = 加技能经验(*技能, 技能单次使用经验(技能->数据->品阶));
  if (升级 > 0) 重新计算战斗属性();
  return 升级;
}

std::string 人物数据::技能手记加经验(技能实例* 目标技能, int 数量) {
  if (是否死亡()) return 名称 + "已倒下，无法使用";
  if (数量 <= 0) return "手记经验数值无效";
  if (技能列表.空()) return 名称 + "还没有学会技能";
  auto 是目标 = [&](auto& 技能) { return 技能.get() == 目标技能; };
  auto& 各技能 = 技能列表.全部();
  if (!目标技能 || !目标技能->数据 || std::none_of(各技能.begin(), 各技能.end(), 是目标)) return 名称 + "没有该技能";
  int 上限 = 目标技能->数据->经验等级上限();
  if (目标技能->等级 >= 上限)
    return "「" + 目标技能->数据->技能名称 + (上限 < 技能最高等级 ? "」经验已满，靠装备词条提升" : "」已满级");
  if (加技能经验(*目标技能, 数量) > 0) 重新计算战斗属性();
  return "";
}

// ---- 被动与冷却 ----

float 人物数据::被动成长值(std::string_view 技能名称, float 基准值) const {
  auto 技能 = 是否关闭被动(技能名称) ? nullptr : 查找技能(技能名称);
  return 技能 ? 技能->数据->效果倍率(技能->有效等级()) * 基准值 : 0;
}

int 人物数据::被动成长值整数(std::string_view 技能名称, float 基准值) const {
  return std::max(0, 数值::取整(被动成长值(技能名称, 基准值)));
}

void 人物数据::同步技能冷却(const 列表<std::shared_ptr<技能实例>>& 战斗技能列表) {
  // Runs from battle to character. Skills the character does not know are skipped, and a negative
  // cooldown is stored as 0.
  for (auto& 战斗技能 : 战斗技能列表)
    if (auto 技能 = 战斗技能->数据 ? 查找技能(战斗技能->数据->技能名称) : nullptr)
      技能->剩余冷却回合 = std::max(0, 战斗技能->剩余冷却回合);
}
