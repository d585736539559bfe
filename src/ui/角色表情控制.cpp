/*
 * Defines the two static calls with empty bodies, so calling them changes nothing.
 */
#include "角色表情控制.hpp"

void 角色表情控制::全体(表情类型) {}
void 角色表情控制::单人(const 人物数据*, 表情类型) {}
