/*
 * Describes a dungeon without a mechanic: 当前环境机制 answers 无, fatigue points come back as they were
 * given, and 压制瘴气 is empty, so a healing message gets no extra line.
 */
#include "../../data/副本机制工具.hpp"
#include "副本探险控制.hpp"

// 未写：副本机制
副本机制 副本探险控制::当前环境机制() const { return 副本机制::无; }
void 副本探险控制::环境推进回合() {}
void 副本探险控制::环境虫巢回合繁殖() {}
int 副本探险控制::环境疲劳加成后点数(int 基准点数) const { return 基准点数; }
void 副本探险控制::环境暴动胜利减层(const 敌人表&) {}
std::string 副本探险控制::压制瘴气() { return {}; }
int 副本探险控制::损耗木船(int) { return 0; }
void 副本探险控制::环境战斗开始(const 单位表&, const 单位表&, bool, const 敌人表&) {}
void 副本探险控制::环境战斗事件(const 战斗事件参数&, const 单位表&, const 单位表&) {}
bool 副本探险控制::环境全队被控判负(const 单位表&) { return false; }
void 副本探险控制::环境战斗结束() {}
bool 副本探险控制::环境请求战败() const { return false; }
void 副本探险控制::清除环境战败请求() {}
std::string 副本探险控制::取环境战败说明() { return {}; }
