#pragma once
#include "../../data/枚举.hpp"
#include "../../platform/组件.hpp"
#include <memory>

class 物品实例;

// 装备面板上的一个格子：一个部位，以及穿在那里的那一件。
class 装备格子逻辑 : public 组件 {
public:
  ::装备部位 部位 = ::装备部位::头部;
  std::shared_ptr<物品实例> _装备;
  字段表(部位)

  bool 能否装备(const 物品实例* 物品) const;
};
