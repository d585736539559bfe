#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 物品实例;

// 装备的强化：余烬、金币与成功率。
class 强化面板逻辑 : public 组件 {
public:
  bool 打开(const std::shared_ptr<物品实例>&) { return false; }  // 不是装备时收起自己，答 假
};
