/*
 * Refuses the flask in battle: both checks answer a text, and only an empty one would mean it can
 * be used.
 */
#include "副本探险控制.hpp"

// 未写：魔导炼金瓶
void 副本探险控制::使用魔导瓶() {}
void 副本探险控制::对目标使用魔导瓶(人物数据*) {}
int 副本探险控制::魔导瓶充能剩余() const { return 0; }
void 副本探险控制::魔导瓶回合结算() {}
void 副本探险控制::应用魔导瓶增益到战斗单位(战斗属性*) {}
std::string 副本探险控制::校验战斗魔导瓶(const 战斗管理器*) { return "魔导瓶数据缺失"; }
std::string 副本探险控制::校验战斗魔导瓶目标(const 战斗属性*) { return "魔导瓶数据缺失"; }
void 副本探险控制::结算魔导瓶战斗(战斗属性*, 战斗属性*, const std::function<void(const std::string&)>&) {}
