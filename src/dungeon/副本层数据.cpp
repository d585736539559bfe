/*
 * Stores and looks up the contents of one dungeon layer, and computes merchant prices. Most
 * per-cell records live in maps and go through two helpers: 查 returns a fallback when there is no
 * entry, and 存 ignores cells outside the layer and erases the entry when the value means none.
 * Encounters sit in a full grid instead and are removed by storing nullopt. Apart from 开启密道,
 * nothing here fires 格子变化时; the caller that changes a record has to do it.
 */
#include "副本层数据.hpp"
#include "../data/物品配置.hpp"
#include "../platform/数值.hpp"
#include <algorithm>

int 商人货品::境界加价(int 境界) {
  static constexpr std::array 加价表{0, 20, 50, 100, 200, 300, 400};
  // Ranks outside 1 to 6 add nothing: rank 3 adds 100, rank 7 adds 0.
  return 境界 >= 1 && 境界 <= 6 ? 加价表[size_t(境界)] : 0;
}
int 商人货品::计算售价(const 物品配置* 配置) {
  // A value of 80 at rank 2 sells for 80 + 50 = 130.
  return 配置 ? 数值::相加(配置->价值, 境界加价(配置->境界)) : 0;
}

副本层数据::副本层数据(int 层号, int 宽, int 高)
    : 层号(层号), 宽(宽), 高(高), 节点网格(宽, 高), 已触发网格(宽, 高), 已探明网格(宽, 高), 已走过网格(宽, 高), 敌人遭遇网格(宽, 高) {}

// ---- 格子 ----
std::vector<格坐标> 副本层数据::各格() const {
  std::vector<格坐标> 全;
  全.reserve(size_t(宽) * size_t(高));
  for (int y = 0; y < 高; ++y)
    for (int x = 0; x < 宽; ++x) 全.push_back({x, y});
  return 全;
}

节点类型 副本层数据::获取节点(格坐标 处) const { return 是否在界内(处) ? 节点网格[处] : 节点类型::空; }

int 副本层数据::统计节点(节点类型 类型) const {
  auto 全 = 各格();
  return int(std::count_if(全.begin(), 全.end(), [&](格坐标 处) { return 节点网格[处] == 类型; }));
}

void 副本层数据::清除记录(格坐标 处) {
  容器状态表.erase(处);
  预定容器等级表.erase(处);
  钓鱼剩余次数表.erase(处);
  商人状态表.erase(处);
  随机事件名表.erase(处);
  随机事件计次表.erase(处);
  神像名表.erase(处);
  节点暂存表.erase(处);
  移除敌人遭遇(处);
}

// ---- 密道 ----
密道对* 副本层数据::查找密道(格坐标 处) {
  // The result points into 密道列表, so it must not be kept while passages are added to the vector.
  for (auto& 对 : 密道列表)
    if (对.甲 == 处 || 对.乙 == 处) return &对;
  return nullptr;
}
std::optional<格坐标> 副本层数据::取密道另一端(格坐标 处) {
  auto* 对 = 查找密道(处);
  if (!对) return std::nullopt;
  return 对->甲 == 处 ? 对->乙 : 对->甲;
}
void 副本层数据::开启密道(格坐标 处) {
  auto* 对 = 查找密道(处);
  if (!对) return;
  对->已开启 = true;
  // Both ends change their look together, so both are announced, whichever end was opened.
  for (格坐标 端 : {对->甲, 对->乙}) 格子变化时(端);
}

// ---- 各格的记录 ----
template <class T> static T 查(const std::map<格坐标, T>& 表, 格坐标 处, T 没有时 = {}) {
  auto 有 = 表.find(处);
  return 有 == 表.end() ? 没有时 : 有->second;
}
template <class T> static void 存(const 副本层数据& 层, std::map<格坐标, T>& 表, 格坐标 处, T 值, bool 有) {
  if (!层.是否在界内(处)) return;
  if (有)
    表[处] = std::move(值);
  else
    表.erase(处);
}

std::shared_ptr<容器节点状态> 副本层数据::获取容器状态(格坐标 处) const { return 查(容器状态表, 处); }
void 副本层数据::设置容器状态(格坐标 处, std::shared_ptr<容器节点状态> 状态) { 存(*this, 容器状态表, 处, 状态, 状态 != nullptr); }

std::optional<容器等级> 副本层数据::获取预定容器等级(格坐标 处) const {
  auto 有 = 预定容器等级表.find(处);
  return 有 == 预定容器等级表.end() ? std::nullopt : std::optional(有->second);
}
void 副本层数据::设置预定容器等级(格坐标 处, 容器等级 等级) { 存(*this, 预定容器等级表, 处, 等级, true); }

int 副本层数据::获取钓鱼剩余次数(格坐标 处) const { return 查(钓鱼剩余次数表, 处, -1); }
// Storing 0 erases the entry, and a later read then answers -1, just as for a cell that never had
// a count.
void 副本层数据::设置钓鱼剩余次数(格坐标 处, int 次数) { 存(*this, 钓鱼剩余次数表, 处, 次数, 次数 > 0); }

std::shared_ptr<商人节点状态> 副本层数据::获取商人状态(格坐标 处) const { return 查(商人状态表, 处); }
void 副本层数据::设置商人状态(格坐标 处, std::shared_ptr<商人节点状态> 状态) { 存(*this, 商人状态表, 处, 状态, 状态 != nullptr); }

std::string 副本层数据::获取随机事件名(格坐标 处) const { return 查(随机事件名表, 处); }
void 副本层数据::设置随机事件名(格坐标 处, const std::string& 事件名) { 存(*this, 随机事件名表, 处, 事件名, !事件名.empty()); }

int 副本层数据::获取随机事件次数(格坐标 处) const { return 查(随机事件计次表, 处); }
void 副本层数据::设置随机事件次数(格坐标 处, int 次数) { 存(*this, 随机事件计次表, 处, 次数, 次数 > 0); }

std::string 副本层数据::获取神像名(格坐标 处) const { return 查(神像名表, 处); }
void 副本层数据::设置神像名(格坐标 处, const std::string& 神像名) { 存(*this, 神像名表, 处, 神像名, !神像名.empty()); }

// operator[] creates the entry on first access, so asking for the table is enough to make it
// exist.
副本层数据::物品表 副本层数据::获取节点暂存(格坐标 处) { return 是否在界内(处) ? 节点暂存表[处] : 物品表(); }

敌人遭遇* 副本层数据::获取敌人遭遇(格坐标 处) {
  // The pointer leads into the grid itself: edits through it change the stored encounter, and it
  // is invalid once the encounter is removed.
  return 是否在界内(处) && 敌人遭遇网格[处] ? &*敌人遭遇网格[处] : nullptr;
}
void 副本层数据::设置敌人遭遇(格坐标 处, std::optional<敌人遭遇> 遭遇) {
  if (是否在界内(处)) 敌人遭遇网格[处] = 遭遇;
}
