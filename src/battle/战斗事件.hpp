/*
 * Defines the two messages a battle sends out: what happened, and text to show over a unit.
 */
#pragma once
#include "../data/枚举.hpp"
#include "../platform/几何.hpp"
#include "../platform/字段.hpp"
#include <string>
#include <string_view>

class 战斗属性;
class 技能实例;

枚举(伤害来源类别, 未知, 普通攻击, 技能效果, 被动效果, 持续伤害, 环境效果)

// 一次战斗事件，发布在 "触发回调" 上。只在通知期间有效：要留下的自己抄走。
struct 战斗事件参数 {
  ::回调点 回调点 = ::回调点::攻击开始;
  战斗属性* 触发者 = nullptr;    // 事件说的是谁
  战斗属性* 目标单位 = nullptr;  // 冲着谁
  战斗属性* 来源单位 = nullptr;  // 由谁引起
  const 技能实例* 技能 = nullptr;
  int 伤害值 = 0;                // 伤害、治疗或护盾的量
  int 溢出量 = 0;
  bool 是否暴击 = false;
  bool 是否闪避 = false;
  bool 命中弱点 = false;
  元素属性 伤害元素 = 元素属性::无;
  伤害来源类别 来源类别 = 伤害来源类别::未知;
  // A view of text owned elsewhere; copy it to keep it.
  std::string_view 来源说明;
};

// 一条飘字，发布在 "战斗提示" 上，由战斗画面画在单位头上。
struct 战斗提示事件 {
  战斗属性* 单位 = nullptr;
  // Owned, unlike the views in 战斗事件参数.
  std::string 文本;
  色彩 颜色;
  int 字号 = 32;
};
