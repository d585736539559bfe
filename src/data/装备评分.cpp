/*
 * Scores a piece of equipment by adding up its main attributes, its affixes and its prefix. Each
 * line is first settled by 装备数值换算, so the score follows realm and enhancement, and is then
 * multiplied by a weight per point. Affixes that raise a skill are weighted by the rank of that
 * skill instead.
 */
#include "装备评分.hpp"
#include "../platform/数值.hpp"
#include "技能配置.hpp"
#include "物品实例.hpp"
#include "装备数值换算.hpp"
#include "装备配置.hpp"
#include "词条配置.hpp"

// 每一点属性值几分；百分比属性是每一个百分点。没有列出的不计分。
static float 每点分值(人物属性 属性) {
  using enum 人物属性;
  // Covers every attribute between the two ends of the enum, so their order matters.
  if (属性 >= 火属性伤害加成 && 属性 <= 暗属性伤害减免) return 6;
  switch (属性) {
    case 当前生命值: case 生命上限: return 0.5f;
    case 当前魔力值: case 魔力上限: return 0.35f;
    case 护盾值: return 0.9f;
    case 异常抗性: return 1.2f;
    case 命中值: case 闪避值: case 异常命中: return 2;
    case 击杀回复魔力: return 2.5f;
    case 魔力回复速度: case 物理攻击力: case 魔法攻击力: case 击杀回复生命: return 3;
    case 物理穿透: case 魔法穿透: return 3.5f;
    case 生命回复速度: case 行动速度: return 4;
    case 防御力: return 5;

    case 暴击伤害: case 获得经验: return 3;
    case 命中率加成: case 闪避率加成: case 格挡率: return 6;
    case 生命汲取: case 魔力汲取: case 普通攻击伤害加成: return 7;
    case 物理攻击加成: case 魔法攻击加成: case 物理减伤百分比: case 魔法减伤百分比: case 暴击率: return 9;
    default: return 0;
  }
}

static float 每级技能分值(const 技能配置* 技能) {
  // Without a target skill the rank counts as 基础, which lands on the fallback weight of 40.
  switch (技能 ? 技能->品阶 : 技能品阶::基础) {
    case 技能品阶::进阶: return 60;
    case 技能品阶::秘传: return 90;
    case 技能品阶::奥义: return 130;
    default: return 装备评分::技能等级兜底每级分值;
  }
}

bool 装备评分::可评分(const 物品实例* 物品) { return 物品 && 物品->数据 && 物品->数据->物品类型 == 物品类型::装备; }

int 装备评分::计算(const 物品实例* 物品) {
  if (!可评分(物品)) return 0;
  float 合计 = 0;
  if (auto* 装备 = dynamic_cast<const 装备配置*>(物品->数据))
    for (auto& 条 : 装备->主属性) 合计 += 主属性分值(&条, 物品->境界, 物品->强化层);
  for (auto* 词条 : 物品->装备词条列表) 合计 += 词条分值(词条, 物品->境界);
  合计 += 词条分值(物品->装备前缀, 物品->境界);
  // Rounding happens once, on the whole sum, so small fractions of several lines can still add up.
  // Negative lines lower the score, but not below 0.
  return std::max(数值::取整(合计), 0);
}

float 装备评分::主属性分值(const 装备属性* 属性, int 境界, int 强化层) {
  return 属性 ? 单条属性分值(属性->属性, 装备数值换算::主属性数值(属性, 境界, 强化层)) : 0;
}

float 装备评分::词条分值(const 词条配置* 词条, int 境界) {
  if (!词条) return 0;
  // Uses the unscaled level: +2 to an 奥义 skill scores 2 × 130 = 260.
  if (词条->加成类型 == 词条配置::加成类型技能等级) return 词条->原值(境界) * 每级技能分值(词条->目标技能);
  float 值 = 装备数值换算::词条属性数值(词条, 境界);
  // Luck is not in the attribute table, so it needs its own weight.
  if (词条->词条名称 == 装备数值换算::幸运词条名) return 值 * 幸运每点分值;
  人物属性 属性;
  return 装备数值换算::解析词条属性(词条->词条名称, 属性) ? 单条属性分值(属性, 值) : 0;
}

float 装备评分::单条属性分值(人物属性 属性, float 结算值) { return 每点分值(属性) * 结算值; }

std::string 装备评分::构建文本(const 物品实例* 物品) { return 可评分(物品) ? 文本::格式("评分：{0}", 计算(物品)) : ""; }
