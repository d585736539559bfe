/*
 * Offers no exploration skills: both lists come back empty, and 技能通用数值 answers the caller's
 * default whatever the skill holds.
 */
#include "../../data/技能实例.hpp"
#include "副本探险控制.hpp"

// 未写：迷宫技能与恢复技能
std::vector<副本探险控制::探险技能条目> 副本探险控制::收集探索技能() const { return {}; }
void 副本探险控制::使用探索技能(const 探险技能条目&) {}
void 副本探险控制::使用恢复技能(const 探险技能条目&) {}
战斗属性* 副本探险控制::取恢复快照(人物数据*) { return nullptr; }
std::vector<副本探险控制::探险技能条目> 副本探险控制::遍历副本技能学者(std::string_view) const { return {}; }
int 副本探险控制::技能通用数值(const 技能实例&, int 默认) { return 默认; }
void 副本探险控制::技能进入冷却(技能实例&) {}
void 副本探险控制::归域建造推进回合() {}
