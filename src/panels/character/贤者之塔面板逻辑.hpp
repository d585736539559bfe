#pragma once
#include "../../platform/组件.hpp"

class 物品配置;

// 贤者之塔：用贤者之石碎片换技能晶石、职业水晶与珍品。
class 贤者之塔面板逻辑 : public 组件 {
public:
  static int 获取兑换价格(const 物品配置* 配置);  // 碎片；直接学会一个技能也是这个价
};
