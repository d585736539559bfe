/*
 * Gathers the number and text helpers the rest of the program calculates and prints with. Integer
 * arithmetic goes through 64 bits and is clamped back to int, so results stop at the limits
 * instead of wrapping. Text formatting turns each argument into a 参数 first, then 填 puts them into
 * the pattern.
 */
#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <limits>
#include <string>
#include <string_view>
#include <vector>

// 规则用的数：公式一律 float，逐次运算舍入。四种取整各有其名，不用 std::round。
namespace 数值 {
int 取整(float 值);        // 四舍六入五成双；规则的默认
int 取整(double 值);
int 远零取整(float 值);    // 半数远离零：装备加成
int 加半取整(float 值);    // floor(x + 0.5)：人物经验
int 向上取整(float 值);
// 截断即 C++ 的整数除法与 int()；超出范围时收在两端：
int 截断(float 值);

constexpr int 饱和(int64_t 值) {
  return int(值 > std::numeric_limits<int>::max()   ? std::numeric_limits<int>::max()
             : 值 < std::numeric_limits<int>::min() ? std::numeric_limits<int>::min()
                                                    : 值);
}
constexpr int 相加(int 甲, int 乙) { return 饱和(int64_t(甲) + 乙); }
constexpr int 相乘(int 甲, int 乙) { return 饱和(int64_t(甲) * 乙); }
// The product is formed in 64 bits before dividing: 2000000000 * 3 / 4 gives 1500000000, though
// the product does not fit an int. The quotient is cut toward zero, and 除 must not be 0.
constexpr int 乘除(int 甲, int 乙, int 除) { return 饱和(int64_t(甲) * 乙 / 除); }
int64_t 饱和相加(int64_t 甲, int64_t 乙);
// 值的百分之几，四舍六入五成双；先乘后除。
inline int 按百分比(int 值, int 百分比) { return 取整(float(int64_t(值) * 百分比) / 100); }

constexpr float 夹(float 值, float 低, float 高) { return 值 < 低 ? 低 : 值 > 高 ? 高 : 值; }
constexpr int 夹(int 值, int 低, int 高) { return 值 < 低 ? 低 : 值 > 高 ? 高 : 值; }
constexpr float 夹一(float 值) { return 夹(值, 0.0f, 1.0f); }
// The ratio is clamped, so the result does not run past either end: from 10 to 20 at 1.5 gives 20.
constexpr float 插值(float 从, float 到, float 比) { return 从 + (到 - 从) * 夹一(比); }

// 表里的第几个（从 0 数起），越界时取首尾；空表答 兜底。按等级、品阶、境界排的数组都这样读。
template <class 表型> constexpr auto 取表(const 表型& 表, int 位, std::decay_t<decltype(*std::begin(表))> 兜底 = {}) {
  // Emptiness is tested first because clamping to a last index of -1 would read before the table.
  // With five entries, -1 reads the first and 9 the last.
  return std::empty(表) ? 兜底 : *(std::begin(表) + 夹(位, 0, int(std::size(表)) - 1));
}
}  // namespace 数值

// 屏幕与存档上的文字。长度与截取按字计，不按字节。
namespace 文本 {
// 格式："0.##" 至多两位小数、"0.0" 恰好一位、"F2" 恰好两位；空 = 恰好表示这个值的最短写法。
// 按十进制写法舍入，半数远离零：2.675f 的两位小数是 2.68。
std::string 数(double 值, std::string_view 格式 = "0.##");
// Keeps integers off the double overload, so large 64-bit values print every digit.
template <std::integral T> std::string 数(T 值) { return std::to_string(值); }

// 格式("{0}已移动到{1}第{2:F0}槽", 名, 处, 号)：参数是文本或数。
class 参数 {
public:
  参数(std::string_view 值) : 文(值) {}
  参数(const std::string& 值) : 文(值) {}
  参数(const char* 值) : 文(值) {}
  // Keeps both the exact text and a double. The double is used only when a format is given, and
  // above 2^53 it may no longer be exact.
  template <std::integral T> 参数(T 值) : 文(数(值)), 值(double(值)), 是数(true) {}
  参数(double 值) : 文(数(值, "")), 值(值), 是数(true) {}
  // A format on a text argument is ignored, so {0:F2} with a name prints the name unchanged.
  std::string 写(std::string_view 格式) const { return 是数 && !格式.empty() ? 数(值, 格式) : 文; }

private:
  std::string 文;
  double 值 = 0;
  bool 是数 = false;
};
std::string 填(std::string_view 模样, std::initializer_list<参数> 各参);
template <class... 参> std::string 格式(std::string_view 模样, const 参&... 各参) {
  return 填(模样, {参数(各参)...});
}

int 字数(std::string_view 文);
std::string 截取(std::string_view 文, int 起, int 长 = 1 << 30);  // 按字
std::string 去空白(std::string_view 文);                           // 两端，含全角空格
bool 全是空白(std::string_view 文);
std::u32string 解码(std::string_view 文);  // 坏字节读作 U+FFFD
std::string 编码(std::u32string_view 字);
std::string 修好(std::string 文);  // 坏字节换成 U+FFFD
std::string 小写(std::string_view 文);
std::vector<std::string> 拆分(std::string_view 文, std::string_view 分隔, bool 去空 = false);
std::string 连接(const std::vector<std::string>& 段, std::string_view 分隔);
std::string 替换(std::string 文, std::string_view 旧, std::string_view 新);
inline bool 含有(std::string_view 文, std::string_view 段) { return 文.find(段) != std::string_view::npos; }
}  // namespace 文本
