/*
 * Reveals no tiles: 随机探明未探明节点 answers 0 whatever it is asked for.
 */
#include "副本探险控制.hpp"

// 未写：感知、魔导透镜与冒险季
void 副本探险控制::进层技能结算() {}
void 副本探险控制::副本回合技能结算() {}
void 副本探险控制::透镜移动探查() {}
int 副本探险控制::随机探明未探明节点(int, const std::vector<节点类型>&, int) { return 0; }
