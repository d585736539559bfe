/*
 * Answers team-wide questions about passives, talents and titles, and applies their effects.
 * Chances go through 掷中, and triggered passives first pass 生效被动, which drops unlearned or
 * switched-off ones. Those passives look at the deployed characters or the ones handed in, while
 * title effects walk the whole 角色列表.
 */
#include "玩家数据.hpp"
#include "../data/人物数据.hpp"
#include "../data/天赋工具.hpp"
#include "../data/技能实例.hpp"
#include "../data/技能配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/称号数据.hpp"
#include "../data/食材配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "../ui/角色表情控制.hpp"

static bool 掷中(int 百分比) { return 随机::零到一() * 100 < float(百分比); }

// ---- 被动 ----

// 学会且没有关闭的被动；没有时为空。
static std::shared_ptr<技能实例> 生效被动(const 人物数据& 人物, std::string_view 技能名称) {
  return 人物.是否关闭被动(技能名称) ? nullptr : 人物.查找技能(技能名称);
}

bool 玩家数据::踏歌行触发() {
  for (人物数据* 人物 : 当前出战角色) {
    auto 技能 = 人物 ? 生效被动(*人物, "踏歌行") : nullptr;
    if (!技能 || 技能->剩余冷却回合 >= 1) continue;
    int 等级 = 技能->有效等级();
    // A failed roll leaves the cooldown alone and lets the next character try; the first success
    // ends the walk, so one call puts at most one character on cooldown.
    if (!掷中(数值::夹(技能->数据->取通用数值(等级, 踏歌行疲劳免除概率), 0, 100))) continue;
    技能->剩余冷却回合 = std::max(技能->数据->获取冷却回合(等级), 0);
    角色表情控制::单人(人物, 表情类型::得意);
    return true;
  }
  return false;
}

int 玩家数据::杀戮祭剑累计击杀(const std::vector<std::pair<人物数据*, int>>& 各人击杀) {
  int 强化次数 = 0;
  for (auto& [人物, 击杀] : 各人击杀) {
    auto 技能 = 人物 && 击杀 >= 1 ? 生效被动(*人物, "杀戮祭剑") : nullptr;
    if (!技能) continue;
    // Kept at 1 or more, or the loop below would never use up the count.
    int 阈值 = std::max(技能->数据->取通用数值(技能->有效等级(), 杀戮祭剑每轮击杀阈值), 1);
    人物->杀戮祭剑累计击杀数 = 数值::相加(人物->杀戮祭剑累计击杀数, 击杀);
    // With 7 kills saved and a threshold of 3 this runs twice and leaves 1. A failed 强化随机装备 still
    // spends its 3 kills.
    for (; 人物->杀戮祭剑累计击杀数 >= 阈值; 人物->杀戮祭剑累计击杀数 -= 阈值) {
      if (!人物->强化随机装备()) continue;
      ++强化次数;
      角色表情控制::单人(人物, 表情类型::得意);
    }
  }
  return 强化次数;
}

bool 玩家数据::已学被动(std::string_view 技能名称) const { return 主控角色 && 主控角色->查找技能(技能名称); }
float 玩家数据::被动成长值(std::string_view 技能名称, float 基准值) const {
  return 主控角色 ? 主控角色->被动成长值(技能名称, 基准值) : 0;
}
int 玩家数据::被动成长值整数(std::string_view 技能名称, float 基准值) const {
  return 主控角色 ? 主控角色->被动成长值整数(技能名称, 基准值) : 0;
}

// ---- 天赋 ----

bool 玩家数据::队伍持有天赋(天赋类型 类型) const {
  // With nobody deployed, the whole roster counts.
  auto& 队伍 = (当前出战角色.空() ? 角色列表 : 当前出战角色).全部();
  return std::any_of(队伍.begin(), 队伍.end(), [&](人物数据* 人物) { return 人物 && 人物->有天赋(类型); });
}

bool 玩家数据::屠宰大师尝试升品(物品实例* 食材) {
  if (!食材 || !dynamic_cast<const 食材配置*>(食材->数据) || 食材->品阶 > 4) return false;
  if (!天赋工具::队伍持有(天赋类型::屠宰大师) || !掷中(天赋工具::屠宰大师升品概率)) return false;
  食材->品阶 += 1;
  return true;
}

// ---- 称号：全队佩戴着的一并计算 ----

int 玩家数据::队伍称号机制值(称号机制类型 类型) const {
  int 合计 = 0;
  for (人物数据* 队员 : 角色列表)
    if (auto* 行 = 队员 ? 队员->当前称号行() : nullptr) 合计 += 行->机制值(类型);
  return 合计;
}

bool 玩家数据::称号掉落加成命中() const {
  int 加成 = 队伍称号机制值(称号机制类型::掉落加成);
  return 加成 > 0 && 掷中(加成);
}

void 玩家数据::触发称号踏层回复() {
  for (人物数据* 队员 : 角色列表) {
    auto* 行 = 队员 ? 队员->当前称号行() : nullptr;
    int 百分比 = 行 ? 行->机制值(称号机制类型::踏层回复) : 0;
    if (百分比 <= 0) continue;
    auto 回复 = [&](int& 当前, int 上限) {
      // Rounds up, then caps: 5% of 130 is 6.5, so 7 is restored.
      if (上限 > 0) 当前 = std::min(上限, 数值::相加(当前, 数值::向上取整(float(百分比) * float(上限) / 100)));
    };
    回复(队员->生命值, 队员->生命上限);
    回复(队员->魔力值, 队员->魔力上限);
  }
}
