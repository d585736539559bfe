/*
 * Describes one step of a skill or passive as a flat record. 类型 picks the kind of step, and the
 * other fields are a shared pool of multipliers, conditions and target choices, with every flag
 * off by default. A skill strings several of these together in its step list.
 */
#pragma once
#include "枚举.hpp"

class BUFF配置;

枚举(战斗效果类型,
  无, 直接伤害, 治疗生命, 回复魔力, 获得护盾, 行动条调整, 附加BUFF, 净化减益, 复活, 立即行动, 偷窃, 消耗BUFF追加伤害)

枚举(偷窃内容, 金币, 物品, 生命)

// 技能或被动效果的一步。标有"被动"的指向只在被动触发时有效，施放技能时跳过这样的行。
struct 战斗效果行 {
  战斗效果类型 类型 = 战斗效果类型::无;
  float 物理倍率 = 0;
  float 魔力倍率 = 0;
  元素属性 伤害属性 = 元素属性::无;
  bool 必中 = false;
  bool 必定暴击 = false;
  int 额外暴击率 = 0;
  int 追加魔力上限百分比 = 0;
  int 数值 = 0;
  bool 按上限百分比 = false;
  bool 按施法者魔力倍率 = false;
  bool 对自己 = false;
  bool 按物理防御 = false;
  bool 按魔法防御 = false;
  bool 按消耗魔力百分比 = false;
  bool 护盾取治疗溢出 = false;
  const BUFF配置* 附加BUFF = nullptr;
  int 附加层数 = 1;
  int 附加回合覆盖 = 0;
  float 复活百分比 = 0;
  bool 作用于事件来源 = false;  // 被动
  bool 仅对自己 = false;
  bool 作用我方全体 = false;  // 被动
  bool 作用敌方全体 = false;  // 被动
  bool 随机目标 = false;
  bool 生命比最低队友 = false;
  bool 仅击杀时 = false;
  bool 仅暴击时 = false;
  bool 暴击时双倍层数 = false;
  bool 按护盾值 = false;
  bool 按本次技能生命消耗 = false;
  bool 按本技能伤害百分比 = false;
  bool 按目标数对自己 = false;
  const BUFF配置* 消耗BUFF = nullptr;
  ::偷窃内容 偷窃内容 = ::偷窃内容::金币;
  int 偷窃数值下限 = 0;
  int 偷窃数值上限 = 0;

  // The list names the members by hand, so a member added above has to be added here as well to be
  // part of it.
  字段表(类型, 物理倍率, 魔力倍率, 伤害属性, 必中, 必定暴击, 额外暴击率, 追加魔力上限百分比, 数值, 按上限百分比, 按施法者魔力倍率, 对自己, 按物理防御,
      按魔法防御, 按消耗魔力百分比, 护盾取治疗溢出, 附加BUFF, 附加层数, 附加回合覆盖, 复活百分比, 作用于事件来源, 仅对自己, 作用我方全体, 作用敌方全体,
      随机目标, 生命比最低队友, 仅击杀时, 仅暴击时, 暴击时双倍层数, 按护盾值, 按本次技能生命消耗, 按本技能伤害百分比, 按目标数对自己, 消耗BUFF, 偷窃内容,
      偷窃数值下限, 偷窃数值上限)
};
