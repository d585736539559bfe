#pragma once
#include "../../platform/组件.hpp"
#include <memory>
#include <string>

class 物品实例;

// 手指旁的物品简介，连同能对它做的事。
class 物品简介框逻辑 : public 组件 {
public:
  static inline 句柄<物品简介框逻辑> 当前;
  void 初始化(const std::shared_ptr<物品实例>&, bool /*在装备槽*/) {}  // 没有配置或尚未揭示的物品：销毁自己

  static bool 拦截已锁定(const 物品实例* wp, const std::string& 动作);  // 锁着的：告诉玩家不能，答 真
};
