/*
 * Answers 0 for exploration and enemies left, so the HUD shows 探索度 0% and no enemy count.
 */
#include "副本探险控制.hpp"

// 未写：节点
void 副本探险控制::触发节点(bool) {}
void 副本探险控制::点击节点交互按钮() {}
void 副本探险控制::处理节点(探险现场) {}
std::string_view 副本探险控制::节点交互按钮文字(节点类型) { return {}; }
int 副本探险控制::本层探索度(const 副本层数据&) { return 0; }
int 副本探险控制::本层残留敌人数(const 副本层数据&) { return 0; }
bool 副本探险控制::本层敌人已清空(const 副本层数据&) { return false; }
