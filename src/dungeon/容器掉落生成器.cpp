#include "容器掉落生成器.hpp"

// 未写：容器里的东西
容器等级 容器掉落生成器::随机容器等级(int, int, int) { return 容器等级::普通容器; }
int 容器掉落生成器::随机掉落数量(容器等级) { return 1; }
列表<std::shared_ptr<物品实例>> 容器掉落生成器::生成容器掉落(容器等级, int, int) { return {}; }
std::shared_ptr<物品实例> 容器掉落生成器::生成一件(容器等级, int) { return nullptr; }
float 容器掉落生成器::队伍幸运总和() { return 0; }
