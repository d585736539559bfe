#pragma once
#include "../platform/组件.hpp"

// 挂在由存档或运行中造出的物体上：重建玩家状态时据此清除。
class 存档生成标记 : public 组件 {};
