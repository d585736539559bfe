#pragma once
#include "../platform/组件.hpp"

// 只是一个记号；游戏里没有一处摆着它。
class 节点类 : public 组件 {};
