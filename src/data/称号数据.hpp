/*
 * Describes titles as rows that each carry two lists, one of attribute bonuses and one of special
 * mechanics. The same type may occur several times in a list, so readers ask the row for a sum
 * instead of searching for one entry. The small builders at the end keep such rows short to write.
 */
#pragma once
#include "../platform/字段.hpp"

枚举(称号品阶, 绿, 蓝, 紫, 金, 红)

// 前六种直接加在基础属性上，其余是百分比。
枚举(称号属性类型,
  体质, 力量, 敏捷, 魔力, 精神, 幸运,
  生命上限百分比, 魔力上限百分比, 物理攻击百分比, 魔法攻击百分比, 物理防御百分比, 魔法防御百分比,
  物理减伤, 魔法减伤, 命中率加成, 闪避率加成, 暴击率, 暴击伤害)

枚举(称号机制类型,
  移动疲劳减免, 掉落加成, 容器额外概率, 帐篷恢复, 帐篷充能缩减, 烹饪奇迹, 饱腹回合, 传说鱼概率, 宝箱概率, 大鱼概率,
  对BOSS伤害, 对BOSS暴击伤害, 踏层回复, 击杀回复, 独狼全属性, 免疫负面, 免疫精神负面, 金币魔减, 金币加伤, 钓鱼效率,
  对高级敌人伤害, 对残血敌人伤害, 对无法行动敌人伤害, 赌博好倍率, 赌博坏倍率)

struct 称号效果 {
  称号属性类型 类型;
  float 数值;
};
struct 称号机制 {
  称号机制类型 类型;
  int 数值;
};

// 一个称号。名称就是存档与人物所记的键。
struct 称号行 {
  std::string 名称;
  称号品阶 品阶;
  std::vector<称号效果> 属性效果;
  std::vector<称号机制> 机制效果;

  float 属性值(称号属性类型 类型) const;  // 该类各条之和
  int 机制值(称号机制类型 类型) const;
  // A total of zero or below counts as not having the mechanic.
  bool 有机制(称号机制类型 类型) const { return 机制值(类型) > 0; }
};

class 称号数据 {
public:
  static const std::vector<称号行>& 全部();  // 次序也是显示次序
  static const 称号行* 取(std::string_view 名称);

  static std::string 品阶名(称号品阶 品阶);
  static 色彩 品阶色(称号品阶 品阶);
  static std::string 属性名(称号属性类型 类型);
  // Depends on the order of the enum: 幸运 must stay the last flat attribute, and a new flat one has
  // to go before it.
  static bool 是百分比属性(称号属性类型 类型) { return 类型 > 称号属性类型::幸运; }
  static std::string 机制名(称号机制类型 类型);
  static std::string 效果文本(const 称号行* 行);

  static 称号效果 属(称号属性类型 类型, float 值) { return {类型, 值}; }
  static 称号机制 机(称号机制类型 类型, int 值) { return {类型, 值}; }
  static std::vector<称号效果> 全属性(float 值, std::vector<称号效果> 其余 = {});  // 六项基础属性各一条
};
