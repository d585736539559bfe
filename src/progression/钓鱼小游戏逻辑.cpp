/*
 * Registers the component and gives its start, give-up and pointer entry points empty bodies.
 */
#include "钓鱼小游戏逻辑.hpp"
#include "../data/钓鱼小游戏配置.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/图像.hpp"

登记组件(钓鱼小游戏逻辑)

// 未写：钓鱼的小窗。
void 钓鱼小游戏逻辑::开始(const 精灵*, const 精灵*, const 精灵*, int, int, int, bool, int, float, float, float, std::function<void(bool, bool)>) {}
void 钓鱼小游戏逻辑::放弃() {}
void 钓鱼小游戏逻辑::指针按下(指针事件&) {}
void 钓鱼小游戏逻辑::指针抬起(指针事件&) {}
