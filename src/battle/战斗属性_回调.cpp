/*
 * Carries battle events to the units and runs the passives that answer them. 通知 publishes through
 * the shared event system; each subscribed unit's 接收回调 drops events it has no part in, tests its
 * passives with 会触发 and runs their effect rows. Those rows can raise further events, so 被动动作
 * counts the nesting in static fields common to all units and cuts endless chains.
 */
#include "战斗属性.hpp"
#include "战斗管理器.hpp"
#include "../data/人物数据.hpp"
#include "../data/技能实例.hpp"
#include "../data/技能配置.hpp"
#include "../data/被动技能运行时.hpp"
#include "../data/被动效果.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../platform/随机.hpp"
#include "../ui/事件系统.hpp"

登记组件(战斗属性)

void 战斗属性::创建时() {
  回调订阅号 = 事件系统::订阅事件<战斗事件参数>("触发回调", this, [this](const 战斗事件参数& e) { 接收回调(e); });
}

void 战斗属性::销毁时() { 事件系统::取消订阅("触发回调", 回调订阅号); }

void 战斗属性::触发回调广播(const 战斗事件参数& 事件) { 事件系统::触发事件("触发回调", 事件); }

void 战斗属性::通知(回调点 点, 战斗属性* 来源) {
  触发回调广播({.回调点 = 点, .触发者 = this, .目标单位 = this, .来源单位 = 来源});
}

// ---- 听到一件事 ----
static bool 会触发(const 被动技能运行时& 被动, const 战斗事件参数& e) {
  auto* 配置 = 被动.技能 ? 被动.技能->数据 : nullptr;
  if (!配置 || 配置->被动触发点 != e.回调点 || 被动.剩余冷却回合 > 0) return false;
  if (e.溢出量 < 1 && std::ranges::any_of(配置->效果步骤, &战斗效果行::护盾取治疗溢出)) return false;  // 没有东西可攒
  if (配置->被动概率触发 && 随机::零到一() > 数值::夹一(float(配置->被动概率百分比) / 100)) return false;
  return !配置->被动限制技能品阶 || (e.技能 && e.技能->数据 && e.技能->数据->品阶 == 配置->被动所需品阶);
}

static bool 会触发(被动效果实例& 被动, const 战斗事件参数& e) {
  auto* 配置 = 被动.数据;
  if (!配置 || 配置->触发事件 != e.回调点 || 被动.剩余冷却回合 > 0) return false;
  int 次数 = 配置->触发次数;
  switch (配置->触发类型) {
  case 触发类型::无条件: return true;
  // The count rises before the comparison: with 次数 3 the third matching event is the first to
  // fire. Events that arrive during the cooldown returned earlier and are not counted.
  case 触发类型::buff层数: return ++被动.累计回调次数 >= 次数 && 次数 >= 1;
  // Here the count rises after the comparison, so 次数 3 lets three events pass and fires on the
  // fourth.
  case 触发类型::属性值触发: return 次数 >= 1 && 被动.累计回调次数++ >= 次数;
  case 触发类型::概率触发: return 随机::零到一() < 数值::夹一(float(配置->触发数值) / 100);
  }
  return false;
}

void 战斗属性::接收回调(const 战斗事件参数& e) {
  if (this != e.触发者 && this != e.来源单位 && this != e.目标单位) return;
  // A dead unit still hears its own death and revival; otherwise passives bound to those two
  // moments could not run.
  if (!是否存活() && e.回调点 != 回调点::复活时 && e.回调点 != 回调点::死亡时) return;
  if (e.回调点 == 回调点::战斗开始) 斗气缠绕战斗开始();
  for (auto& 被动 : 被动技能列表)
    if (会触发(*被动, e)) 执行被动技能动作(*被动, e);
  for (auto& 被动 : 被动效果列表) {
    if (!会触发(*被动, e)) continue;
    // Set before the rows run, so events they raise find the passive cooling down. With 冷却回合 0
    // only the depth limit of 被动动作 stops a loop.
    被动->剩余冷却回合 = std::max(被动->数据->冷却回合, 0);
    执行被动效果动作行(被动->数据->触发动作, e, 被动->数据->被动效果名称);
  }
}

// ---- 作出反应 ----
// 一次被动动作的始末：其间造成的伤害记在它名下，嵌套时离开一层就放回上一层的。
// 两个被动可能互相应答，永无止境：太深时断开，直到最外层的动作结束。
struct 战斗属性::被动动作 {
  // If the limit were 5, the sixth nested action would set 已断, and further ones would be refused
  // until a new outermost action starts at depth 1. Callers must test the object before acting.
  explicit 被动动作(std::string_view 来源名称) : 说明(被动效果来源说明, 来源名称), 执行中(被动效果执行中, true), 层(深度, 深度 + 1) {
    if (深度 == 1) 已断 = false;
    if (已断 || 深度 <= 被动连锁上限) return;
    已断 = true;
    日志::警告("[战斗] 被动互相触发不止，到此断开：" + std::string(来源名称));
  }
  explicit operator bool() const { return !已断; }

  暂设<std::string_view> 说明;
  暂设<bool> 执行中;
  暂设<int> 层;
  static inline int 深度 = 0;
  static inline bool 已断 = false;
};

void 战斗属性::执行被动技能动作(被动技能运行时& 被动, const 战斗事件参数& e) {
  auto& 配置 = *被动.技能->数据;
  被动动作 此次(配置.技能名称);
  if (!此次) return;
  int 等级 = 被动.技能->有效等级();
  float 倍率 = 配置.效果倍率(等级);
  // 先进入冷却：它自己引起的事件不再触发它
  if (!配置.冷却回合.empty()) 被动.剩余冷却回合 = std::max(配置.获取冷却回合(等级), 0);

  for (auto& 行 : 配置.效果步骤) {
    auto 作用于 = [&](战斗属性* 目标) { 执行效果行(行, 目标, e, 倍率); };
    // Without a 所属战斗 a row for a whole side falls on the unit itself; with both flags set, its own
    // list 我方 wins.
    if (所属战斗 && (行.作用我方全体 || 行.作用敌方全体)) {
      for (战斗属性* 单位 : 行.作用我方全体 ? 所属战斗->我方 : 所属战斗->敌方)
        if (单位 && 单位->在场()) 作用于(单位);
    } else {
      作用于(this);
    }
  }
}

void 战斗属性::执行被动效果动作行(const std::vector<战斗效果行>& 动作, const 战斗事件参数& e, std::string_view 来源名称) {
  被动动作 此次(来源名称);
  if (!此次) return;
  for (auto& 行 : 动作) 执行效果行(行, e.目标单位 ? e.目标单位 : this, e, 1);
}

// ---- 查询 ----
static const 技能实例* 查被动(const 列表<std::shared_ptr<被动技能运行时>>& 各被动, std::string_view 名称) {
  for (auto& 被动 : 各被动.全部())
    if (被动->技能 && 被动->技能->数据 && 被动->技能->数据->技能名称 == 名称) return 被动->技能.get();
  return nullptr;
}

bool 战斗属性::持有被动技能(std::string_view 名称) const { return 查被动(被动技能列表, 名称) != nullptr; }

bool 战斗属性::学习过技能(std::string_view 名称) const {
  return 持有被动技能(名称) || (来源人物 && 来源人物->查找技能(名称));
}

// The battle's own passive list is asked first, then 来源人物; with neither the answer is 0.
float 战斗属性::被动成长值(std::string_view 名称, float 基准值) const {
  if (auto* 技能 = 查被动(被动技能列表, 名称)) return 技能->数据->效果倍率(技能->有效等级()) * 基准值;
  return 来源人物 ? 来源人物->被动成长值(名称, 基准值) : 0;
}
