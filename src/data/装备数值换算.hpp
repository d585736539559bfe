/*
 * Declares the conversion shared by character bonuses, item text and scoring, so that all agree on
 * one value for a line of equipment. Realms count from 1 throughout.
 */
#pragma once
#include "枚举.hpp"
#include <map>

class 物品实例;
class 词条配置;
struct 装备属性;

// 装备上写的数，在某个境界、某层强化下值多少、怎样显示。
class 装备数值换算 {
public:
  static constexpr std::string_view 幸运词条名 = "幸运";
  // Layers outside 0..15 are clamped when a value is computed.
  static constexpr int 强化层上限 = 15;
  static constexpr float 强化值系数 = 0.5f;

  static float 取境界系数(int 境界);
  static float 取词条系数(int 境界);
  static bool 是百分点属性(人物属性 属性);
  static float 换算百分点(float 值);  // 0.08 → 8；已经是百分点的不变
  // Converts only the attributes that 是百分点属性 accepts.
  static float 结算数值(人物属性 属性, float 值);
  static bool 解析词条属性(std::string_view 名称, 人物属性& 属性);

  static float 主属性数值(const 装备属性* 属性, int 境界, int 强化层);
  // The default share per layer is 5 percent.
  static int 强化价值(int 原价, int 强化层, int 每层百分比 = 5);
  static float 词条基础数值(const 词条配置* 词条, int 境界);
  static float 词条属性数值(const 词条配置* 词条, int 境界);
  static std::string 词条显示文本(const 词条配置* 词条, int 境界);

  // 累加到人物的装备加成表。每一笔先取整再相加。
  static void 累加装备(const 物品实例* 物品, std::map<人物属性, float>& 表, float& 幸运加成);
  // An affix with an unknown name is skipped.
  static void 累加词条(const 词条配置* 词条, const 物品实例* 物品, std::map<人物属性, float>& 表, float& 幸运加成);
  static void 累加进表(std::map<人物属性, float>& 表, 人物属性 属性, float 值);
  static float 取显示整数(float 值);
};
