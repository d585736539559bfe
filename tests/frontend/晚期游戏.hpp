/*
 * Fills a player with a large late-game state from the real configuration assets: first the
 * characters, then skills and jobs dealt out among them in turn, then recipes and records, and
 * last the storage pages with their items.
 */
#pragma once
#include "data/BUFF配置.hpp"
#include "data/人物数据.hpp"
#include "data/开局立绘配置.hpp"
#include "data/技能实例.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "data/职业实例.hpp"
#include "data/配方配置.hpp"
#include "data/酒馆NPC配置.hpp"
#include "frontend/开局面板逻辑.hpp"
#include "platform/节点.hpp"
#include "player/仓库容器.hpp"
#include "player/玩家数据.hpp"

// 玩了很久的一局，用真正的数据：每种物品、技能、职业、立绘、配方与 BUFF 都至少有一份。
inline void 晚期游戏(玩家数据& 玩家, size_t 人数, int 仓库页数, int 每种几件 = 9) {
  auto 各立绘 = 资源::加载<开局立绘配置>(开局立绘配置::资源路径)->立绘列表;
  // Keeps eight places for tavern guests: 1000 people allow up to 992 portraits, while anything
  // from 9 down still makes one lead.
  for (size_t i = 0; i < 各立绘.size() && i < std::max<size_t>(人数, 9) - 8; ++i)
    玩家.角色列表.添加(开局面板逻辑::创建主控角色(玩家.本节点(), "旅人" + std::to_string(i), &各立绘[i], 天赋类型::领导才能));
  for (auto* 客人 : 资源::加载全部<酒馆NPC配置>("配置/SO/NPC"))
    if (玩家.角色列表.size() < 人数) 玩家.角色列表.添加(客人->创建人物(玩家.本节点()));
  玩家.主控角色 = 玩家.角色列表[0];

  int 轮到 = 0;
  auto 下一人 = [&]() -> 人物数据& { return *玩家.角色列表[轮到++ % 玩家.角色列表.数量()]; };
  for (auto* 技能 : 物品数据管理器::获取全部技能()) 下一人().习得技能(技能);
  for (auto* 职业 : 物品数据管理器::获取全部职业()) 下一人().解锁职业(职业)->等级 = 20;
  for (auto* buff : 物品数据管理器::获取全部BUFF()) 玩家.添加副本全局BUFF(buff, 30);
  for (人物数据* 队员 : 玩家.角色列表) 队员->重新计算战斗属性();
  玩家.已解锁配方 = 物品数据管理器::获取全部配方();
  for (auto* 配方 : 物品数据管理器::获取全部配方()) 玩家.增加锻造次数(配方->配方名称);
  for (int i = 0; i < 300; ++i) 玩家.记录鱼尺寸("鱼" + std::to_string(i), i + 1);

  for (int i = 0; i < 仓库页数; ++i) 玩家.玩家新建仓库();
  // Copies form the outer loop, so one of each item is tried before second copies fill the space.
  for (int i = 0; i < 每种几件; ++i)
    for (auto* 物品 : 物品数据管理器::获取全部物品()) 玩家.静默放入仓库(std::make_shared<物品实例>(物品), nullptr);  // 满了就算了
}
