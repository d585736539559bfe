/*
 * Declares the static interface through which game code reports events, reconciles after state
 * changes, claims rewards and looks up records. The snapshot functions turn player state into the
 * numbers that 对账全部 reports. Everything is static, so there is one set of achievements and one
 * change signal for the whole program.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/多播.hpp"
#include "../platform/对象.hpp"
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class 人物数据;
class 成就配置;
class 玩家数据;
enum class 职业阶级;
struct 成就记录;

// 成就的计数、达成与领奖。
//
// 进度来自两条路：事情发生的地方上报一个事件；或者状态改变之后对账，从玩家状态重算各项快照。
// 两条路进同一个队列，途中引起的上报排在后面。达成只出提示，奖励等玩家来领。
class 成就管理器 {
public:
  using 记录 = std::shared_ptr<成就记录>;

  static void 初始化();    // 启动时一次：读入成就，听事件总线
  static void 重新加载();
  static const std::vector<const 成就配置*>& 获取全部成就();  // 依 排序

  static void 上报(std::string_view 事件名, int 数值);
  // 从玩家状态重算各项快照。玩家状态改变之后调用；途中再次调用立即返回。
  static void 对账全部();
  // A solo clear also satisfies achievements that do not ask for one; hidden-boss achievements are
  // left to 上报隐藏BOSS击杀.
  static void 上报通关副本(const std::string& 副本名, bool 单人);
  static void 上报隐藏BOSS击杀(const std::string& 副本名);

  static bool 领取奖励(const 成就配置* 配置, const 记录& 记录);
  static 多播<> 成就状态变化;  // 达成或领取之后

  // Null when the player is null or has no such record; unlike 确保成就记录 in the counting path, it is
  // a plain search.
  static 记录 查找成就记录(const 玩家数据* pd, std::string_view 成就名称);
  static std::string 查询称号来源成就(std::string_view 称号名);  // 没有时为空
  static std::string 奖励摘要(const 成就配置* 配置);

  // ======== 快照（成就管理器_快照.cpp）========
  static int 读取快照值(std::string_view 键);
  static int 角色基础属性最大(std::string_view 属性名);
  static int 半神同时满值属性数(const 列表<句柄<人物数据>>& 角色列表);
  static int 统计习得技能数(const 玩家数据* pd);
  static int 统计职业数(const 玩家数据* pd, 职业阶级 阶级, bool 只要满级);
  static int 统计勇者之路完成数(const 玩家数据* pd);
  static int 鱼图鉴全解锁值();
  static bool 全部鱼种钓上大鱼();
  static int 已品尝BOSS食材数(const 玩家数据* pd);

private:
  static void 泵队列();
  static void 累计进度(std::string_view 事件名, int 数值);
  static void 直接达成(const 成就配置* 配置);
  static void 标记达成(const 成就配置* 配置, const 记录& 记);
  static bool 发放职业奖励(const 成就配置* 配置);  // 已有的不再给；答有没有给出什么
};
