/*
 * Puts status effects on a unit, takes them off and answers questions about those it carries.
 * 添加BUFF sends a new effect through immunity and resistance, then strengthens the instance with
 * the same buffID or creates one, settles its duration and announces it through 通知. 收回改动 undoes a
 * stat change and remembers in 未收回 what a lower limit kept from being undone. The queries read the
 * current list on each call and store nothing.
 */
#include "战斗属性.hpp"
#include "战斗管理器.hpp"
#include "../data/BUFF配置.hpp"
#include "../data/人物数据.hpp"
#include "../data/称号数据.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../platform/随机.hpp"
#include "../player/玩家数据.hpp"

// ---- 到来 ----
void 战斗属性::添加BUFF(const BUFF配置* 配置, 战斗属性* 施法者, int 初始层数, int 覆盖回合, float 强度倍率) {
  if (!配置 || !是否存活() || 免疫(*配置) || 抵抗(*配置, 施法者)) return;

  auto buff = 同一BUFF(配置->buffID);
  if (buff) {
    // A different 强度倍率 replaces the old one even when it is weaker: 1.2 followed by 1.0 ends at
    // 1.0. The tolerance keeps float noise from causing a needless 重新应用.
    if (std::abs(buff->强度倍率 - 强度倍率) > 0.001f) {
      buff->强度倍率 = 强度倍率;
      buff->重新应用();
    }
    buff->增加层数(初始层数);
  } else {
    buff = std::make_shared<buff实例>(配置, this, 施法者, 初始层数, 强度倍率);
    buff列表.添加(buff);
    日志::信息("{0} 获得 {1} ×{2}", 名称, 配置->buff名称, buff->剩余层数);
  }

  // 加层会重置回合，所以在改动回合之前
  if (配置->层数上限 >= 2 && !配置->是减益() && 持有被动技能("魔力共鸣"))
    buff->增加层数(std::max(数值::取整(被动成长值("魔力共鸣", 1)), 1));
  // A 覆盖回合 below 1 keeps the duration the instance already has. 魔力回响 comes after it, so its bonus
  // is added to the override, and a bonus that rounds to 0 still counts as 1.
  if (!配置->永久buff) {
    if (覆盖回合 >= 1) buff->剩余回合 = 覆盖回合;
    if (施法者 && 施法者->持有被动技能("魔力回响"))
      buff->剩余回合 = 数值::相加(buff->剩余回合, std::max(数值::取整(施法者->被动成长值("魔力回响", 1)), 1));
  }

  // Sent last, so listeners find the final layers and rounds. An immune or resisting unit has
  // returned long before and sends neither event.
  通知(回调点::施加BUFF后, 施法者);
  if (配置->是减益()) 通知(回调点::被添加debuff时, 施法者);
}

std::shared_ptr<buff实例> 战斗属性::同一BUFF(int buffID) const {
  for (auto& buff : buff列表)
    if (buff->数据->buffID == buffID) return buff;
  return nullptr;
}

bool 战斗属性::免疫(const BUFF配置& 配置) const {
  auto 记下 = [&](std::string_view 缘由) {
    日志::信息("{0} 免疫了 {1}{2}", 名称, 配置.buff名称, 缘由);
    return true;
  };
  if (配置.是减益() && 持有子效果(BUFF子效果类型::免疫减益)) return 记下("（免疫减益）");
  // Effects named "环境-" can be blocked by 异常免疫 even when they are not debuffs, but this applies to
  // the player's side alone.
  bool 异常 = 配置.是减益() || 配置.buff名称.starts_with("环境-");
  auto* 玩家 = 异常 && 玩家侧 ? 玩家数据::Instance() : nullptr;
  if (玩家 && 玩家->异常免疫生效中()) return 记下("（异常免疫）");
  return 配置.是减益() && 称号免疫负面(&配置);
}

bool 战斗属性::称号免疫负面(const BUFF配置* 配置) const {
  auto* 行 = 配置 && 来源人物 ? 来源人物->当前称号行() : nullptr;
  if (!行) return false;
  bool 所有 = 行->有机制(称号机制类型::免疫负面);
  if (!所有 && !(行->有机制(称号机制类型::免疫精神负面) && 是精神类负面(配置))) return false;
  日志::信息("{0} 免疫了 {1}{2}", 名称, 配置->buff名称, 所有 ? "（称号·免疫所有负面）" : "（称号·免疫精神类负面）");
  return true;
}

bool 战斗属性::是精神类负面(const BUFF配置* 配置) {
  static constexpr std::string_view 精神类负面关键字[]{"眩晕", "致盲", "混乱", "恐惧", "沉默", "睡眠", "魅惑", "失神", "精神"};
  return 配置 && std::ranges::any_of(精神类负面关键字, [&](auto 字) { return 文本::含有(配置->buff名称, 字); });
}

bool 战斗属性::抵抗(const BUFF配置& 配置, const 战斗属性* 施法者) const {
  if (!配置.抵抗判定 || 配置.永久buff) return false;
  int 命中 = 施法者 ? 施法者->有效(修饰::异常命中) : 0, 抗性 = 有效(修饰::异常抗性);
  // With 异常命中 20 and 异常抗性 50 the chance to land is 0.20 + 0.75 - 0.50 = 0.45. The limits leave at
  // least 10% for the caster and 5% for the target.
  float 概率 = 数值::夹(float(命中) / 100 + 0.75f - float(抗性) / 100, 0.1f, 0.95f);
  if (随机::零到一() <= 概率) return false;
  日志::信息("{0} 抵抗了 {1}", 名称, 配置.buff名称);
  return true;
}

// ---- 离去 ----
void 战斗属性::净化减益(int 数量) {
  // Newest effects go first, and a 数量 of 0 or less clears every debuff. 在身 is a separate copy
  // because 移除buff is called during the walk.
  auto 在身 = buff列表.全部();
  int 已除 = 0;
  for (auto 处 = 在身.rbegin(); 处 != 在身.rend() && (数量 <= 0 || 已除 < 数量); ++处) {
    if (!(*处)->数据->是减益()) continue;
    (*处)->移除buff();
    ++已除;
  }
}

void 战斗属性::移除buff实例(const buff实例* buff) {
  buff列表.移除所有([&](auto& 在身) { return 在身.get() == buff; });
}

int 战斗属性::BUFF_调整生命上限(int 增量) { return 调整上限(生命上限, 生命值, 增量); }
int 战斗属性::BUFF_调整魔力上限(int 增量) { return 调整上限(魔力上限, 魔力值, 增量); }

int 战斗属性::调整上限(int& 上限, int& 当前值, int 增量) {
  if (增量 == 0 || 上限 <= 0) return 0;  // 没有魔力的，不会因此有了
  int 原上限 = 上限;
  上限 = std::max(数值::相加(上限, 增量), 1);
  当前值 = std::min(当前值, 上限);
  广播生命魔力变化();
  // Answers the change that really happened: a limit of 100 lowered by 150 stops at 1 and gives
  // -99. 收回改动 depends on this difference.
  return 上限 - 原上限;
}

// 别的 BUFF 还在时，收回可能触底；把差额记下，则不论以什么次序离开，最后都回到原样。
void 战斗属性::收回改动(std::string_view 属性类型, int 改动) {
  if (属性类型.ends_with("防御")) 属性类型 = "防御";  // 三个名字说的是同一个字段
  int& 欠 = 未收回[属性类型];
  // Say a base of 20 with +50 and -40 stands at 30. Taking back the +50 asks for -50, stops at 1
  // and leaves -21 owed; taking back the -40 then asks for -21 + 40 = 19 and ends at 20 again.
  int 应改 = 欠 - 改动;
  int 已改 = 属性类型 == "生命上限"   ? BUFF_调整生命上限(应改)
             : 属性类型 == "魔力上限" ? BUFF_调整魔力上限(应改)
                                      : 修改属性(属性类型, 应改);
  欠 = 属性类型 == "护盾值" ? 0 : 应改 - 已改;  // 护盾会被打掉，少了的不必补
}

// ---- 查询 ----
const BUFF配置* 战斗属性::加载机制BUFF(std::string_view 资源路径) { return 资源::加载<BUFF配置>(资源路径); }

static const BUFF子效果* 查子效果(const BUFF配置& 配置, BUFF子效果类型 类型) {
  for (auto& 子 : 配置.子效果列表)
    if (子.类型 == 类型) return &子;
  return nullptr;
}

bool 战斗属性::持有子效果(BUFF子效果类型 类型) const {
  return std::ranges::any_of(buff列表.全部(), [&](auto& buff) { return buff->剩余层数 >= 1 && 查子效果(*buff->数据, 类型); });
}

std::shared_ptr<buff实例> 战斗属性::查找buff(std::string_view 名) const {
  for (auto& buff : buff列表)
    if (buff->数据->buff名称 == 名) return buff;
  return nullptr;
}

bool 战斗属性::被控制跳过行动() const { return 持有子效果(BUFF子效果类型::跳过行动); }

// Leaves the loop after the first match, so one call costs one layer however many such effects are
// held.
bool 战斗属性::消耗必闪层() {
  for (auto& buff : buff列表) {
    if (buff->剩余层数 < 1 || !查子效果(*buff->数据, BUFF子效果类型::必闪次数)) continue;
    buff->减少层数(1);
    return true;
  }
  return false;
}

战斗属性* 战斗属性::寻找守护者() const {
  if (!所属战斗) return nullptr;
  for (战斗属性* 队友 : 玩家侧 ? 所属战斗->我方 : 所属战斗->敌方)
    if (队友 && 队友 != this && 队友->在场() && 队友->持有子效果(BUFF子效果类型::守护承伤)) return 队友;
  return nullptr;
}

// A 数值 outside 1 to 100 is read as 100, while 40 stays 40; 0 means that no guarding effect was
// found.
int 战斗属性::守护承伤比例() const {
  for (auto& buff : buff列表)
    if (auto* 子 = 查子效果(*buff->数据, BUFF子效果类型::守护承伤)) return 子->数值 < 1 || 子->数值 > 100 ? 100 : 子->数值;
  return 0;
}
