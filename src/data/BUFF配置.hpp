/*
 * Describes one kind of status effect as data: its identity, duration, stacking, and either a list
 * of sub-effects or one stat bonus per layer. Remaining layers and rounds are counted in the
 * instance on the unit, not here.
 */
#pragma once
#include "BUFF子效果.hpp"
#include "../platform/资源.hpp"

class 被动效果;

// 一种状态的定义：数据文件里的，或运行中由怪物被动、副本环境造出的。
class BUFF配置 : public 数据资产 {
public:
  static constexpr int 减益 = 2;

  std::vector<BUFF子效果> 子效果列表;
  int buffID = 0;  // 同一单位身上编号相同即同一个 BUFF；数据文件里须大于 0
  std::string buff描述;
  std::string buff名称;
  bool 永久buff = false;
  bool 跨副本持续 = false;
  bool 冷却标记 = false;
  int 层数上限 = 1;
  int 回合 = 0;
  int buff类型 = 0;       // 2 为减益，其余为增益
  std::string buff效果;   // 没有子效果时的简单形式：每层给这一属性加 基础数值
  int 基础数值 = 0;
  bool 回合叠加 = false;  // 再次获得时延长而不是重置回合
  int buff触发类型 = 0;   // 1 启用简单形式
  bool 抵抗判定 = false;
  回调点 绑定回调点 = 回调点::攻击开始;  // 它与 buff被动 没有代码读
  const 被动效果* buff被动 = nullptr;

  字段表继承(数据资产, 子效果列表, buffID, buff描述, buff名称, 永久buff, 跨副本持续, 冷却标记, 层数上限, 回合, buff类型, buff效果, 基础数值, 回合叠加,
         buff触发类型, 抵抗判定, 绑定回调点, buff被动)

  static std::string 效果名(std::string_view 名) { return std::string(名.substr(0, 名.find('-'))); }  // "精力旺盛-粗麦面包" 不说从哪里来
  // A name without a dash comes back whole, because find gives npos and substr then takes
  // everything.
  std::string 效果名() const { return 效果名(buff名称); }
  bool 是减益() const { return buff类型 == 减益; }
};
