/*
 * Defines plain records that each pair a name with a value or state, and list all their members in
 * 字段表.
 */
#pragma once
#include "../platform/字段.hpp"
#include <string>

// 玩家状态里按名字记的几样东西；每个名字至多一条。

struct NPC好感记录 {
  std::string NPC名称;
  int 好感度 = 0;  // 0..100
  字段表(NPC名称, 好感度)
};

struct 配方锻造计数 {
  std::string 配方名称;
  int 累计锻造次数 = 0;
  字段表(配方名称, 累计锻造次数)
};

struct 鱼尺寸记录 {
  std::string 鱼名;
  int 厘米 = 0;  // 钓到过的最大的一条
  字段表(鱼名, 厘米)
};

struct 成就记录 {
  std::string 成就名称;
  int 当前进度 = 0;
  bool 已完成 = false;
  bool 已领取 = false;
  字段表(成就名称, 当前进度, 已完成, 已领取)
};
