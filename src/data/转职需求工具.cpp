/*
 * Works out what a character still lacks for a profession. The conditions come from the crystal
 * item that names that profession; each becomes a row with current and needed amounts, and the
 * crystal itself adds the last row. 校验转职 reads the same rows, so what is displayed and what is
 * enforced cannot drift apart. It only checks: taking the crystal is a separate call.
 */
#include "转职需求工具.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "人物数据.hpp"
#include "天赋工具.hpp"
#include "技能实例.hpp"
#include "技能配置.hpp"
#include "物品数据管理器.hpp"
#include "职业实例.hpp"
#include "职业配置.hpp"
#include "转职卷轴.hpp"

std::string 转职需求工具::阶级文本(职业阶级 阶) { return 天赋工具::职业阶级文本(阶); }

const 转职卷轴* 转职需求工具::获取职业水晶(const 职业配置* 职业) {
  if (!职业) return nullptr;
  for (auto* 物 : 物品数据管理器::获取全部物品()) {
    auto* 水晶 = dynamic_cast<const 转职卷轴*>(物);
    // The first crystal naming the profession wins, compared by pointer.
    if (水晶 && 水晶->职业 == 职业) return 水晶;
  }
  return nullptr;
}

static int 最高魔法技能等级(const 人物数据& 人物) {
  // A character without magic skills reports level 0.
  int 最高 = 0;
  for (auto& 技能 : 人物.技能列表)
    if (技能->数据 && 技能->数据->流派 == 技能流派::魔法) 最高 = std::max(最高, 技能->等级);
  return 最高;
}

static bool 习得任一元素加护(const 人物数据& 人物) {
  static constexpr std::string_view 各加护[]{"火之加护", "水之加护", "风之加护", "土之加护", "光之加护", "暗之加护"};
  for (auto& 技能 : 人物.技能列表)
    if (技能->数据 && std::find(std::begin(各加护), std::end(各加护), 技能->数据->技能名称) != std::end(各加护)) return true;
  return false;
}

int64_t 转职需求工具::获取事件进度(const 人物数据* 人物, const std::string& 事件名) {
  if (!人物 || 事件名.empty()) return 0;
  // These first three names are measured from the skills the character has now; other names read
  // stored counters.
  if (事件名 == "累计习得技能") return 人物->技能列表.数量();
  if (事件名 == "任一魔法技能达到") return 最高魔法技能等级(*人物);
  // Gives 0 or 1, so a condition of this kind can only be met with a target of 1 or less.
  if (事件名 == "习得任一元素加护") return 习得任一元素加护(*人物);
  // 旧存档里的叫法是"累计恢复生命"。
  if (事件名 == "累计回复生命") return 数值::饱和相加(人物->获取统计(事件名), 人物->获取统计("累计恢复生命"));
  return 人物->获取统计(事件名);
}

std::string 转职需求工具::事件需求文本(const std::string& 事件名, int 需要) {
  static constexpr std::pair<std::string_view, std::string_view> 各事件[]{
      {"累计受到伤害", "累计受到伤害 {0} 点"},
      {"累计偷窃金币", "累计偷窃 {0} 金币"},
      {"装备剑击杀敌人", "装备剑击杀敌人 {0} 个"},
      {"累计习得技能", "累计习得 {0} 个技能"},
      {"累计回复生命", "累计回复生命 {0} 点"},
      {"累计造成伤害", "累计造成伤害 {0} 点"},
      {"使用魔法击杀敌人", "使用魔法击杀敌人 {0} 个"},
      {"任一魔法技能达到", "任一魔法技能达到 {0} 级"},
      {"习得任一元素加护", "习得任一元素加护"},
  };
  for (auto& [名, 句] : 各事件)
    if (名 == 事件名) return 文本::格式(句, 需要);
  // An event without a sentence of its own shows its raw name and a count.
  return 文本::格式("{0} {1} 次", 事件名, 需要);
}

// 晶石上的一条要求；看不懂的要求不显示。
static std::optional<转职需求行> 一条需求(const 人物数据& 人物, const 转职要求& 要求) {
  if (要求.要求类型 != 转职要求::等级要求 && 要求.要求类型 != 转职要求::事件要求) return std::nullopt;
  // A named event takes precedence, even when the condition is marked as a level requirement.
  if (!要求.事件名称.empty())
    return 转职需求行{转职需求工具::事件需求文本(要求.事件名称, 要求.达成数值), 转职需求工具::获取事件进度(&人物, 要求.事件名称), 要求.达成数值};
  if (要求.要求类型 != 转职要求::等级要求) return std::nullopt;
  // With no profession named, the level meant is the character's own.
  if (!要求.所需职业) return 转职需求行{文本::格式("人物等级 LV{0}", 要求.达成数值), 人物.等级, 要求.达成数值};
  auto 拥有 = 转职需求工具::查找职业实例(&人物, 要求.所需职业);
  // A profession the character does not own counts as level 0.
  return 转职需求行{文本::格式("{0} LV{1}", 要求.所需职业->职业名称, 要求.达成数值), 拥有 ? 拥有->等级 : 0, 要求.达成数值};
}

std::vector<转职需求行> 转职需求工具::计算需求(const 人物数据* 人物, const 职业配置* 职业) {
  if (!人物 || !职业) return {};
  // An exclusive profession needs no crystal: its single row reads 0 of 1 until it is owned.
  if (职业->专属职业) return {{"成就解锁", 查找职业实例(人物, 职业) != nullptr, 1}};
  auto* 水晶 = 获取职业水晶(职业);
  if (!水晶) return {};
  std::vector<转职需求行> 各行;
  for (auto& 要求 : 水晶->转职条件)
    if (auto 行 = 一条需求(*人物, 要求)) 各行.push_back(*行);
  // Owning one crystal is a condition like the others, so 校验转职 needs no extra test for it.
  各行.push_back({水晶->物品名 + " ×1", 持有水晶数量(水晶), 1});
  return 各行;
}

int 转职需求工具::持有水晶数量(const 转职卷轴* 水晶) {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 ? 玩家->统计物品拥有数(水晶) : 0;
}

bool 转职需求工具::消耗职业水晶(const 转职卷轴* 水晶) {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->扣除物品(水晶, 1);
}

std::shared_ptr<职业实例> 转职需求工具::查找职业实例(const 人物数据* 人物, const 职业配置* 配置) {
  if (人物 && 配置)
    for (auto& 拥有 : 人物->拥有职业)
      if (拥有->职业 == 配置) return 拥有;
  return nullptr;
}

std::string 转职需求工具::校验转职(const 人物数据* 人物, const 职业配置* 职业) {
  if (!人物) return "角色数据缺失";
  if (!职业) return "没有选中职业";
  if (查找职业实例(人物, 职业)) return "已解锁该职业";
  if (职业->专属职业) return "该职业为成就专属职业，需完成对应成就并在成就面板领取后解锁";
  if (auto 名额已满 = 天赋工具::名额校验(人物, 职业); !名额已满.empty()) return 名额已满;
  // Needed before the loop: without a crystal 计算需求 gives no rows, and an empty list would pass as
  // fulfilled.
  if (!获取职业水晶(职业)) return "没有配置对应的职业水晶";
  // Only the first unmet row is reported, in the order the player sees.
  for (auto& 行 : 计算需求(人物, 职业))
    if (!行.达成()) return 文本::格式("未达成：{0}（{1}/{2}）", 行.文本, 行.当前, 行.需要);
  return "";
}

void 转职需求工具::补全基础职业(人物数据* 人物) {
  if (!人物) return;
  // A name without a definition is skipped.
  for (auto 名 : 基础职业名表)
    if (auto* 职业 = 物品数据管理器::获取职业数据(名)) 人物->解锁职业(职业);
}
