/*
 * Turns device types and ranks into display text, looks up the configuration of a rank, and
 * carries out rank upgrades. 升阶 runs 可以升阶 in full before it takes anything, and both select items
 * with the same name and grade predicates. Rank, items and gold are read from the player singleton
 * at call time; nothing is cached here.
 */
#include "魔导器管理器.hpp"
#include "../data/物品实例.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "../player/静态工具.hpp"
#include "../ui/UI管理器.hpp"

// ---- 名称 ----

std::string 魔导器管理器::类型名称(魔导器类型 类型) {
  static constexpr std::array<std::string_view, 魔导器数量> 显示名表{"魔导烹饪套装", "魔导钓竿", "魔导帐篷", "魔导背包", "魔导炼金瓶", "魔导透镜"};
  // A type outside the table falls back to its enum name; a negative value becomes a huge size_t
  // and takes the same path.
  return size_t(类型) < 显示名表.size() ? std::string(显示名表[size_t(类型)]) : 枚举名(类型);
}

std::string 魔导器管理器::短名(魔导器类型 类型) {
  static constexpr std::array<std::string_view, 魔导器数量> 短名表{"烹饪套装", "钓竿", "帐篷", "背包", "魔导瓶", "透镜"};
  return size_t(类型) < 短名表.size() ? std::string(短名表[size_t(类型)]) : 类型名称(类型);
}

std::string 魔导器管理器::阶数文字(int 等阶) {
  return 等阶 >= 1 && 等阶 <= 魔导器配置::最高等阶 ? 静态工具::中文数字(等阶) + "阶" : 文本::数(等阶);
}

std::string 魔导器管理器::等阶称号(int 等阶) {
  static constexpr std::array<std::string_view, 魔导器配置::最高等阶> 称号表{"初心者", "冒险者", "跋涉者", "资深者", "远征者", "传奇者"};
  // Ranks count from 1 and the table from 0: rank 2 reads index 1, 冒险者.
  return 等阶 >= 1 && 等阶 <= 魔导器配置::最高等阶 ? std::string(称号表[size_t(等阶 - 1)]) : "";
}

std::string 魔导器管理器::品阶文字(int 品阶) { return 品阶 >= 1 && 品阶 <= 5 ? 静态工具::获取品阶名称(品阶) : ""; }

// ---- 等阶 ----

const 魔导器配置* 魔导器管理器::获取配置(魔导器类型 类型) {
  if (size_t(类型) >= 魔导器数量) return nullptr;
  return 资源::加载<魔导器配置>(std::string(配置目录) + 枚举名(类型));
}

int 魔导器管理器::获取等阶(魔导器类型 类型) {
  auto* 玩家 = 玩家数据::Instance();
  // Without a player a device counts as rank 1, so its rank data can still be looked up.
  return 玩家 ? 玩家->获取魔导器等阶(int(类型)) : 1;
}

const 魔导器等阶数据* 魔导器管理器::获取等阶数据(魔导器类型 类型) { return 获取等阶数据(类型, 获取等阶(类型)); }

const 魔导器等阶数据* 魔导器管理器::获取等阶数据(魔导器类型 类型, int 等阶) {
  auto* 配置 = 获取配置(类型);
  return 配置 ? 配置->取等阶数据(等阶) : nullptr;
}

// ---- 升阶 ----

static auto 名为(std::string_view 名) {
  // The lambda keeps only a view, so the string behind 名 must outlive it. In 升阶 the temporary from
  // 升阶魔核名 lives to the end of the full expression, which covers the deduction.
  return [名](const 物品实例& 件) { return 件.数据 && 件.数据->物品名 == 名; };
}
// 哪一件杂物拿去用，由不得玩家挑：锁着的不算在内。
static auto 杂物品阶为(int 品阶) {
  return [品阶](const 物品实例& 件) { return 件.数据 && 件.数据->物品类型 == 物品类型::杂物 && 件.品阶 == 品阶 && !件.已锁定; };
}

// Counts item objects over the lists in 行李表, adding the predicate's bool as 1 or 0; without a
// player the result is 0.
template <class 判断> static int 拥有(判断 合用) {
  auto* 玩家 = 玩家数据::Instance();
  int 数 = 0;
  if (玩家)
    for (auto& 表 : 玩家->行李表())
      for (auto& 件 : 表) 数 += 合用(*件);
  return 数;
}
int 魔导器管理器::拥有物品数量(std::string_view 物品名) { return 拥有(名为(物品名)); }
int 魔导器管理器::拥有杂物数量(int 品阶) { return 拥有(杂物品阶为(品阶)); }

// The core is named after the current rank, not the target one: going from 2 to 3 takes the rank 2
// core.
std::string 魔导器管理器::升阶魔核名(int 当前等阶) { return 阶数文字(当前等阶) + "魔核"; }

static bool 要杂物(const 魔导器等阶数据& 阶) { return 阶.升阶杂物数 > 0 && 阶.升阶杂物品质 > 0; }

bool 魔导器管理器::可以升阶(魔导器类型 类型, std::string& 原因) {
  原因.clear();
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 原因 = "尚未进入游戏", false;
  int 等阶 = 获取等阶(类型);
  if (等阶 >= 魔导器配置::最高等阶) return 原因 = "已达到最高等阶", false;
  auto* 阶 = 获取等阶数据(类型, 等阶);
  if (!阶) return 原因 = "等阶数据缺失", false;

  // Writes 原因 only on a shortfall, so the first missing material is the one reported; having 1 of
  // 3 ends in （1/3）.
  auto 够 = [&](const std::string& 名, int 有, int 要) {
    if (有 < 要) 原因 = 文本::格式("缺少{0}（{1}/{2}）", 名, 有, 要);
    return 有 >= 要;
  };
  std::string 魔核 = 升阶魔核名(等阶), 零件(升阶零件名);
  if (!够("「" + 魔核 + "」", 拥有物品数量(魔核), 阶->升阶材料数)) return false;
  if (!够("「" + 零件 + "」", 拥有物品数量(零件), 阶->升阶零件数)) return false;
  if (要杂物(*阶) && !够(品阶文字(阶->升阶杂物品质) + "杂物", 拥有杂物数量(阶->升阶杂物品质), 阶->升阶杂物数)) return false;
  if (阶->升阶金币 > 0 && 玩家->金币 < 阶->升阶金币) {
    原因 = 文本::格式("金币不足（{0}/{1}）", 静态工具::格式化大数(玩家->金币), 静态工具::格式化大数(阶->升阶金币));
    return false;
  }
  return true;
}

bool 魔导器管理器::升阶(魔导器类型 类型) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return false;
  std::string 原因;
  if (!可以升阶(类型, 原因)) return UI管理器::提示(原因), false;

  int 等阶 = 获取等阶(类型);
  // The dereference relies on 可以升阶 having just found the data for this same rank.
  auto& 阶 = *获取等阶数据(类型, 等阶);
  玩家->扣除匹配物品(名为(升阶魔核名(等阶)), 阶.升阶材料数);
  玩家->扣除匹配物品(名为(升阶零件名), 阶.升阶零件数);
  if (要杂物(阶)) 玩家->扣除匹配物品(杂物品阶为(阶.升阶杂物品质), 阶.升阶杂物数);
  // A negative configured price counts as zero, so it cannot add gold.
  玩家->金币 -= std::max(阶.升阶金币, 0);

  玩家->设置魔导器等阶(int(类型), 等阶 + 1);
  UI管理器::提示(类型名称(类型) + " 提升至 " + 等阶称号(等阶 + 1) + "（" + 阶数文字(等阶 + 1) + "）");
  return true;
}
