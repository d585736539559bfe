#include "魔导器管理器.hpp"

const 魔导器等阶数据* 魔导器管理器::获取等阶数据(魔导器类型) { return nullptr; }

float 魔导器管理器::晶片加成(魔导器类型, 晶片效果类型) { return 0; }
