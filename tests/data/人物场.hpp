/*
 * Sets up a player state with one hero and offers makers for party members, skills, professions
 * and equipment. Battle fixtures build on it. Definitions come back as pointers that can be
 * changed, so a test fills in only the fields it needs.
 */
#pragma once
#include "data/人物数据.hpp"
#include "data/技能实例.hpp"
#include "data/技能配置.hpp"
#include "data/物品实例.hpp"
#include "data/职业实例.hpp"
#include "data/职业配置.hpp"
#include "data/装备配置.hpp"
#include "player/玩家数据.hpp"
#include "定义场.hpp"
#include "platform/节点.hpp"

// 一名主角与他的玩家状态；职业、技能、装备在测试里写下。
class 人物场 : public 定义场 {
protected:
  // Must stay declared above 主角: members are initialised in this order, and 队员 already uses 玩家.
  玩家数据* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  人物数据* 主角 = 队员("主角");

  人物场() { 玩家->主控角色 = 主角; }

  人物数据* 队员(const std::string& 名) {
    auto* 新 = 节点::创建("角色_" + 名, 玩家->本节点())->添加<人物数据>();
    新->名称 = 名;
    新->重新计算战斗属性();
    // Comes after the recalculation, which sets the maximum, so a new member starts at full
    // health.
    新->生命值 = 新->生命上限;
    玩家->角色列表.添加(新);
    return 新;
  }
  static 技能配置* 技能(const std::string& 名, 技能品阶 品阶 = 技能品阶::基础) {
    auto* 新 = 写下<技能配置>("技能", 名);
    新->技能名称 = 名;
    新->品阶 = 品阶;
    return 新;
  }
  static 职业配置* 职业(const std::string& 名, 职业阶级 阶级 = 职业阶级::基础) {
    auto* 新 = 写下<职业配置>("职业", 名);
    新->职业名称 = 名;
    新->阶级 = 阶级;
    return 新;
  }
  // Realm 1 and value 1000 are plain starting values; the slot and main attributes come from the
  // caller.
  static std::shared_ptr<物品实例> 装备(装备部位 部位, std::vector<装备属性> 主属性 = {}) {
    auto* 配置 = 资源::造<装备配置>();
    配置->装备部位 = 部位;
    配置->主属性 = std::move(主属性);
    配置->境界 = 1;
    配置->价值 = 1000;
    return std::make_shared<物品实例>(配置);
  }
};
