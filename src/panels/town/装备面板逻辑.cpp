/*
 * Answers who may change equipment at the moment. 副本中可操作 first asks whether the dungeon scene is
 * showing, then checks the person against the list from 出战名单.
 */
#include "装备面板逻辑.hpp"
#include "../../platform/节点.hpp"
#include "../../data/人物数据.hpp"
#include "../../dungeon/副本生成器.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../character/背包面板逻辑.hpp"
#include "属性加成格逻辑.hpp"
#include "装备格子逻辑.hpp"

登记组件(装备面板逻辑)

bool 装备面板逻辑::在副本场景() {
  auto* 界面 = UI管理器::Instance();
  // With no panel open, the scene number falls back to 2, the field's own default.
  return 界面 && 界面->当前场景ID() == (_instance ? _instance->副本场景ID : 2);
}

列表<句柄<人物数据>> 装备面板逻辑::出战名单() {
  列表<句柄<人物数据>> 名单;
  auto 收 = [&](const 列表<句柄<人物数据>>& 各人) {
    for (auto& 人 : 各人)
      if (人 && !名单.含有(人)) 名单.添加(人);
  };
  收(副本生成器::出战队友);
  // The player's own line-up is a fallback, used when the generator's list yields nobody;
  // duplicates and empty handles are dropped in both cases.
  if (auto* 玩家 = 玩家数据::Instance(); 玩家 && 名单.空()) 收(玩家->当前出战角色);
  return 名单;
}

bool 装备面板逻辑::副本中可操作(const 人物数据* 人) {
  // Outside the dungeon even a null person passes, so callers check for null themselves.
  if (!在副本场景()) return true;
  if (!人) return false;
  auto 名单 = 出战名单();
  if (!名单.空()) return std::any_of(名单.全部().begin(), 名单.全部().end(), [&](auto& 一人) { return 一人 == 人; });
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->主控角色 == 人;
}

// 未写：穿戴与显示
列表<句柄<人物数据>> 装备面板逻辑::换装角色列表() const { return {}; }
void 装备面板逻辑::切换角色(int) {}
void 装备面板逻辑::刷新() {}
void 装备面板逻辑::刷新名字与属性加成() {}
void 装备面板逻辑::刷新属性加成文本() {}
void 装备面板逻辑::刷新背包容量UI() {}
void 装备面板逻辑::应用背包容器容量() {}
void 装备面板逻辑::刷新内嵌背包面板() {}
bool 装备面板逻辑::尝试装备(const 物品&, 容器类*, 装备格子逻辑*) { return false; }
bool 装备面板逻辑::尝试双击装备(const 物品&, 容器类*) { return false; }
装备格子逻辑* 装备面板逻辑::查找双击装备格子(const 物品&) const { return nullptr; }
std::vector<装备面板逻辑::物品> 装备面板逻辑::收集换下装备(const 物品&, const 装备格子逻辑&) const { return {}; }
