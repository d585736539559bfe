/*
 * Accepts the start of a fight and its outcome, won, lost or fled, and leaves the run's state
 * unchanged.
 */
#include "副本探险控制.hpp"

// 未写：战斗的两头
void 副本探险控制::开始战斗节点(探险现场, bool) {}
void 副本探险控制::开始伪装宝箱战斗(探险现场) {}
void 副本探险控制::报告战斗胜利(bool, const std::vector<std::pair<人物数据*, int>>&, int, const 敌人表&, int,
                          const std::vector<std::string>&) {}
void 副本探险控制::报告战斗失败(const std::string&) {}
void 副本探险控制::战斗撤退() {}
void 副本探险控制::广告挽回团灭() {}
