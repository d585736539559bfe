/*
 * Declares the conversion between a running dungeon and its saved snapshot, for the whole run or
 * floor by floor. Restoring takes the records as mutable because it also corrects them in place.
 */
#pragma once
#include "../dungeon/副本层数据.hpp"
#include "副本快照存档.hpp"

class 人物数据;
class 副本数据类;

// 一次探险与它的快照互换。机制进度与归域建造由探险自己抄进抄出。
class 副本快照工具 {
public:
  using 层表 = 列表<std::shared_ptr<副本层数据>>;

  static bool 可恢复(const 副本快照存档* 快照, int 副本编号);

  static std::shared_ptr<副本快照存档> 生成快照(const 副本数据类* 配置, const 层表& 层列表, int 当前层索引, 格坐标 玩家坐标,
                                                const 列表<句柄<人物数据>>& 出战队友, bool 名单即完整队伍);
  static std::shared_ptr<副本层快照存档> 生成层快照(const 副本层数据& 层);

  // 快照可能被改坏：不像楼层的略过，快照的 当前层索引 随之前移。物品的旧名随手改成现在的。
  static 层表 还原层列表(副本快照存档* 快照);
  static std::shared_ptr<副本层数据> 还原层(副本层快照存档& 记录);  // 大得不像话时为空
};
