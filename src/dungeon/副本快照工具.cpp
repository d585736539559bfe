/*
 * Decides whether a snapshot can be resumed: it must exist, hold at least one layer and carry the
 * same positive dungeon number as the one asked for.
 */
#include "副本快照工具.hpp"

bool 副本快照工具::可恢复(const 副本快照存档* 快照, int 副本编号) {
  return 快照 && 副本编号 > 0 && 快照->副本编号 == 副本编号 && !快照->层列表.empty();
}

// 未写：快照与楼层互换
std::shared_ptr<副本快照存档> 副本快照工具::生成快照(const 副本数据类*, const 层表&, int, 格坐标, const 列表<句柄<人物数据>>&, bool) {
  return std::make_shared<副本快照存档>();
}
std::shared_ptr<副本层快照存档> 副本快照工具::生成层快照(const 副本层数据&) { return std::make_shared<副本层快照存档>(); }
副本快照工具::层表 副本快照工具::还原层列表(副本快照存档*) { return {}; }
std::shared_ptr<副本层数据> 副本快照工具::还原层(const 副本层快照存档& 记录) {
  return std::make_shared<副本层数据>(记录.层号, 1, 1);
}
