/*
 * Lists the season types and declares lookups for a season's name, description and icon.
 */
#pragma once
#include "../platform/字段.hpp"

// 副本的季节：改变一次探索的若干规则。
枚举(副本环境类型,
  无, 钓鱼季, 暴乱季, 宝藏季, 繁殖季, 献礼季, 豪赌季, 冒险季, 炼金季, 温泉季, 强化季, 采购季, 分解季, 料理季, 传承季, 魔导季)

class 副本环境工具 {
public:
  static std::string 名称(副本环境类型 环境);
  static std::string 说明(副本环境类型 环境);
  static const 精灵* 图标(副本环境类型 环境);
};
