#include "公会管理器.hpp"

bool 公会管理器::任务需要物品(const 物品实例*) { return false; }
