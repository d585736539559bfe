/*
 * Defines one dungeon layer and the records that can belong to its cells. Node types, flags and
 * encounters use 网格, a dense array with a slot for each cell, while containers, merchants, events
 * and similar records use maps that hold just the cells that have one. Container and merchant
 * states are shared pointers, so a getter hands out the stored object and edits to it need no
 * setter. Code that changes a cell fires 格子变化时 afterwards, which is how the maps learn of it.
 */
#pragma once
#include "../data/密道对.hpp"
#include "../data/枚举.hpp"
#include "../platform/列表.hpp"
#include "../platform/多播.hpp"
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class 物品实例;
class 物品配置;

// 数值进入存档，不可改动。
枚举(节点类型,
  空, 战斗, 随机事件, 任务, 钓鱼点, 陷阱, 密道, 容器, 废弃营地, 治愈泉水, 迷宫商人, 炼金坩埚, 献祭祭坛,
  巡逻敌人, 伪装宝箱, 神秘传送阵, 入口, 通道, BOSS, 回城传送门, 装备赌博, 不稳定传送门, 魔导分解熔炉, 魔导强化台, 晶片赌博, 魔导合成器)

枚举(敌人遭遇类型, 无, 普通, 精英, 隐藏BOSS)

struct 敌人遭遇 {
  敌人遭遇类型 类型 = 敌人遭遇类型::无;
  int 普通数量 = 0;
  int 精英数量 = 0;
};

struct 容器节点状态 {
  容器等级 等级 = 容器等级::普通容器;
  bool 已解锁 = false;  // 只有华丽宝箱上锁
  bool 已打开 = false;
  bool 用宝箱外观 = true;  // 留在地上的战利品不是箱子
  bool 已生成 = false;     // 里面的东西已经掷出
  列表<std::shared_ptr<物品实例>> 物品列表;
};

struct 商人货品 {
  const 物品配置* 配置 = nullptr;
  int 售价 = 0;
  int 库存 = 1;
  int 预设品阶 = -1;  // -1 = 买到时掷

  static int 境界加价(int 境界);
  static int 计算售价(const 物品配置* 配置);
};

struct 商人节点状态 {
  bool 已生成 = false;
  列表<std::shared_ptr<商人货品>> 货品;
};

// 每格一个值，按格坐标取。
template <class T> class 网格 {
public:
  // The trailing () zero-initializes plain values, so flags start as false.
  网格(int 宽, int 高) : 宽(宽), 格(new T[size_t(宽) * size_t(高)]()) {}
  // Rows follow one another: in a grid 5 wide, {2, 1} is slot 1 * 5 + 2 = 7. Nothing checks the
  // bounds, so ask 是否在界内 first.
  T& operator[](格坐标 处) { return 格[size_t(处.y) * size_t(宽) + size_t(处.x)]; }
  const T& operator[](格坐标 处) const { return 格[size_t(处.y) * size_t(宽) + size_t(处.x)]; }

private:
  int 宽;
  std::unique_ptr<T[]> 格;
};

// 迷宫的一层：每格是什么、有没有见过、走过、用过，以及格子里的敌人、货物与记录。(0, 0) 在左下。
//
// 规则都在别处，这里只存与答：界外的格子存不进，读出来就像没有记录。
// 经由规则改了一格之后叫一声 格子变化时，画着这一层的地图各自重画它。
struct 副本层数据 {
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  // Outside a layer of any size, so 获取节点 answers 空 for it.
  static constexpr 格坐标 没有{-1, -1};

  副本层数据(int 层号, int 宽, int 高);

  const int 层号;  // 在全部副本中连续编号
  // Fixed for the life of the layer, because the grids are allocated once for 宽 × 高 cells and the
  // bounds check relies on the same numbers.
  const int 宽, 高;
  网格<节点类型> 节点网格;
  网格<bool> 已触发网格, 已探明网格, 已走过网格;
  bool 曾有敌人 = false;  // 生成时有过敌人：清空了才算清层
  格坐标 入口坐标;
  格坐标 通道坐标 = 没有;
  格坐标 BOSS坐标 = 没有;
  std::vector<密道对> 密道列表;
  std::map<格坐标, std::shared_ptr<容器节点状态>> 容器状态表;
  std::map<格坐标, 容器等级> 预定容器等级表;
  std::map<格坐标, int> 钓鱼剩余次数表;
  std::map<格坐标, std::shared_ptr<商人节点状态>> 商人状态表;
  std::map<格坐标, std::string> 随机事件名表;
  std::map<格坐标, int> 随机事件计次表;
  std::map<格坐标, std::string> 神像名表;
  std::map<格坐标, 物品表> 节点暂存表;  // 玩家放进坩埚、祭坛……里的东西
  网格<std::optional<敌人遭遇>> 敌人遭遇网格;

  // Carries only the coordinate; listeners read the new state from the layer, so write the state
  // before firing.
  多播<格坐标> 格子变化时;

  // ---- 格子 ----
  bool 是否在界内(格坐标 处) const { return 处.x >= 0 && 处.y >= 0 && 处.x < 宽 && 处.y < 高; }
  std::vector<格坐标> 各格() const;  // 自下而上，每行自左而右
  节点类型 获取节点(格坐标 处) const;
  int 统计节点(节点类型 类型) const;
  void 清除记录(格坐标 处);  // 这一格的各样记录全都不要；敌人遭遇也在内

  // ---- 密道：开没开都答 ----
  密道对* 查找密道(格坐标 处);
  std::optional<格坐标> 取密道另一端(格坐标 处);
  void 开启密道(格坐标 处);

  // ---- 各格的记录 ----
  std::shared_ptr<容器节点状态> 获取容器状态(格坐标 处) const;
  void 设置容器状态(格坐标 处, std::shared_ptr<容器节点状态> 状态);
  void 移除容器状态(格坐标 处) { 容器状态表.erase(处); }
  std::optional<容器等级> 获取预定容器等级(格坐标 处) const;
  void 设置预定容器等级(格坐标 处, 容器等级 等级);
  void 移除预定容器等级(格坐标 处) { 预定容器等级表.erase(处); }
  int 获取钓鱼剩余次数(格坐标 处) const;  // -1 = 还没定
  void 设置钓鱼剩余次数(格坐标 处, int 次数);
  void 清除钓鱼状态(格坐标 处) { 钓鱼剩余次数表.erase(处); }
  std::shared_ptr<商人节点状态> 获取商人状态(格坐标 处) const;
  void 设置商人状态(格坐标 处, std::shared_ptr<商人节点状态> 状态);
  std::string 获取随机事件名(格坐标 处) const;  // 空 = 没有
  void 设置随机事件名(格坐标 处, const std::string& 事件名);
  void 移除随机事件名(格坐标 处) { 随机事件名表.erase(处); }
  int 获取随机事件次数(格坐标 处) const;
  void 设置随机事件次数(格坐标 处, int 次数);
  void 移除随机事件次数(格坐标 处) { 随机事件计次表.erase(处); }
  std::string 获取神像名(格坐标 处) const;
  void 设置神像名(格坐标 处, const std::string& 神像名);
  void 移除神像名(格坐标 处) { 神像名表.erase(处); }
  物品表 获取节点暂存(格坐标 处);  // 每次都是同一张表；界外的不留
  void 移除节点暂存(格坐标 处) { 节点暂存表.erase(处); }
  // Null both outside the layer and where there is no encounter, so test it before use.
  敌人遭遇* 获取敌人遭遇(格坐标 处);
  void 设置敌人遭遇(格坐标 处, std::optional<敌人遭遇> 遭遇);
  // Also harmless outside the layer, since the setter checks the bounds.
  void 移除敌人遭遇(格坐标 处) { 设置敌人遭遇(处, std::nullopt); }
};
