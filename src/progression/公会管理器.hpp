/*
 * Gathers the guild's rules as static functions: dungeon lookup, commissions, progress, purchases
 * and the shop. Callers pass in the player, or the functions fetch it, and results land in 玩家数据
 * and the shared commission objects. Since a 委托 is a shared pointer, a change to one is seen by
 * whoever else holds it.
 */
#pragma once
#include "公会任务记录.hpp"

class 副本数据类;
class 物品实例;
class 物品配置;
class 玩家数据;

// 公会眼里的一个副本。
struct 公会副本条目 {
  std::string 副本名;
  int 副本编号;  // 1..12
  int 品阶;      // 1..6
};

// 公会的委托与商店。状态都在玩家数据与各委托身上。
class 公会管理器 {
public:
  using 委托 = std::shared_ptr<公会任务记录>;
  static constexpr int 手动刷新消耗积分 = 25;
  static constexpr const char* 商品池资源路径 = "配置/SO/公会/公会商品池";

  // ======== 副本（公会管理器.cpp）========
  static const std::vector<公会副本条目>& 副本表();
  static const 公会副本条目* 取副本(std::string_view 副本名);
  // Null for floors below 1 or past the last dungeon.
  static const 公会副本条目* 按绝对层反查副本(int 绝对层);
  static std::vector<const 公会副本条目*> 已解锁副本列表();
  static bool 副本已通关(std::string_view 副本名);
  // Absolute floor number; a null dungeon gives 1.
  static int 副本起始层(const 公会副本条目* 副本);
  static int 副本总层数(const 公会副本条目* 副本);
  // 副本的定义：副本面板模板上的，其次是场景里的；没有时为空。
  static 副本数据类* 加载副本数据(std::string_view 副本名);
  static 副本数据类* 加载副本数据(int 副本编号);
  // 一个副本的浅、中、深层各是第几层到第几层，从 1 数起。
  static void 取层段范围(int 总层数, 公会任务层段 层段, int& 低, int& 高);

  // ======== 写出、接取与放弃（公会管理器_委托.cpp）========
  static std::vector<委托> 生成任务(const 公会等级行* 等级);
  static 委托 由模板生成(const 公会任务模板行* 模板, const 公会副本条目* 副本);  // 写不成时为空
  static std::string 随机怪名(std::string_view 副本名, bool 精英);
  static void 全部刷新(玩家数据* 玩家, bool 重置免费次数);  // 委托与商品
  static std::string 手动刷新(玩家数据* 玩家);              // 答要显示的话
  static bool 接取任务(玩家数据* 玩家, const 委托& 任务, std::string& 原因);
  static void 放弃任务(玩家数据* 玩家, const 委托& 任务);

  // ======== 探险中的进展与结算（公会管理器_进展.cpp）========
  static void 上报击杀(std::string_view 怪名, int 数量);
  static void 上报层完成(int 层号, bool 全清敌人);
  static int 发放满探索奖励(int 绝对层号);  // 答所得积分
  static bool 完成救援(int 层号);
  static 委托 本层救援任务(int 层号);  // 没有时为空
  static int 回城结算(玩家数据* 玩家);  // 答所得积分

  // ======== 收购（公会管理器_收购.cpp）========
  static bool 任务需要物品(const 物品实例* 物品);  // 某个未完成的收购委托要它
  static std::vector<std::string> 抽取收购杂物名(const std::vector<int>& 需求品阶, int 境界上限);
  // 索引 picks an entry of 需求品阶; out of range gives 0.
  static int 统计持有数量(const 玩家数据* 玩家, const 公会任务记录* 任务, int 索引);
  // Checks without taking anything.
  static bool 凑得齐(const 玩家数据* 玩家, const 公会任务记录& 任务);
  // On failure 原因 holds the text to show and no item is removed.
  static bool 提交收购(玩家数据* 玩家, const 委托& 任务, std::string& 原因);
  static int 结算遗留收购(玩家数据* 玩家);  // 答所得积分

  // ======== 商店（公会管理器_商店.cpp）========
  static std::vector<const 物品配置*> 商品候选池();
  static int 商品档次(const 物品配置* 配置);  // 1..5
  static int 商品基准价(const 物品配置* 配置);
  // A null 等级 means full price, and the result is at least 1.
  static int 商品售价(const 物品配置* 配置, const 公会等级行* 等级);
  // Item names; the same one may appear more than once.
  static std::vector<std::string> 生成商品(const 公会等级行* 等级);

private:
  static void 推进(公会任务记录& 任务, int 数量);
  static int 发放积分(玩家数据& 玩家, int 原积分);  // 答连同天赋实得多少
  static int 结清(玩家数据* 玩家, bool 只要收购);
};
