/*
 * Converts the numbers written on equipment into the values a character receives and the text a
 * player reads. Main attributes combine base, enhancement and realm; affixes pick a number by
 * realm and scale it. Percentages end up as percentage points in both cases. The accumulating
 * methods then round each amount and add it to the bonus table, keeping luck in a separate total.
 */
#include "装备数值换算.hpp"
#include "../platform/数值.hpp"
#include "物品实例.hpp"
#include "装备配置.hpp"
#include "词条配置.hpp"
#include <cmath>

// Realm 1 comes first and realms past the end use the last entry. The factor falls with realm,
// while the one for affixes rises.
static constexpr float 境界主属性系数[]{1.0f, 0.9f, 0.75f, 0.6f, 0.45f, 0.35f};
static constexpr float 词条境界系数[]{1.0f, 1.1f, 1.25f, 1.4f, 1.5f};

// 玩家看到的叫法，与属性名不同的那些。
static constexpr std::pair<std::string_view, 人物属性> 词条名称别名[]{
    {"防御", 人物属性::防御力},
    {"物理防御", 人物属性::防御力},
    {"魔法防御", 人物属性::防御力},
    {"身体抗性", 人物属性::异常抗性},
    {"精神抗性", 人物属性::异常抗性},
    {"生命回复", 人物属性::生命回复速度},
    {"魔法回复", 人物属性::魔力回复速度},
    {"魔法上限", 人物属性::魔力上限},
    {"物理减伤", 人物属性::物理减伤百分比},
    {"魔法减伤", 人物属性::魔法减伤百分比},
    {"暴击率加成", 人物属性::暴击率},
    {"暴击伤害加成", 人物属性::暴击伤害},
};

template <size_t N> static float 按境界(const float (&表)[N], int 境界) { return 表[数值::夹(境界 - 1, 0, int(N) - 1)]; }

// The list must not be empty; callers check that first.
static float 境界原值(const 词条配置* 词条, int 境界) {
  return 词条->数值[size_t(数值::夹(境界 - 1, 0, int(词条->数值.size()) - 1))];
}

float 装备数值换算::取境界系数(int 境界) { return 按境界(境界主属性系数, 境界); }
float 装备数值换算::取词条系数(int 境界) { return 按境界(词条境界系数, 境界); }

bool 装备数值换算::是百分点属性(人物属性 属性) {
  using enum 人物属性;
  // This range test relies on the elemental attributes standing together in the enum.
  if (属性 >= 火属性伤害加成 && 属性 <= 暗属性伤害减免) return true;
  switch (属性) {
    case 物理攻击加成: case 魔法攻击加成: case 物理减伤百分比: case 魔法减伤百分比: case 命中率加成: case 闪避率加成:
    case 格挡率: case 暴击率: case 暴击伤害: case 魔力汲取: case 生命汲取: case 普通攻击伤害加成: case 获得经验:
      return true;
    default: return false;
  }
}

// 百分比写成小数；绝对值大于 2 的已经是百分点。
float 装备数值换算::换算百分点(float 值) { return std::fabs(值) <= 2.0001f ? 值 * 100 : 值; }

float 装备数值换算::结算数值(人物属性 属性, float 值) { return 是百分点属性(属性) ? 换算百分点(值) : 值; }

// Real attribute names win over the aliases. The output is reset first, so it does not keep an old
// value on failure.
bool 装备数值换算::解析词条属性(std::string_view 名称, 人物属性& 属性) {
  属性 = {};
  if (auto 值 = 枚举值<人物属性>(名称)) return 属性 = *值, true;
  for (auto& [别名, 值] : 词条名称别名)
    if (别名 == 名称) return 属性 = 值, true;
  return false;
}

float 装备数值换算::主属性数值(const 装备属性* 属性, int 境界, int 强化层) {
  if (!属性) return 0;
  float 层 = float(数值::夹(强化层, 0, 强化层上限));
  // Percentages take neither the enhancement factor nor the realm factor. Base 0.08 with 0.01 per
  // layer at layer 2 gives 10.
  if (是百分点属性(属性->属性)) return 换算百分点(属性->数值 + 属性->强化值 * 层);
  // Base 100 with 10 per layer, at layer 4 and realm 3, gives (100 + 10 × 0.5 × 4) × 0.75 = 90.
  return (属性->数值 + 属性->强化值 * 强化值系数 * 层) * 取境界系数(境界);
}

float 装备数值换算::词条基础数值(const 词条配置* 词条, int 境界) {
  return 词条 && !词条->数值.empty() ? 境界原值(词条, 境界) * 取词条系数(境界) : 0;
}

float 装备数值换算::词条属性数值(const 词条配置* 词条, int 境界) {
  if (!词条 || 词条->加成类型 != 词条配置::加成类型属性) return 0;
  float 值 = 词条基础数值(词条, 境界);
  // Luck is answered before the name lookup because it goes to its own total and not into the
  // attribute table.
  if (词条->词条名称 == 幸运词条名) return 值;
  人物属性 属性;
  return 解析词条属性(词条->词条名称, 属性) ? 结算数值(属性, 值) : 0;
}

std::string 装备数值换算::词条显示文本(const 词条配置* 词条, int 境界) {
  if (!词条 || 词条->数值.empty()) return "";
  float 值 = 境界原值(词条, 境界);
  // Skill levels show the raw number, without the realm factor.
  if (词条->加成类型 == 词条配置::加成类型技能等级) return 文本::格式("+{0:F0}级", 值);
  if (词条->加成类型 == 词条配置::加成类型属性) {
    值 = 词条基础数值(词条, 境界);
    人物属性 属性;
    if (解析词条属性(词条->词条名称, 属性) && 是百分点属性(属性)) return 文本::格式("{0:F0}%", 换算百分点(值));
  }
  return 文本::格式(值 > 0 ? "+{0:F0}" : "{0:F0}", 值);
}

void 装备数值换算::累加装备(const 物品实例* 物品, std::map<人物属性, float>& 表, float& 幸运加成) {
  // Anything that is not equipment adds nothing, not even its affixes.
  auto* 装备 = 物品 ? dynamic_cast<const 装备配置*>(物品->数据) : nullptr;
  if (!装备) return;
  for (auto& 条 : 装备->主属性) 累加进表(表, 条.属性, 主属性数值(&条, 物品->境界, 物品->强化层));
  累加词条(物品->装备前缀, 物品, 表, 幸运加成);
  for (auto* 词条 : 物品->装备词条列表) 累加词条(词条, 物品, 表, 幸运加成);
}

void 装备数值换算::累加词条(const 词条配置* 词条, const 物品实例* 物品, std::map<人物属性, float>& 表, float& 幸运加成) {
  if (!词条 || !物品) return;
  float 值 = 词条属性数值(词条, 物品->境界);
  人物属性 属性;
  if (词条->词条名称 == 幸运词条名)
    幸运加成 += 取显示整数(值);
  else if (解析词条属性(词条->词条名称, 属性))
    累加进表(表, 属性, 值);
}

void 装备数值换算::累加进表(std::map<人物属性, float>& 表, 人物属性 属性, float 值) {
  float 整 = 取显示整数(值);
  // Amounts that round to zero create no entry in the table.
  if (整 != 0) 表[属性] += 整;
}

float 装备数值换算::取显示整数(float 值) { return float(数值::远零取整(值)); }
