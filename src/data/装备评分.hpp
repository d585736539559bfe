/*
 * Declares the equipment score. Items that cannot be rated give 0 as a number and an empty string
 * as text.
 */
#pragma once
#include "枚举.hpp"

class 物品实例;
class 词条配置;
struct 装备属性;

// 把一件装备概括成一个整数。
class 装备评分 {
public:
  static constexpr float 幸运每点分值 = 6;
  static constexpr float 技能等级兜底每级分值 = 40;

  static bool 可评分(const 物品实例* 物品);
  static int 计算(const 物品实例* 物品);
  static float 主属性分值(const 装备属性* 属性, int 境界, int 强化层);
  static float 词条分值(const 词条配置* 词条, int 境界);
  static float 单条属性分值(人物属性 属性, float 结算值);
  static std::string 构建文本(const 物品实例* 物品);
};
