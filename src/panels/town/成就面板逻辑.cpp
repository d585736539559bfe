/*
 * Lists the achievements, sorted by what can be claimed, with a completion count and bar above. 刷新
 * reconciles progress first, then collects, sorts and rebuilds the rows; a successful claim runs
 * it again and animates the totals.
 */
#include "成就面板逻辑.hpp"
#include "../../data/成就配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/行列表.hpp"
#include "../../player/玩家数据.hpp"
#include "../../progression/成就管理器.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/界面动效.hpp"
#include "成就行逻辑.hpp"

登记组件(成就面板逻辑)

void 成就面板逻辑::启用时() {
  // Skipped while the UI is being built ahead of time.
  if (!UI管理器::预实例化中) 刷新();
}

// 0 is finished and unclaimed, 1 is claimed, 2 is unfinished or without a record; lower sorts
// first.
int 成就面板逻辑::领取优先级(const 成就记录* 记录) { return !记录 || !记录->已完成 ? 2 : 记录->已领取 ? 1 : 0; }

void 成就面板逻辑::刷新() {
  if (!成就列表 || !成就行模板) return;
  成就管理器::对账全部();
  struct 一项 {
    const 成就配置* 配置;
    记录 记;
  };
  std::vector<一项> 各项;
  // 只是看看：还没有记录的，不为它添一条，否则回标题时误说会丢。
  for (auto* 配置 : 成就管理器::获取全部成就()) 各项.push_back({配置, 成就管理器::查找成就记录(玩家数据::Instance(), 配置->成就名称)});
  std::stable_sort(各项.begin(), 各项.end(), [](auto& 甲, auto& 乙) {
    // Ties in priority fall to the configured order, then to the name.
    auto 键 = [](auto& 项) { return std::tuple(领取优先级(项.记.get()), 项.配置->排序, std::string_view(项.配置->成就名称)); };
    return 键(甲) < 键(乙);
  });

  auto 达成 = std::count_if(各项.begin(), 各项.end(), [](auto& 项) { return 项.记 && 项.记->已完成; });
  若有::设文本(完成数文本, 文本::格式("{0}/{1}", 达成, 各项.size()));
  // An empty list gives 0 instead of dividing by zero; 3 done of 12 gives 0.25.
  if (完成填充条) 完成填充条->设填充(各项.empty() ? 0 : float(达成) / float(各项.size()));
  行列表::清空(成就列表, 成就行模板);
  for (auto& 项 : 各项)
    if (auto* 行 = 行列表::加行(成就列表, 成就行模板)) 行->初始化(项.配置, 项.记, this);
}

void 成就面板逻辑::领取成就奖励(const 成就配置* 配置, const 记录& 记录) {
  if (!成就管理器::领取奖励(配置, 记录)) return;
  刷新();
  if (完成数文本) {
    界面动效::弹一下(完成数文本->本节点(), 0.25f, 0.45f, 8, 1);
    // Saved once, before the first flash, so a claim made during a flash can't take the tint for
    // the resting colour.
    if (!原色) 原色 = 完成数文本->颜色();
    界面动效::闪一下(完成数文本, {1, 0.9f, 0.6f, 1}, *原色, 0.8f);
  }
  if (完成填充条) 界面动效::弹一下(完成填充条->本节点(), 0.15f, 0.45f, 8, 1);
}
