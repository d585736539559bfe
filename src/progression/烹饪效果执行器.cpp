/*
 * Applies one ingredient to the party and returns the line shown to the player. 执行食材效果 resolves
 * the effect for the ingredient's rank, picks who eats, and hands the table row to 生效, which
 * switches on the kind of effect. Party effects go through the small helpers at the top, while
 * fatigue and dungeon-wide buffs need the player. The three static values describe the current
 * pot: the cook sets the bonuses before calling, and chance effects report success through
 * 本次有概率触发.
 */
#include "烹饪效果执行器.hpp"
#include "../data/BUFF配置.hpp"
#include "../data/物品实例.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "../player/玩家数据.hpp"
#include "食材效果表.hpp"

int 烹饪效果执行器::本次奇迹加成 = 0;
int 烹饪效果执行器::BUFF额外回合 = 0;
bool 烹饪效果执行器::本次有概率触发 = false;

[[maybe_unused]] static const bool 已登记 = 引擎::登记复位([] {
  烹饪效果执行器::本次奇迹加成 = 烹饪效果执行器::BUFF额外回合 = 0;
  烹饪效果执行器::本次有概率触发 = false;
});

using 队员表 = std::vector<人物数据*>;

// ---- 全队 ----

static void 永久增加(const 队员表& 队, int 人物数据::*加成, int 数量) {
  // Saturating addition keeps a large bonus from wrapping round; the combat stats are recomputed
  // because they depend on the bonus.
  for (auto* 人 : 队) {
    人->*加成 = 数值::相加(人->*加成, 数量);
    人->重新计算战斗属性();
  }
}

static void 提升属性(const 队员表& 队, std::string_view 属性名, int 数量) {
  for (auto* 人 : 队) {
    人->提升基础属性(属性名, 数量);
    人->重新计算战斗属性();
  }
}

// Rounded up, so a small share of a small maximum still gives 1: 33% of 250 is 82.5 and becomes
// 83. The product is taken in 64 bits to avoid overflow.
static int 份量(int 上限, int 百分比) { return 数值::向上取整(float(int64_t(上限) * 百分比) / 100); }

static void 回复(const 队员表& 队, int 人物数据::*现值, int 人物数据::*上限, int 百分比) {
  // Members whose maximum is below 1 are skipped. At 90 of 100, a 20% restore would give 110 and
  // is held at 100.
  for (auto* 人 : 队)
    if (人->*上限 >= 1) 人->*现值 = std::min(人->*上限, 数值::相加(人->*现值, 份量(人->*上限, 百分比)));
}
static void 回复生命(const 队员表& 队, int 百分比) { 回复(队, &人物数据::生命值, &人物数据::生命上限, 百分比); }
static void 回复魔力(const 队员表& 队, int 百分比) { 回复(队, &人物数据::魔力值, &人物数据::魔力上限, 百分比); }

static void 失去生命(const 队员表& 队, int 百分比) {
  // Takes a share of the maximum, not of what is left, but never kills: with 10 of 100, a 30% loss
  // leaves 1. Members already at 0 stay there.
  for (auto* 人 : 队)
    if (人->生命值 > 0) 人->生命值 = std::max(人->生命值 - 份量(人->生命上限, 百分比), 1);
}

static bool 触发(int 概率) {
  bool 成 = 随机::整数(0, 100) < 概率;
  // A failed roll does not clear the flag, so one success anywhere in the pot is remembered until
  // the cook resets it.
  if (成) 烹饪效果执行器::本次有概率触发 = true;
  return 成;
}

// ---- 副本全局 BUFF ----

static const BUFF配置* 取BUFF(std::string_view 资源名) { return 资源::加载<BUFF配置>("配置/SO/BUFF/" + std::string(资源名)); }

struct 所得BUFF {
  const BUFF配置* 配;  // 空 = 没有这个资源
  bool 给了 = false;   // 假 = 已有更久的
  int 剩余 = 0;
};

static 所得BUFF 给BUFF(玩家数据& 玩家, std::string_view 资源名, int 回合) {
  auto* 配 = 取BUFF(资源名);
  if (!配) return {nullptr};
  // The ingredient's own duration wins when it is positive, otherwise the buff's default is used.
  // With 0 given, a default of 5 and 2 extra rounds, the buff is added for 7.
  bool 给了 = 玩家.添加副本全局BUFF(配, 烹饪效果执行器::连同额外(回合 > 0 ? 回合 : 配->回合));
  // Read back after adding, so the text shows what the player now has, at least 1.
  return {配, 给了, std::max(玩家.获取全局BUFF剩余回合(配->buffID), 1)};
}

static std::string 获得BUFF(玩家数据& 玩家, std::string_view 资源名, int 回合) {
  auto 得 = 给BUFF(玩家, 资源名, 回合);
  if (!得.配) return 文本::格式("缺少全局BUFF配置（配置/SO/BUFF/{0}），效果未生效", 资源名);
  if (!得.给了) return "获得「" + 得.配->效果名() + "」（已有更长时间的效果，本次不覆盖）";
  if (得.配->永久buff) return "获得「" + 得.配->效果名() + "」（本次副本常驻）";
  return 文本::格式("获得「{0}」BUFF（剩余 {1} 回合）", 得.配->效果名(), 得.剩余);
}

static std::string 减疲劳(玩家数据& 玩家, int 百分比) {
  // Kept before the reduction, both as the base of the percentage and for the text. At 45 fatigue,
  // 50% asks for 23 off.
  int 之前 = 玩家.疲劳值;
  玩家.减少疲劳值(份量(之前, 数值::夹(百分比, 0, 100)));
  return 文本::格式("疲劳 {0}→{1}", 之前, 玩家.疲劳值);
}

static std::string 疲劳兼旺盛(玩家数据& 玩家, int 疲劳百分比, int 回合) {
  static constexpr const char* 旺盛资源名 = "精力旺盛-粗麦面包";
  std::string 话 = 减疲劳(玩家, 疲劳百分比);
  auto 得 = 给BUFF(玩家, 旺盛资源名, 回合);
  if (!得.配) return 文本::格式("{0}（缺少全局BUFF配置：配置/SO/BUFF/{1}）", 话, 旺盛资源名);
  if (!得.给了) return 话 + "，已有更长时间的「" + 得.配->效果名() + "」（本次不覆盖）";
  return 话 + 文本::格式("，获得「{0}」BUFF（剩余 {1} 回合）", 得.配->效果名(), 得.剩余);
}

// ---- 吃一份 ----

static std::string 没有队友(食材做法 做法) {
  using enum 食材做法;
  switch (做法) {
    case 永久加成:
    case 命中闪避:
    case 基础属性:
    case 五项属性:
    case 概率属性: return "当前没有可获得加成的队友";
    case 职业等级:
    case 人物等级: return "当前没有可获得提升的队友";
    case 生命回复:
    case 魔力回复:
    case 魔力生命回复: return "当前没有可恢复的队友";
    case 生命换魔力: return "当前没有可结算的队友";
    default: return "";
  }
}

static std::string 生效(const 食材效果行& 行, 玩家数据* 玩家, const 队员表& 队, int 甲, int 乙) {
  using enum 食材做法;
  // Kinds that act on the party stop here when nobody eats. Fatigue, buff and miracle kinds get an
  // empty text and carry on without a party.
  if (auto 话 = 没有队友(行.做法); 队.empty() && !话.empty()) return 话;
  // Restores and losses use the clamped values; permanent bonuses and levels use the raw ones.
  int 甲比 = 数值::夹(甲, 0, 100), 乙比 = 数值::夹(乙, 0, 100);
  std::string 品质不足 = 文本::格式("品质不足，{0}的永久加成没有生效", 行.名);
  switch (行.做法) {
    case 永久加成:
      if (甲 == 0) return 品质不足;
      永久增加(队, 行.加成, 甲);
      return 文本::格式("全队{0}永久+{1}", 行.名, 甲);
    case 命中闪避:
      if (甲 <= 0 && 乙 <= 0) return 品质不足;
      // Either half may be absent; a negative half is treated as 0 so that it does not lower the
      // stat.
      永久增加(队, &人物数据::永久命中加成, std::max(甲, 0));
      永久增加(队, &人物数据::永久闪避加成, std::max(乙, 0));
      return "全队" + 命中闪避文字(甲, 乙);
    case 基础属性:
      if (甲 <= 0) return 品质不足;
      提升属性(队, 行.名, 甲);
      return 文本::格式("全队{0}永久+{1}", 行.名, 甲);
    case 五项属性:
      if (甲 <= 0) return 品质不足;
      for (auto 名 : 人物数据::属性名表)
        if (名 != "幸运") 提升属性(队, 名, 甲);
      return 文本::格式("全队体质/力量/敏捷/魔力/精神永久+{0}", 甲);
    case 概率属性: {
      int 概率 = 烹饪效果执行器::生效概率(甲);
      if (!触发(概率)) return 文本::格式("{0}永久增加没有触发（{1}%）", 行.名, 概率);
      // A successful roll gives at least 1, even when the ingredient states no amount.
      提升属性(队, 行.名, std::max(乙, 1));
      return 文本::格式("全队{0}永久+{1}", 行.名, std::max(乙, 1));
    }
    case 职业等级:
    case 人物等级: {
      int 级数 = std::max(甲, 1), 共升 = 0;
      // The sum of what the members report decides the message: one member who rose is enough for
      // the success text.
      for (auto* 人 : 队) 共升 += 行.做法 == 职业等级 ? 人->直接提升职业等级(级数) : 人->直接提升等级(级数);
      return 共升 > 0 ? 文本::格式("全队{0}+{1}", 行.名, 级数) : 文本::格式("全队{0}已达上限，没有提升", 行.名);
    }

    // The comma runs the restore first and then yields the text as the return value.
    case 生命回复: return 回复生命(队, 甲比), 文本::格式("全队生命恢复{0}%", 甲比);
    case 魔力回复: return 回复魔力(队, 甲比), 文本::格式("全队魔力恢复{0}%", 甲比);
    case 魔力生命回复:
      回复魔力(队, 甲比);
      回复生命(队, 乙比);
      return 文本::格式("全队魔力恢复{0}%", 甲比) + (乙比 > 0 ? 文本::格式("、生命恢复{0}%", 乙比) : "");
    case 生命换魔力:
      失去生命(队, 甲比);
      回复魔力(队, 乙比);
      return 文本::格式("全队生命 -{0}%、魔力回复 {1}%", 甲比, 乙比);

    case 烹饪奇迹: return 甲 > 0 ? 文本::格式("本次烹饪概率类食材触发率 +{0}%", 甲) : "品质不足，没有「奇迹」加成";
    default: break;
  }

  // The kinds below change the player itself, so they cannot go on without one.
  if (!玩家) return "缺少玩家数据，效果未生效";
  switch (行.做法) {
    case 疲劳减少: return 减疲劳(*玩家, 甲);
    case 疲劳兼精力旺盛: return 疲劳兼旺盛(*玩家, 甲, 乙);
    case 概率BUFF: {
      int 概率 = 烹饪效果执行器::生效概率(甲);
      return 触发(概率) ? 获得BUFF(*玩家, 行.名, 乙) : 文本::格式("「{0}」效果没有触发（{1}%）", BUFF配置::效果名(行.名), 概率);
    }
    case 必定BUFF: return 获得BUFF(*玩家, 行.名, 甲);
    default: return "";
  }
}

static 队员表 吃的人(const 玩家数据* 玩家, const 烹饪效果执行器::队伍& 出战角色) {
  队员表 队;
  for (人物数据* 人 : 出战角色)
    if (人) 队.push_back(人);
  // The main character stands in only when the list is empty; a list holding nothing but nulls
  // leaves nobody to eat.
  if (出战角色.空() && 玩家 && 玩家->主控角色) 队.push_back(玩家->主控角色);
  return 队;
}

static std::string 随机一项加一(const 队员表& 队) {
  // Each eater gets a separate roll, so members may gain different attributes.
  for (auto* 人 : 队) 提升属性({人}, 人物数据::属性名表[size_t(随机::整数(0, 5))], 1);
  return 队.empty() ? "" : "，全队各随机一项基础属性+1";
}

std::string 烹饪效果执行器::执行食材效果(玩家数据* 玩家, const 队伍& 出战角色, const 物品实例* 食材) {
  if (!食材 || !食材->数据) return "";
  auto& 名 = 食材->数据->物品名;
  if (!dynamic_cast<const 食材配置*>(食材->数据)) return 名 + "不是食材，无法烹饪";

  auto 效 = 解析效果(食材);
  auto* 行 = 查食材效果(效.效果);
  auto 队 = 吃的人(玩家, 出战角色);
  std::string 话 = 行 ? 名 + "：" + 生效(*行, 玩家, 队, 食材数值(效.数值, 0), 食材数值(效.数值, 1))
                       : 文本::格式("{0}：食用效果（{1}）尚未实装", 名, int(效.效果));
  // Tasting is recorded whatever the effect did, even when a roll failed or the effect is not
  // implemented.
  if (玩家) 玩家->记录品尝BOSS食材(名);
  if (红品额外随机属性生效(dynamic_cast<const 食材配置*>(食材->数据), 食材->品阶)) 话 += 随机一项加一(队);
  return 话;
}
