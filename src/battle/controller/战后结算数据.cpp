/*
 * Adds battle events into per-unit rows, then moves them into the last-battle record sorted by
 * damage dealt.
 */
#include "战后结算数据.hpp"
#include "../../platform/引擎.hpp"
#include "../../platform/数值.hpp"
#include "../战斗属性.hpp"

static const bool 已登记复位 = 引擎::登记复位([] {
  战后结算数据::开始本场();
  战后结算数据::清空();
});

战后结算数据::角色统计& 战后结算数据::取统计(const 战斗属性& 单位) {
  for (auto& [编号, 行] : 本场)
    if (编号 == 单位.编号()) return 行;
  // The reference is good only until the next insertion, which may move the rows.
  return 本场.emplace_back(单位.编号(), 角色统计{单位.名称.empty() ? "单位" : 单位.名称}).second;
}

void 战后结算数据::累计(const 战斗事件参数& e) {
  if (e.伤害值 <= 0) return;
  auto 记 = [&](const 战斗属性* 谁, int 角色统计::*哪项) {
    if (!谁 || !谁->玩家侧) return;
    int& 项 = 取统计(*谁).*哪项;
    项 = 数值::相加(项, e.伤害值);
  };
  if (e.回调点 == 回调点::生命回复时) 记(e.来源单位, &角色统计::治疗);
  if (e.回调点 != 回调点::受击时) return;
  // Self-inflicted damage counts as taken but not as dealt.
  if (e.来源单位 != e.目标单位) 记(e.来源单位, &角色统计::输出);
  记(e.目标单位, &角色统计::承伤);
}

void 战后结算数据::结算本场(const std::string& 敌人标题, const std::string& 日志) {
  上一场标题 = 敌人标题.empty() ? "未知敌人" : 敌人标题;
  上一场日志 = 日志;
  上一场统计.clear();
  // std::exchange empties 本场, so the next fight starts without old rows.
  for (auto& [编号, 行] : std::exchange(本场, {})) 上一场统计.push_back(std::move(行));
  std::ranges::stable_sort(上一场统计, std::greater(), &角色统计::输出);
}

void 战后结算数据::清空() {
  上一场标题.clear();
  上一场日志.clear();
  上一场统计.clear();
}
