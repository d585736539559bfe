/*
 * The record of one saved item. A macro lists the fields shared with the live item once and feeds
 * both the full table and the 同名 table for copying, so the two cannot drift apart.
 */
#pragma once
#include "../platform/字段.hpp"

// 物品实例 里有同名同型的字段，存与取都照抄。
#define 物品_照抄的字段                                                                                             \
  剩余使用次数, 最大耐久, 强化层, 物品价值, 境界, 品阶, 已计入传说收藏, 已锁定, 自己的, 是否旋转, 起始列, 起始行, 当前宽度, 当前高度, 是否揭示

// 存档里的一件物品，按名字认定义。副本快照里的物品也是它。
// 与实物互换：存档数据::物品转存档、物品从存档还原。
struct 物品存档 {
  std::string 物品名;
  int 剩余使用次数 = 0;
  int 最大耐久 = 0;
  int 强化层 = 0;
  int 物品价值 = 0;
  int 境界 = 0;
  int 品阶 = 0;
  bool 已计入传说收藏 = false;
  bool 已锁定 = false;
  bool 自己的 = false;
  bool 是否旋转 = false;
  int 起始列 = -1;
  int 起始行 = -1;
  int 当前宽度 = 0;
  int 当前高度 = 0;
  bool 是否揭示 = true;
  std::string 装备前缀名称;
  std::vector<std::string> 装备词条名称列表;
  // The name, prefix and affix list stand only in this table, so copying by 同名 leaves them out.
  字段表(物品名, 物品_照抄的字段, 装备前缀名称, 装备词条名称列表)
  struct 同名 {
    字段表(物品_照抄的字段)
  };
};
