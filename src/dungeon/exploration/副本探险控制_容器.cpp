/*
 * Leaves containers and keys as they are: a master key reads 0 uses left and a tier's text is
 * empty.
 */
#include "副本探险控制.hpp"

// 未写：容器与钥匙
void 副本探险控制::打开容器(探险现场, std::function<void()>) {}
void 副本探险控制::打开奖励容器面板(const std::string&, const 物品表&, std::function<void()>) {}
void 副本探险控制::处理容器节点(探险现场) {}
void 副本探险控制::广告开锁宝箱() {}
int 副本探险控制::万能钥匙剩余次数(int) const { return 0; }
void 副本探险控制::消耗万能钥匙(int) {}
std::string 副本探险控制::阶数文字(int) { return {}; }
void 副本探险控制::处理炼金坩埚节点(探险现场) {}
