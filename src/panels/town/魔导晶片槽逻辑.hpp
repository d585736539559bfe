#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 物品实例;

// 魔导器卡片上的一个晶片槽。
class 魔导晶片槽逻辑 : public 组件 {
public:
  std::shared_ptr<物品实例> 晶片() const { return nullptr; }
  // 来源槽不为空时是两槽互换：两边都要合适。
  bool 能否拖拽放置(const std::shared_ptr<物品实例>&, const 魔导晶片槽逻辑* /*来源槽*/) const { return false; }
};
