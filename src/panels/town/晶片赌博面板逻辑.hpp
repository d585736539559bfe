#pragma once
#include "../../platform/组件.hpp"

// 花金币赌一块魔导晶片。
class 晶片赌博面板逻辑 : public 组件 {};
