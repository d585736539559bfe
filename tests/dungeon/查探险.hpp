/*
 * Collects pointers to the items within reach of an exploration and asserts that none is null or
 * listed twice, together with the bounds on health, mana and fatigue. A failed ASSERT only leaves
 * 查探险 itself, so callers that loop must look at HasFatalFailure.
 */
#pragma once
#include "data/人物数据.hpp"
#include "data/物品实例.hpp"
#include "dungeon/exploration/副本探险控制.hpp"
#include "dungeon/副本层数据.hpp"
#include "player/仓库容器.hpp"
#include "player/玩家数据.hpp"
#include "player/背包类.hpp"
#include <gtest/gtest.h>
#include <set>

// 行囊、仓库、人身上、各层的格子里：这次探险碰得到的每一件东西。
inline std::vector<const 物品实例*> 各处物品(副本探险控制& 探险) {
  std::vector<const 物品实例*> 出;
  auto 数 = [&](const 列表<std::shared_ptr<物品实例>>& 表) {
    for (auto& 物 : 表) 出.push_back(物.get());
  };
  auto& 玩家 = *探险.玩家;
  for (auto& 袋 : 玩家.背包物品->四袋()) 数(袋);
  for (auto& 仓库 : 玩家.仓库列表) 数(仓库->物品列表);
  for (人物数据* 人 : 玩家.角色列表) 数(人->次元空间物品), 数(人->分解术物品), 数(人->装备);
  数(玩家.临时仓库);
  for (auto& 层 : 探险.层列表) {
    for (auto& [格, 状态] : 层->容器状态表) 数(状态->物品列表);
    for (auto& [格, 暂存] : 层->节点暂存表) 数(暂存);
  }
  return 出;
}

// 一件东西只在一处，数值都在界内。
inline void 查探险(副本探险控制& 探险) {
  for (人物数据* 人 : 探险.玩家->角色列表) {
    ASSERT_GE(人->生命值, 0);
    ASSERT_LE(人->生命值, 人->生命上限);
    ASSERT_GE(人->魔力值, 0);
    ASSERT_LE(人->魔力值, 人->魔力上限);
  }
  ASSERT_GE(探险.玩家->疲劳值, 0);
  ASSERT_TRUE(探险.此处());
  std::set<const 物品实例*> 见过;
  // Identity is what counts: two items of one kind are fine, one object in two lists is not.
  for (auto* 物 : 各处物品(探险)) ASSERT_TRUE(物 && 见过.insert(物).second) << "同一件东西在两处";
}
