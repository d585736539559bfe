/*
 * Declares a component that replays one named tutorial at start.
 */
#pragma once
#include "../platform/组件.hpp"
#include <string>

// 在样品场景里把一段引导从头放一遍。
class 样品引导 : public 组件 {
public:
  std::string 引导名;
  字段表(引导名)

protected:
  void 开始时() override;
};
