/*
 * Lists the fields of a record whose JSON equals that of a default-built one, each name followed
 * by a space; an empty result means none was forgotten.
 */
#pragma once
#include "platform/字段.hpp"

// 存档的记录里停在初值的各栏。漏写了的，存两次也还是同一份，只有这样看得出来：每一栏先放上一点东西，新加的也是。
// 照抄来的不必看，列出它们的字段表。
template <class T, class... 照抄的> std::string 没写的栏(const T& 记录) {
  std::string 免看, 出;
  (照抄的::成对字段(记录, 记录, [&](const std::string& 名, auto&&...) { 免看 += " " + 名 + " "; }), ...);
  auto 写成 = [](auto& 项) { return 数据文本::写JSON(字段::写(项)); };
  const T 初值;
  T::成对字段(记录, 初值, [&](const std::string& 名, auto& 有, auto& 初) {
    // The spaces around the name stop a short name from matching inside a longer one.
    if (免看.find(" " + 名 + " ") == 免看.npos && 写成(有) == 写成(初)) 出 += 名 + " ";
  });
  return 出;
}
