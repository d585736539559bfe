/*
 * Answers 0 for life and mana lost, and false for a raised attribute.
 */
#include "副本探险控制.hpp"

// 未写：陷阱
void 副本探险控制::触发陷阱节点(探险现场) {}
void 副本探险控制::陷阱回合开始结算() {}
int 副本探险控制::全队按生命上限损血(int) { return 0; }
int 副本探险控制::全队按魔力上限损魔(int) { return 0; }
bool 副本探险控制::增加人物基础属性(人物数据&, std::string_view, float) { return false; }
