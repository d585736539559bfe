/*
 * Carries one panel name, looked up once when the component is created.
 */
#pragma once
#include "../platform/组件.hpp"
#include <string>

// 场景里有这个面板，通向它的招牌才亮出来。
class 面板入口 : public 组件 {
public:
  std::string 面板;
  字段表(面板)

protected:
  void 创建时() override;
};
