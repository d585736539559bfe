/*
 * Defines the whole-player operations that 存档管理器 calls when saving, loading and starting a new
 * game.
 */
#include "存档数据.hpp"

// 未写：整个玩家状态的存取
std::shared_ptr<存档数据> 存档数据::从玩家创建(const 玩家数据&) { return nullptr; }
void 存档数据::应用至玩家(玩家数据&) {}
void 存档数据::重置玩家数据(玩家数据&) {}
节点* 存档数据::重置生成区(玩家数据&) { return nullptr; }
