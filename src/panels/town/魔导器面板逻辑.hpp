#pragma once
#include "../../platform/组件.hpp"

// 六件魔导器的升级与晶片插槽。
class 魔导器面板逻辑 : public 组件 {};
