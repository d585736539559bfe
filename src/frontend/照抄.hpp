/*
 * Copies fields between a record and a live object, walking the pairs that the 同名 table names.
 */
#pragma once
#include "../platform/列表.hpp"
#include <vector>

// 存档记录与实物之间搬运同名的字段。记录自带一张"同名"表；两边的列表各是各的内容。
namespace 照抄 {
template <class T> void 一项(const T& 源, T& 目标) { 目标 = 源; }
template <class T> void 一项(const 列表<T>& 源, std::vector<T>& 目标) { 目标 = 源.全部(); }
template <class T> void 一项(const std::vector<T>& 源, 列表<T>& 目标) { 目标.换成(源); }

template <class 同名, class 源型, class 目标型> void 同名字段(const 源型& 源, 目标型& 目标) {
  // The types on both sides choose the 一项 overload for each field.
  同名::成对字段(源, 目标, [](const char*, auto& 甲, auto& 乙) { 一项(甲, 乙); });
}
}  // namespace 照抄
