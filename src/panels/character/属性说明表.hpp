/*
 * Looks up an attribute's explanation by name, without needing an instance.
 */
#pragma once
#include <string>
#include <string_view>

// 人物面板上每一项属性是什么意思。
class 属性说明表 {
public:
  static std::string 取(std::string_view 名称);
};
