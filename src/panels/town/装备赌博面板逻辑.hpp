#pragma once
#include "../../platform/组件.hpp"

// 花金币赌一件装备。
class 装备赌博面板逻辑 : public 组件 {};
