/*
 * Gives battle tests a manager, ready-made units and a record of what happened. Units are built
 * from a character or enemy definition, tied to the battle and added to one side. The constructor
 * subscribes before any unit exists, so events raised while units are set up are recorded too.
 * Tests then read the record through 次数 and 末次.
 */
#pragma once
#include "../data/人物场.hpp"
#include "battle/战斗属性.hpp"
#include "battle/战斗管理器.hpp"
#include "data/BUFF配置.hpp"
#include "data/敌人配置.hpp"
#include "data/被动技能运行时.hpp"
#include "data/被动效果.hpp"
#include "ui/事件系统.hpp"
#include <deque>

// 一场战斗，双方的单位在内存里造出，发生过的事依次记下。
// 普通单位：生命、魔力各 100，物攻、魔攻各 50，速度 100，没有防御、命中与闪避；要别的值就直接写字段。
class 战斗场 : public 人物场 {
protected:
  战斗管理器* 战斗 = 节点::创建("战斗管理器")->添加<战斗管理器>();
  std::vector<战斗事件参数> 事件;
  std::vector<std::string> 飘字;

  战斗场() {
    事件系统::订阅事件<战斗事件参数>("触发回调", nullptr, [this](const 战斗事件参数& e) {
      文字.emplace_back(e.来源说明);
      事件.push_back(e);
      // Points the stored event at the kept copy of the text instead of the sender's.
      事件.back().来源说明 = 文字.back();
    });
    事件系统::订阅事件<战斗提示事件>("战斗提示", nullptr, [this](const 战斗提示事件& e) { 飘字.push_back(e.文本); });
  }

  // ---- 单位 ----
  战斗属性* 队友(const std::string& 名 = "剑士") {
    auto* 人物 = 队员(名);
    // Overwrites what 队员 calculated; it must come before 初始化自人物 builds the unit from these
    // numbers.
    人物->生命上限 = 人物->生命值 = 人物->魔力上限 = 人物->魔力值 = 100;
    人物->物理攻击力 = 人物->魔法攻击力 = 50;
    return 队友(人物);
  }
  战斗属性* 队友(人物数据* 人物) {
    auto* 单位 = 节点::创建("我方-" + 人物->名称)->添加<战斗属性>();
    // Later changes belong on the returned unit; a test that needs other starting values can
    // prepare the character and pass it in.
    单位->初始化自人物(人物);
    return 入场(单位, 战斗->我方);
  }
  战斗属性* 敌人(const std::string& 名 = "史莱姆") { return 敌人(怪物(名)); }
  战斗属性* 敌人(const 敌人配置* 配置, const std::vector<std::string>& 被动 = {}) {
    auto* 单位 = 节点::创建("敌方-" + 配置->名称)->添加<战斗属性>();
    单位->初始化自敌人(配置);
    // Passives are laid on after the basic values are in place, and before the unit joins its
    // side.
    if (!被动.empty()) 单位->布置怪物被动(被动);
    return 入场(单位, 战斗->敌方);
  }
  static 敌人配置* 怪物(const std::string& 名) {
    auto* 配置 = 资源::造<敌人配置>(名);
    配置->名称 = 名;
    配置->T级 = 1;
    // No weakness, so elemental damage in a test gets no bonus unless the test sets one.
    配置->弱点属性 = 属性::无;
    配置->基础生命 = 配置->基础魔力 = 配置->基础行动速度 = 100;
    配置->基础物攻 = 配置->基础魔攻 = 50;
    return 配置;
  }

  // ---- 定义 ----
  // 持续 3 回合、至多 5 层。减益把 buff类型 写成 BUFF配置::减益。
  BUFF配置* 状态(const std::string& 名, std::vector<BUFF子效果> 子效果 = {}) {
    auto* 配置 = 写下<BUFF配置>("BUFF", 名);
    配置->buff名称 = 名;
    // Numbers start at 1 and rise within one fixture, so two states in a test never share one.
    配置->buffID = ++末个编号;
    配置->层数上限 = 5;
    配置->回合 = 3;
    配置->子效果列表 = std::move(子效果);
    return 配置;
  }
  static std::shared_ptr<技能实例> 教会(战斗属性* 单位, const 技能配置* 技能) {
    auto 学会 = std::make_shared<技能实例>(技能);
    单位->技能列表.添加(学会);
    // Follows the adding, so the new skill is already in the list when passives are registered.
    单位->注册被动技能();
    return 学会;
  }
  static std::shared_ptr<技能实例> 教会被动(战斗属性* 单位, const std::string& 名, 回调点 触发点 = 回调点::攻击开始,
                                  std::vector<战斗效果行> 各行 = {}) {
    auto* 被动 = 技能(名);
    被动->类型 = 技能类型::被动;
    被动->被动触发点 = 触发点;
    被动->效果步骤 = std::move(各行);
    return 教会(单位, 被动);
  }

  // ---- 发生过的事 ----
  int 次数(回调点 点) const {
    return int(std::ranges::count(事件, 点, &战斗事件参数::回调点));
  }
  const 战斗事件参数& 末次(回调点 点) const {
    // Searches from the end, so with several matches the latest is returned.
    for (auto 处 = 事件.rbegin(); 处 != 事件.rend(); ++处)
      if (处->回调点 == 点) return *处;
    // ADD_FAILURE does not stop the test and a reference must still be returned; the static object
    // outlives the call.
    static const 战斗事件参数 没有;
    ADD_FAILURE() << "没有发生过" << 枚举名(点);
    return 没有;
  }

private:
  战斗属性* 入场(战斗属性* 单位, 战斗管理器::单位表& 一方) {
    // Set before the unit is listed, so whoever finds it in the list can reach its battle.
    单位->所属战斗 = 战斗;
    一方.添加(单位);
    return 单位;
  }

  // A deque does not move existing strings when one is added at the end, so earlier events keep
  // pointing at valid text.
  std::deque<std::string> 文字;  // 事件只在通知期间有效：说明另存在这里
  int 末个编号 = 0;
};
