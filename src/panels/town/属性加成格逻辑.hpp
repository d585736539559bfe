/*
 * Declares a row of two labels, filled by one call.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <string>

class 文本标签;

// 装备加成的一行：名称与数值。
class 属性加成格逻辑 : public 组件 {
public:
  void 设置(const std::string& 名称, const std::string& 数值);

  句柄<文本标签> 名称文本, 数值文本;
  字段表(名称文本, 数值文本)
};
