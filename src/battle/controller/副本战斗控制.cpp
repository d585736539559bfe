/*
 * Registers the battle controller as a component and defines its methods with empty bodies or
 * fixed results. Calls to them therefore change nothing, and queries give the same answer whatever
 * the arguments.
 */
#include "副本战斗控制.hpp"
#include "战斗格.hpp"
#include "../../platform/节点.hpp"

登记组件(副本战斗控制)

// 未写：战斗画面
void 副本战斗控制::初始化(副本探险控制*) {}
void 副本战斗控制::进入战斗(const 敌人表&, int, bool, int) {}
void 副本战斗控制::刷新探索状态() {}
void 副本战斗控制::结束并清理() {}
void 副本战斗控制::追加日志(const std::string&) {}
void 副本战斗控制::指令普攻() {}
void 副本战斗控制::指令技能() {}
void 副本战斗控制::指令道具() {}
void 副本战斗控制::指令日志() {}
void 副本战斗控制::指令撤退() {}
void 副本战斗控制::切换自动() {}
void 副本战斗控制::切换倍速() {}
void 副本战斗控制::进入目标选择(const std::shared_ptr<技能实例>&) {}
void 副本战斗控制::退出目标选择() {}
std::vector<战斗属性*> 副本战斗控制::存活敌人列表() const { return {}; }
int 副本战斗控制::队友数量(bool) const { return 0; }
void 副本战斗控制::选择战斗道具(const std::shared_ptr<物品实例>&) {}
void 副本战斗控制::战斗道具选定目标(const std::shared_ptr<物品实例>&, 战斗属性*) {}
std::string 副本战斗控制::战斗道具目标校验(const 消耗品配置*, const 战斗属性*) { return {}; }
void 副本战斗控制::选择战斗魔导瓶() {}
void 副本战斗控制::打开设置面板() {}
void 副本战斗控制::切换战斗BUFF() {}
void 副本战斗控制::选定技能(const std::shared_ptr<技能实例>&) {}
std::string 副本战斗控制::技能消耗短文本(const 技能配置*, int) { return {}; }
// One leaves a multiplied value unchanged, whichever levels are passed.
float 副本战斗控制::经验衰减倍率(int, int) { return 1; }
// Callers get null for any unit and must check before using the slot.
战斗格* 副本战斗控制::获取单位槽位(const 战斗属性*) const { return nullptr; }
float 副本战斗控制::计算顿帧秒(int, bool) const { return 0; }
void 副本战斗控制::每帧() {}
void 副本战斗控制::销毁时() {}
