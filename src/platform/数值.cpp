/*
 * Rounds floating-point numbers to int by several named rules, with results that saturate instead
 * of overflowing.
 */
#include "数值.hpp"
#include <cmath>

namespace 数值 {

// 超出范围收在两端，非数读作 0：直接转换是未定义行为。
static int 收成整数(double 值) {
  if (std::isnan(值)) return 0;
  if (值 >= double(std::numeric_limits<int>::max())) return std::numeric_limits<int>::max();
  if (值 <= double(std::numeric_limits<int>::min())) return std::numeric_limits<int>::min();
  return int(值);
}

// 规则里最常用的一个。推到没有小数位的地方再拉回来，硬件就四舍六入五成双了。
int 取整(float 值) {
  // Below 2^22 in size, adding 3 * 2^22 lands between 2^23 and 2^24, where neighbouring floats are
  // exactly 1 apart. So 2.5 becomes 2 and 3.5 becomes 4. NaN fails both comparisons and takes the
  // slow path. Compiler options that reorder float arithmetic would cancel the two steps.
  constexpr float 界 = 1 << 22, 推 = 3 << 22;
  return -界 < 值 && 值 < 界 ? int(值 + 推 - 推) : 收成整数(std::nearbyint(值));
}
int 取整(double 值) { return 收成整数(std::nearbyint(值)); }
int 远零取整(float 值) { return 收成整数(std::round(值)); }
int 加半取整(float 值) { return 收成整数(std::floor(值 + 0.5f)); }
int 向上取整(float 值) { return 收成整数(std::ceil(值)); }
int 截断(float 值) { return 收成整数(值); }

int64_t 饱和相加(int64_t 甲, int64_t 乙) {
  int64_t 和;
  if (!__builtin_add_overflow(甲, 乙, &和)) return 和;
  // Overflow needs two operands of the same sign, so the sign of 甲 alone picks the end.
  return 甲 > 0 ? std::numeric_limits<int64_t>::max() : std::numeric_limits<int64_t>::min();
}

}  // namespace 数值
