/*
 * Rolls the items that go into a container. 生成容器掉落 sets the count from the grade's range plus
 * party bonuses and calls 生成一件 that many times; each call filters the grade's item list, lets 挑一种
 * draw an item and a tier, and builds the instance. The weight tables are loaded by 容器等级 and may
 * be missing, in which case types and tiers are rolled without weights. Party luck acts through
 * the tier weights, not through the count.
 */
#include "容器掉落生成器.hpp"
#include "../data/人物数据.hpp"
#include "../data/容器品质权重配置.hpp"
#include "../data/容器物品列表配置.hpp"
#include "../data/容器类型权重配置.hpp"
#include "../data/技能实例.hpp"
#include "../data/技能配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/称号数据.hpp"
#include "../data/食材配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/权重.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/角色表情控制.hpp"
#include "副本环境管理器.hpp"
#include <algorithm>
#include <numeric>

using 物品配置表 = std::vector<const 物品配置*>;

// The comparison is strict, so a chance of 0 can never hit.
static bool 掷中(int 百分比) { return 随机::零到一() * 100 < float(百分比); }

template <class T> static const T* 取配置(容器等级 等级, const char* 哪份) {
  return 资源::加载<T>("配置/SO/容器掉落/" + 枚举名(等级) + 哪份);
}
static const 容器物品列表配置* 取物品列表(容器等级 等级) { return 取配置<容器物品列表配置>(等级, "/容器物品列表"); }
static const 容器品质权重配置* 取品质权重(容器等级 等级) { return 取配置<容器品质权重配置>(等级, "/容器品质权重"); }
static const 容器类型权重配置* 取类型权重(容器等级 等级) { return 取配置<容器类型权重配置>(等级, "/容器类型权重"); }

容器等级 容器掉落生成器::随机容器等级(int 普通容器权重, int 普通宝箱权重, int 华丽宝箱权重) {
  int 抽中 = 随机::按权重(std::array{普通容器权重, 普通宝箱权重, 华丽宝箱权重});
  // The weights must stand in the order of the 容器等级 values, as the index is cast directly. A
  // negative index means nothing could be drawn, and the three grades are then rolled evenly.
  return 容器等级(抽中 < 0 ? 随机::整数(0, 3) : 抽中);
}

// ---- 几件 ----

int 容器掉落生成器::随机掉落数量(容器等级 等级) {
  auto* 配置 = 取物品列表(等级);
  if (!配置) return 1;
  int 最少 = std::max(配置->最少掉落数量, 1);
  // The upper bound is exclusive, hence the + 1. A configured range of 0 to 3 gives 1 to 3 items,
  // and a maximum below the minimum is raised to it.
  return 随机::整数(最少, std::max(配置->最多掉落数量, 最少) + 1);
}

static int 掠夺之心额外件数(const 玩家数据& 玩家) {
  int 多出 = 0;
  for (人物数据* 人物 : 玩家.当前出战角色) {
    auto 技能 = 人物 && !人物->是否关闭被动("掠夺之心") ? 人物->查找技能("掠夺之心") : nullptr;
    // Each character rolls separately, so several owners of the skill can each add an item.
    if (!技能 || !掷中(数值::夹(技能->数据->取通用数值(技能->有效等级(), 玩家数据::掠夺之心触发概率), 0, 100))) continue;
    ++多出;
    角色表情控制::单人(人物, 表情类型::得意);
  }
  return 多出;
}
static int 称号额外件数(const 玩家数据& 玩家) {
  int 概率 = 玩家.队伍称号机制值(称号机制类型::容器额外概率);
  // The bool turns into a count of 0 or 1.
  return 概率 > 0 && 掷中(概率);
}

列表<std::shared_ptr<物品实例>> 容器掉落生成器::生成容器掉落(容器等级 等级, int 额外数量, int 境界上限) {
  int 件数 = 额外数量 + 随机掉落数量(等级);
  if (auto* 玩家 = 玩家数据::Instance()) {
    件数 += 掠夺之心额外件数(*玩家);
    件数 += 称号额外件数(*玩家);
    件数 += 玩家->物品额外掉落数量() + 副本环境管理器::掉落件数加成();
  }
  列表<std::shared_ptr<物品实例>> 各件;
  // Tries at least once even if the bonuses bring the count to 0 or below. A try can yield null,
  // so the list may be shorter than 件数.
  for (int 第几 = 0; 第几 < std::max(件数, 1); ++第几)
    if (auto 一件 = 生成一件(等级, 境界上限)) 各件.添加(一件);
  return 各件;
}

// ---- 哪一类、哪一档 ----

float 容器掉落生成器::队伍幸运总和() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 0;
  float 总 = 玩家->有副本全局BUFF("白猫加护") ? 99 : 0;
  // With no party chosen, the whole roster counts towards luck.
  for (人物数据* 人物 : 玩家->当前出战角色.空() ? 玩家->角色列表 : 玩家->当前出战角色)
    if (人物) 总 += 人物->有效属性("幸运");
  return 总;
}

static 物品类型 按类型权重随机(const 容器类型权重配置* 配置) {
  std::vector<int> 各权重;
  if (配置)
    for (auto& 项 : 配置->类型权重表) 各权重.push_back(项.权重 + 副本环境管理器::物品类型权重加成(项.类型));
  int 抽中 = 随机::按权重(各权重);
  // Relies on 按权重 answering below 0 for an empty list: without 配置 there are no weights, so the
  // branch that reads it is not taken.
  return 抽中 < 0 ? 物品类型(随机::整数(int(物品类型::材料), int(物品类型::魔导晶片))) : 配置->类型权重表[size_t(抽中)].类型;
}

// 幸运让金色与红色更常见，但掉不出本来没有的。
static float 应用幸运加成(int 权重, int 品阶, float 幸运) {
  if (权重 <= 0) return 0;
  // At luck 50 a tier 5 weight of 2 becomes 2 + 0.1 * 50 = 7, and a tier 4 weight of 10 becomes
  // 25. Negative luck counts as 0.
  return float(权重) + (品阶 == 5 ? 0.1f : 品阶 == 4 ? 0.3f : 0) * std::max(幸运, 0.0f);
}

static int 按品阶权重随机(const 容器品质权重配置* 配置) {
  std::array<float, 5> 各权重{};
  float 幸运 = 配置 ? 容器掉落生成器::队伍幸运总和() : 0;
  for (int 品阶 = 1; 配置 && 品阶 <= 5; ++品阶) 各权重[size_t(品阶 - 1)] = 应用幸运加成(配置->获取权重(品阶), 品阶, 幸运);
  float 总 = std::accumulate(各权重.begin(), 各权重.end(), 0.0f);
  // Index 0 stands for tier 1, hence the + 1; max turns a negative index into tier 1 as well.
  return 总 > 0 ? std::max(随机::落在(各权重, 随机::小数(0, 总)), 0) + 1 : 随机::整数(1, 6);
}

// 挑不到合适的种类与品阶时，从全部候选里按各自的品阶抽。
static const 物品配置* 按品阶权重抽取(const 物品配置表& 候选, const 容器品质权重配置* 配置) {
  float 幸运 = 容器掉落生成器::队伍幸运总和();
  std::vector<float> 各权重;
  for (auto* 物 : 候选) 各权重.push_back(应用幸运加成(配置 ? 配置->获取权重(物->品阶) : 1, 物->品阶, 幸运));
  float 总 = std::accumulate(各权重.begin(), 各权重.end(), 0.0f);
  if (总 <= 0) return 随机::选一(候选);
  int 抽中 = 随机::落在(各权重, 随机::小数(0, 总));
  return 抽中 < 0 ? 候选.back() : 候选[size_t(抽中)];
}

// ---- 一件 ----

static bool 境界符合(const 物品配置& 物, int 境界上限) {
  bool 晶石 = 物.物品类型 == 物品类型::技能晶石 || 物.物品类型 == 物品类型::转职晶石;
  // A limit of 3 admits rank 0 and rank 3 but not rank 2. Crystals pass at any rank, and a limit
  // of 0 or below switches the filter off.
  return 境界上限 <= 0 || 晶石 || 物.境界 == 0 || 物.境界 == 境界上限;
}

static bool 品质固定的食材(const 物品配置& 物) {
  auto* 食材 = dynamic_cast<const 食材配置*>(&物);
  return 食材 && !食材->品质随机;
}
// 装备、晶片与多数食材的品阶在掉落时掷，其余是生来的。
static bool 品阶另掷(const 物品配置& 物) {
  return 物.物品类型 == 物品类型::装备 || 物.物品类型 == 物品类型::魔导晶片 ||
         (物.物品类型 == 物品类型::食材 && !品质固定的食材(物));
}

namespace {
struct 挑中 {
  const 物品配置* 物 = nullptr;
  int 品阶 = 0;  // 0 = 用它生来的
};
}  // namespace

static 挑中 挑一种(const 物品配置表& 候选, 容器等级 等级) {
  auto* 类型权重 = 取类型权重(等级);
  auto* 品质权重 = 取品质权重(等级);
  // A rolled pair of type and tier may match no candidate, so it is rolled again. The cap of 40
  // keeps the loop finite when the list lacks the types that the weights favour.
  for (int 余次 = 40; 余次 > 0; --余次) {
    auto 类型 = 按类型权重随机(类型权重);
    int 品阶 = 按品阶权重随机(品质权重);
    物品配置表 合适, 同阶;
    for (auto* 物 : 候选) {
      if (物->物品类型 != 类型) continue;
      // Items whose tier is rolled need to match by type alone; ingredients of fixed quality must
      // match the tier too. 同阶 serves the remaining types when 合适 is empty.
      if (品阶另掷(*物) || (品质固定的食材(*物) && 物->品阶 == 品阶)) 合适.push_back(物);
      if (物->品阶 == 品阶) 同阶.push_back(物);
    }
    if (!合适.empty()) {
      auto* 物 = 随机::选一(合适);
      return {物, 品阶另掷(*物) ? 品阶 : 0};
    }
    if (!同阶.empty()) return {随机::选一(同阶)};
  }
  auto* 物 = 按品阶权重抽取(候选, 品质权重);
  return {物, 品阶另掷(*物) || 品质固定的食材(*物) ? 按品阶权重随机(品质权重) : 0};
}

std::shared_ptr<物品实例> 容器掉落生成器::生成一件(容器等级 等级, int 境界上限) {
  auto* 配置 = 取物品列表(等级);
  物品配置表 候选;
  if (配置)
    for (auto* 物 : 配置->掉落物品列表)
      if (物 && !物->隐藏获取() && 境界符合(*物, 境界上限)) 候选.push_back(物);
  // Has to precede 挑一种, whose fallback picks from the list and needs at least one candidate.
  if (候选.empty()) return nullptr;

  auto [物, 品阶] = 挑一种(候选, 等级);
  auto 一件 = std::make_shared<物品实例>(物);
  if (品阶 > 0 && 物->物品类型 == 物品类型::装备)
    一件->重设装备品阶(品阶);
  else if (品阶 > 0)
    一件->品阶 = 品阶;
  一件->是否揭示 = false;
  玩家数据::屠宰大师尝试升品(一件.get());
  return 一件;
}
