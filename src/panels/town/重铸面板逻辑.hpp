#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 物品实例;

// 装备词条的重铸与覆盖。
class 重铸面板逻辑 : public 组件 {
public:
  bool 打开(const std::shared_ptr<物品实例>&) { return false; }  // 不是装备时收起自己，答 假
};
