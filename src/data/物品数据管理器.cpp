/*
 * Loads item, affix, skill, profession, BUFF and recipe records into one register and answers
 * lookups by name, number or property. Queries reach it through 读册, which loads everything on
 * first use, so callers need no setup call. The register is static state, and a reset hook empties
 * it so that the next query loads afresh.
 */
#include "物品数据管理器.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "BUFF配置.hpp"
#include "技能配置.hpp"
#include "物品实例.hpp"
#include "职业配置.hpp"
#include "词条配置.hpp"
#include "配方配置.hpp"
#include "魔导晶片配置.hpp"
#include <algorithm>

namespace {

// 按键检索，同时保留加入的先后：商店与抽取依赖这个次序。同键时先来者有效。
template <class 键型, class T> struct 字典 {
  // std::less<> lets a string_view be looked up without building a std::string.
  std::map<键型, const T*, std::less<>> 索引;
  std::vector<const T*> 全部;

  bool 加入(const 键型& 键, const T* 物) {
    // emplace leaves an existing entry alone, and returning here keeps the duplicate out of 全部
    // too, so both members hold the same records.
    if (!索引.emplace(键, 物).second) return false;
    全部.push_back(物);
    return true;
  }
  template <class 查型> const T* 找(const 查型& 键) const {
    auto 处 = 索引.find(键);
    return 处 == 索引.end() ? nullptr : 处->second;
  }
};

struct 登记册 {
  字典<std::string, 物品配置> _物品数据字典;
  字典<int, 物品配置> _物品ID字典;
  字典<std::string, 词条配置> _词条数据字典;
  字典<std::string, 技能配置> _技能数据字典;
  字典<std::string, 职业配置> _职业数据字典;
  字典<int, BUFF配置> _BUFF数据字典;
  字典<std::string, BUFF配置> _BUFF名称字典;
  std::vector<const 配方配置*> _全部配方列表;
  std::map<const 技能配置*, int> _技能来源阶级字典;
  bool _已初始化 = false;
};
登记册 册;
const bool 已登记复位 = 引擎::登记复位([] { 册 = {}; });

// Old name first, present name second.
constexpr std::pair<std::string_view, std::string_view> _技能改名映射[]{{"流星落", "陨星落"}, {"火焰风暴", "流星火雨"}};

void 登记物品(const 物品配置* 物) {
  // An item without a name is skipped entirely, even if it has an ID.
  if (物->物品名.empty()) return;
  册._物品数据字典.加入(物->物品名, 物);
  // The name was registered just before, so an item whose ID is taken can still be found by a name
  // that is its own.
  if (物->ID > 0 && !册._物品ID字典.加入(物->ID, 物))
    日志::警告(文本::格式("[物品] ID重复：{0}（{1} / {2}），按ID检索会命中前者，请分配唯一ID", 物->ID, 册._物品ID字典.找(物->ID)->物品名, 物->物品名));
}

void 载入物品() {
  // Ordinary items go in before the crystals, so they win a clash of names or IDs.
  for (auto* 物 : 资源::加载全部<物品配置>("配置/SO/物品")) 登记物品(物);
  auto 晶片 = 资源::加载全部<物品配置>("配置/SO/魔导晶片");
  for (auto* 物 : 晶片) 登记物品(物);
  // The first number counts distinct names and the second counts loaded crystals, so a repeated
  // crystal shows only in the second.
  日志::信息(文本::格式("已加载 {0} 个物品数据（含魔导晶片 {1} 个）", int(册._物品数据字典.全部.size()), int(晶片.size())));
}

// The name field arrives as a member pointer, so one function serves affixes, skills and
// professions.
template <class T> void 载入(字典<std::string, T>& 典, std::string_view 目录, std::string T::*名, std::string_view 种类) {
  for (auto* 物 : 资源::加载全部<T>(目录))
    if (!(物->*名).empty()) 典.加入(物->*名, 物);
  日志::信息(文本::格式("已加载 {0} 个{1}数据", int(典.全部.size()), 种类));
}

void 重建技能来源阶级() {
  for (auto* 职业 : 册._职业数据字典.全部)
    for (auto* 技能 : 职业->可习得技能) {
      if (!技能) continue;
      // A skill met for the first time starts at 0, and the maximum then keeps the highest tier:
      // taught by professions of tiers 1 and 3, it stores 3.
      int& 阶级 = 册._技能来源阶级字典[技能];
      阶级 = std::max(阶级, int(职业->阶级));
    }
}

void 载入BUFF() {
  for (auto* 物 : 资源::加载全部<BUFF配置>("配置/SO/BUFF")) {
    // The two keys are independent. A BUFF without a positive number is found by name only and is
    // absent from 获取全部BUFF.
    if (物->buffID > 0) 册._BUFF数据字典.加入(物->buffID, 物);
    if (!物->buff名称.empty()) 册._BUFF名称字典.加入(物->buff名称, 物);
  }
  日志::信息(文本::格式("已加载 {0} 个BUFF数据", int(册._BUFF数据字典.全部.size())));
}

void 载入配方() {
  // Recipes go into a plain list, so several with the same name all stay.
  for (auto* 物 : 资源::加载全部<配方配置>("配置/SO/配方"))
    if (!物->配方名称.empty()) 册._全部配方列表.push_back(物);
  日志::信息(文本::格式("已加载 {0} 个配方数据", int(册._全部配方列表.size())));
}

const 登记册& 读册() {
  物品数据管理器::确保已初始化();
  return 册;
}

template <class T, class 条件> std::vector<const T*> 筛选(const std::vector<const T*>& 全部, 条件 合适) {
  std::vector<const T*> 出;
  std::copy_if(全部.begin(), 全部.end(), std::back_inserter(出), 合适);
  return 出;
}

// 空名字是调用者的常情，不必报告。
template <class T> const T* 按名查(const 字典<std::string, T>& 典, std::string_view 名, std::string_view 种类) {
  if (名.empty()) return nullptr;
  auto* 物 = 典.找(名);
  if (!物) 日志::错误(文本::格式("找不到{0}数据: {1}", 种类, 名));
  return 物;
}

// A failed lookup passes null on, so no instance is built without a definition.
std::shared_ptr<物品实例> 造实例(const 物品配置* 配置) { return 配置 ? std::make_shared<物品实例>(配置) : nullptr; }

}  // namespace

void 物品数据管理器::初始化() {
  if (册._已初始化) return;
  册 = {};
  载入物品();
  载入(册._词条数据字典, "配置/SO/装备词条", &词条配置::词条名称, "词条");
  载入(册._技能数据字典, "配置/SO/技能", &技能配置::技能名称, "技能");
  载入(册._职业数据字典, "配置/SO/职业", &职业配置::职业名称, "职业");
  // Has to follow the professions, whose skill lists it reads.
  重建技能来源阶级();
  载入BUFF();
  载入配方();
  // Set last, so the loading functions must use 册 directly; 读册 would see the flag still false and
  // start loading again.
  册._已初始化 = true;
}

void 物品数据管理器::确保已初始化() {
  if (!册._已初始化) 初始化();
}

// ---- 物品 ----
const 物品配置* 物品数据管理器::获取物品数据(std::string_view 物品名) { return 按名查(读册()._物品数据字典, 物品名, "物品"); }

const 物品配置* 物品数据管理器::获取物品数据(int id) {
  auto* 物 = 读册()._物品ID字典.找(id);
  if (!物) 日志::错误(文本::格式("找不到物品数据: ID={0}", id));
  return 物;
}

// Logs nothing, so prefer it to 获取物品数据 where a missing item is normal.
bool 物品数据管理器::是否存在物品(std::string_view 物品名) { return 读册()._物品数据字典.找(物品名) != nullptr; }
bool 物品数据管理器::是否存在物品(int id) { return 读册()._物品ID字典.找(id) != nullptr; }

std::shared_ptr<物品实例> 物品数据管理器::创建物品实例(std::string_view 物品名) { return 造实例(获取物品数据(物品名)); }
std::shared_ptr<物品实例> 物品数据管理器::创建物品实例(int id) { return 造实例(获取物品数据(id)); }

// The reference leads into the register, whose contents the reset drops; copy the list if it has
// to last longer.
const std::vector<const 物品配置*>& 物品数据管理器::获取全部物品() { return 读册()._物品数据字典.全部; }

std::vector<const 物品配置*> 物品数据管理器::获取物品列表(物品类型 类型) {
  return 筛选(获取全部物品(), [&](auto* 物) { return 物->物品类型 == 类型; });
}

// ---- 词条 ----
const std::vector<const 词条配置*>& 物品数据管理器::获取全部词条() { return 读册()._词条数据字典.全部; }

std::vector<const 词条配置*> 物品数据管理器::获取稀有词条() {
  return 筛选(获取全部词条(), [](auto* 物) { return 物->是否稀有; });
}
std::vector<const 词条配置*> 物品数据管理器::获取普通词条() {
  return 筛选(获取全部词条(), [](auto* 物) { return !物->是否稀有; });
}

// ---- 技能与职业 ----
const 技能配置* 物品数据管理器::获取技能数据(std::string_view 技能名) {
  auto& 典 = 读册()._技能数据字典;
  // An old name is redirected only when it has no record and the new one exists: 流星落 then yields
  // 陨星落. In other cases the name is looked up as given.
  for (auto& [旧名, 新名] : _技能改名映射)
    if (技能名 == 旧名 && !典.找(旧名) && 典.找(新名)) return 典.找(新名);
  return 按名查(典, 技能名, "技能");
}

const std::vector<const 技能配置*>& 物品数据管理器::获取全部技能() { return 读册()._技能数据字典.全部; }

std::vector<const 技能配置*> 物品数据管理器::获取技能列表(技能品阶 品阶) {
  return 筛选(获取全部技能(), [&](auto* 物) { return 物->品阶 == 品阶; });
}
std::vector<const 技能配置*> 物品数据管理器::获取技能列表(技能类型 类型) {
  return 筛选(获取全部技能(), [&](auto* 物) { return 物->类型 == 类型; });
}

int 物品数据管理器::获取技能来源阶级(const 技能配置* 技能) {
  if (!技能) return 1;
  auto& 典 = 读册()._技能来源阶级字典;
  // The tier of the professions that teach the skill takes priority over the skill's own.
  if (auto 处 = 典.find(技能); 处 != 典.end()) return 处->second;
  return std::max(int(技能->品阶), 1);  // 没有职业教它时按品阶：秘传 2、奥义 3
}

const 职业配置* 物品数据管理器::获取职业数据(std::string_view 职业名) { return 按名查(读册()._职业数据字典, 职业名, "职业"); }
const std::vector<const 职业配置*>& 物品数据管理器::获取全部职业() { return 读册()._职业数据字典.全部; }

// ---- BUFF ----
const BUFF配置* 物品数据管理器::获取BUFF数据(int buffID) {
  auto* 物 = 读册()._BUFF数据字典.找(buffID);
  if (!物) 日志::错误(文本::格式("找不到BUFF数据: buffID={0}", buffID));
  return 物;
}
const BUFF配置* 物品数据管理器::获取BUFF数据(std::string_view buff名称) { return 按名查(读册()._BUFF名称字典, buff名称, "BUFF"); }
const std::vector<const BUFF配置*>& 物品数据管理器::获取全部BUFF() { return 读册()._BUFF数据字典.全部; }

// ---- 配方 ----
const std::vector<const 配方配置*>& 物品数据管理器::获取全部配方() { return 读册()._全部配方列表; }

std::vector<const 配方配置*> 物品数据管理器::按成品查找配方(const 物品配置* 成品) {
  if (!成品) return {};
  // Recipes without a product are skipped before it is read. Comparing names as well as pointers
  // also matches a separate record of the same name.
  return 筛选(获取全部配方(), [&](auto* 物) { return 物->成品 && (物->成品 == 成品 || 物->成品->物品名 == 成品->物品名); });
}
