/*
 * Answers questions about an ingredient without applying it: its effect at this rank, the chance
 * of success, the text for the player, and whether its buff or levels would be wasted. 解析效果 comes
 * first in nearly every path, and its result is matched to a row of the effect table. The
 * descriptions take the miracle bonus as an argument, whereas 生效概率 reads the value set for the
 * current pot.
 */
#include "../data/BUFF配置.hpp"
#include "../data/天赋工具.hpp"
#include "../data/物品实例.hpp"
#include "../data/称号数据.hpp"
#include "../data/职业实例.hpp"
#include "../dungeon/副本环境管理器.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "烹饪效果执行器.hpp"
#include "食材效果表.hpp"
#include "魔导器管理器.hpp"

食材品质效果 烹饪效果执行器::解析效果(const 物品实例* 食材) {
  auto* 配 = 食材 ? dynamic_cast<const 食材配置*>(食材->数据) : nullptr;
  if (!配) return {};
  // An entry for this exact rank replaces the general effect and values; without one, the general
  // ones apply at every rank.
  auto* 专属 = 配->是否品质 ? 配->获取品质效果(食材->品阶) : nullptr;
  return 专属 ? *专属 : 食材品质效果{食材->品阶, 配->效果, 配->数值};
}

int 烹饪效果执行器::生效概率(int 基础概率) {
  // No stated chance means certain. With a bonus of 20, 30 becomes 50 and 95 stops at 100; a
  // negative bonus is ignored.
  return 基础概率 <= 0 ? 100 : 数值::夹(基础概率 + std::max(本次奇迹加成, 0), 0, 100);
}

bool 烹饪效果执行器::红品额外随机属性生效(const 食材配置* 配, int 品阶) { return 配 && 品阶 > 4 && 配->红品额外随机属性; }

int 烹饪效果执行器::累加蜜浆奇迹加成(const 列表<std::shared_ptr<物品实例>>& 食材列表) {
  int 和 = 0;
  for (auto& 食材 : 食材列表)
    if (auto 效 = 解析效果(食材.get()); 效.效果 == 食材效果::烹饪奇迹概率增加) 和 += 食材数值(效.数值, 0);
  return 和;
}

std::vector<烹饪效果执行器::奇迹来源> 烹饪效果执行器::各奇迹来源(const 列表<std::shared_ptr<物品实例>>& 食材列表) {
  auto* 玩家 = 玩家数据::Instance();
  // One entry per source, including those that give 0, so a caller can list them by name.
  return {{"晶片", 魔导器管理器::烹饪奇迹加成()},
          {"食材", 累加蜜浆奇迹加成(食材列表)},
          {"料理大师", 玩家 && 玩家->队伍持有天赋(天赋类型::料理大师) ? 天赋工具::料理大师奇迹加成 : 0},
          {"环境", 副本环境管理器::烹饪概率加成()},
          {"称号", 玩家 ? 玩家->队伍称号机制值(称号机制类型::烹饪奇迹) : 0}};
}

int 烹饪效果执行器::奇迹合计(const 列表<std::shared_ptr<物品实例>>& 食材列表) {
  int 和 = 0;
  for (auto& 项 : 各奇迹来源(食材列表)) 和 += 项.加成;
  // Clamped after summing, so one source above 100 can still be offset by a negative one.
  return 数值::夹(和, 0, 100);
}

// ---- 说明 ----

static std::string 概率句(int 概率, int 奇迹, const std::string& 结果) {
  if (概率 <= 0) return "必定" + 结果;
  // A chance of 30 with a bonus of 20 reads 50%（30%+奇迹20%）. At 100 already, the bonus changes
  // nothing and the breakdown is left out.
  int 合计 = 数值::夹(概率 + 奇迹, 0, 100);
  std::string 头 = 合计 > 概率 ? 文本::格式("{0}%（{1}%+奇迹{2}%）", 合计, 概率, 奇迹) : 文本::格式("{0}%", 合计);
  return 头 + " 概率" + 结果;
}

// 这一品阶没有加成时答空。
static std::string 永久句(const 食材效果行& 行, int 甲, int 乙) {
  using enum 食材做法;
  if (行.做法 == 命中闪避) return 甲 > 0 || 乙 > 0 ? "全队" + 命中闪避文字(甲, 乙) : "";
  if (甲 <= 0) return "";
  if (行.做法 == 五项属性) return 文本::格式("全队体质/力量/敏捷/魔力/精神永久+{0}", 甲);
  if (行.做法 == 职业等级 || 行.做法 == 人物等级) return 文本::格式("全队{0}+{1}", 行.名, 甲);
  return 文本::格式("全队{0}永久+{1}", 行.名, 甲);
}

std::string 烹饪效果执行器::描述效果(std::string_view 名, 食材效果 效果, const std::vector<int>& 数值, int 奇迹加成) {
  using enum 食材做法;
  std::string 头 = 名.empty() ? "" : std::string(名) + "：";
  int 甲 = 食材数值(数值, 0), 乙 = 食材数值(数值, 1), 奇迹 = std::max(奇迹加成, 0);
  auto* 行 = 查食材效果(效果);
  if (!行) return 头 + "效果未实装";
  switch (行->做法) {
    case 魔力回复: return 头 + 文本::格式("全队魔力回复{0}%", 甲);
    case 生命回复: return 头 + 文本::格式("全队生命回复{0}%", 甲);
    case 魔力生命回复: return 头 + 文本::格式("全队魔力回复{0}%、生命回复{1}%", 甲, 乙);
    case 生命换魔力: return 头 + 文本::格式("全队生命 -{0}%、魔力回复 {1}%", 甲, 乙);
    case 疲劳减少: return 头 + 文本::格式("疲劳值 -{0}%", 甲);
    case 疲劳兼精力旺盛: return 头 + 文本::格式("疲劳值 -{0}%，必定获得「精力旺盛」（{1} 回合）", 甲, 连同额外(乙));
    case 烹饪奇迹: return 头 + 文本::格式("本次烹饪概率类食材触发率 +{0}%", 甲);
    case 概率BUFF: return 头 + 概率句(甲, 奇迹, 文本::格式(行->说明, 连同额外(乙)));
    case 概率属性: return 头 + 概率句(甲, 奇迹, 文本::格式("全队{0}+{1}", 行->名, std::max(乙, 1)));
    case 必定BUFF: return 头 + 文本::格式(行->说明, 连同额外(甲));
    default: break;
  }
  // Permanent bonuses and levels arrive here from the default case. An empty sentence means this
  // rank gives nothing, and the lines below say so.
  if (auto 句 = 永久句(*行, 甲, 乙); !句.empty()) return 头 + 句;
  bool 升级 = 行->做法 == 职业等级 || 行->做法 == 人物等级;
  if (名.empty()) return "无" + std::string(行->名) + (升级 ? "提升" : "加成");
  return 头 + std::string(行->名) + (升级 ? "的提升" : "的永久加成") + "只有红色品质生效";
}

std::string 烹饪效果执行器::描述食材效果(const 物品实例* 食材, int 奇迹加成) {
  if (!食材 || !食材->数据) return "";
  auto 效 = 解析效果(食材);
  std::string 话 = 描述效果(食材->数据->物品名, 效.效果, 效.数值, 奇迹加成);
  if (红品额外随机属性生效(dynamic_cast<const 食材配置*>(食材->数据), 食材->品阶)) 话 += "，全队各随机一项基础属性+1";
  return 话;
}

// ---- 会不会浪费 ----

const BUFF配置* 烹饪效果执行器::预计获得的全局BUFF(const 物品实例* 食材, int& 回合) {
  回合 = 0;
  if (!食材 || !dynamic_cast<const 食材配置*>(食材->数据)) return nullptr;
  auto 效 = 解析效果(食材);
  auto* 行 = 查食材效果(效.效果);
  if (!行 || (行->做法 != 食材做法::概率BUFF && 行->做法 != 食材做法::必定BUFF)) return nullptr;
  auto* 配 = 资源::加载<BUFF配置>("配置/SO/BUFF/" + std::string(行->名));
  if (!配) return nullptr;
  // The duration sits in the second value for chance buffs, whose first is the chance, and in the
  // first for certain ones. This must match how 生效 passes them.
  回合 = 食材数值(效.数值, 行->做法 == 食材做法::概率BUFF ? 1 : 0);
  回合 = 连同额外(回合 > 0 ? 回合 : 配->回合);
  return 配;
}

bool 烹饪效果执行器::食材BUFF会被浪费(const 物品实例* 食材, const 玩家数据* 玩家, const BUFF配置*& 已生效BUFF) {
  已生效BUFF = nullptr;
  int 回合;
  auto* 配 = 预计获得的全局BUFF(食材, 回合);
  if (!玩家 || !配 || !玩家->有副本全局BUFF(配->buffID)) return false;
  // Set as soon as the buff is found active, even if the answer turns out false.
  已生效BUFF = 配;
  // With 5 rounds left, a new 4 is wasted; with 3 left it is not. A permanent buff gains nothing
  // from a repeat.
  return 配->永久buff || 玩家->获取全局BUFF剩余回合(配->buffID) >= 回合;
}

bool 烹饪效果执行器::等级会被浪费(const 物品实例* 食材, const 队伍& 出战角色) {
  auto* 行 = 查食材效果(解析效果(食材).效果);
  if (!行 || (行->做法 != 食材做法::人物等级 && 行->做法 != 食材做法::职业等级)) return false;
  // One member who can still rise is enough. For class levels, a member without an equipped class
  // cannot; with no members at all the answer is true.
  for (const 人物数据* 人 : 出战角色)
    if (人 && (行->做法 == 食材做法::人物等级 ? 人->等级 < 人->等级上限 : 人->装备职业 && !人->装备职业->是否满级())) return false;
  return true;
}
