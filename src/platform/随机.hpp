/*
 * Declares the shared random draws with their seeding, counting and presetting, plus a template
 * that picks one element.
 */
#pragma once
#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <iterator>
#include <type_traits>

// 全局唯一的随机源。抽取的次序是规则的一部分。
namespace 随机 {
int 整数(int 起, int 止);        // [起, 止)；止 ≤ 起 时答 起
float 小数(float 低, float 高);  // 两端都取得到
float 零到一();                  // [0, 1]
// 等可能地选一项：依次序抽一个整数。空表答默认值，也不抽。
template <class 表型> auto 选一(const 表型& 表) {
  using 项 = std::decay_t<decltype(表[0])>;
  return std::empty(表) ? 项() : 表[size_t(整数(0, int(std::size(表))))];
}

void 播种(uint64_t 种子);
// Counts since the last seeding, preset draws included; 整数 with an empty range adds nothing.
uint64_t 已抽次数();

// 测试用：排好接下来的抽取，按种类各自排队；排空之后回到随机。整数给的是结果本身。
void 预定整数(std::initializer_list<int> 各值);
void 预定小数(std::initializer_list<float> 各值);
void 预定零到一(std::initializer_list<float> 各值);
int 剩余预定();
}  // namespace 随机
