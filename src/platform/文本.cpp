/*
 * Formats numbers, fills templates and handles UTF-8 text. Numbers are first written as their
 * shortest decimal text and then rounded on those digits. Functions that work by character walk
 * the string through one decoder, 下一字, which shortens the caller's view, so positions and lengths
 * count code points. Splitting, joining and replacing work on bytes.
 */
#include "数值.hpp"
#include <algorithm>
#include <charconv>
#include <cmath>

namespace 文本 {

// ---- 数 ----

// 恰好能还原这个值的最短十进制写法。规则的数是 float：按它自己的精度写，才不会露出 0.1 的尾巴。
static std::string 最短写法(double 值) {
  // Fixed notation has no exponent, so a double can need 309 digits before the point or over 320
  // after it.
  char 处[512];
  float 单 = float(值);
  auto 完 = double(单) == 值 ? std::to_chars(处, 处 + sizeof 处, 单, std::chars_format::fixed)
                             : std::to_chars(处, 处 + sizeof 处, 值, std::chars_format::fixed);
  return {处, 完.ptr};
}

// Adds one to the last digit and carries leftwards past the point: 9.9 becomes 0.0 and then 10.0.
static void 进一(std::string& 数字) {
  size_t 位 = 数字.size();
  while (位-- > 0) {
    if (数字[位] == '.') continue;
    if (数字[位] != '9') {
      ++数字[位];
      return;
    }
    数字[位] = '0';
  }
  数字.insert(0, "1");
}

std::string 数(double 值, std::string_view 格式) {
  std::string 文 = 最短写法(std::fabs(值));
  if (std::isfinite(值) && !格式.empty()) {
    size_t 至少 = 0, 至多 = 0;
    if (格式[0] == 'F') {
      std::from_chars(格式.data() + 1, 格式.data() + 格式.size(), 至少);
      至多 = 至少;
    } else if (size_t 点 = 格式.find('.'); 点 != 格式.npos) {
      至多 = 格式.size() - 点 - 1;
      // Digits before the first # are compulsory: 0.0# gives 至少 1 and 至多 2; without a # both are
      // equal.
      至少 = std::min(格式.substr(点 + 1).find('#'), 至多);
    }
    size_t 点 = std::min(文.find('.'), 文.size());
    if (点 == 文.size()) 文 += '.';
    // Pads with zeros so that the first dropped digit exists; 2.675 at two places reads the 5 and
    // becomes 2.68.
    文.resize(std::max(文.size(), 点 + 至多 + 2), '0');
    bool 进 = 文[点 + 至多 + 1] >= '5';
    文.resize(点 + 至多 + 1);
    if (进) 进一(文);
    while (文.back() == '0' && 文.size() - 文.find('.') - 1 > 至少) 文.pop_back();
    if (文.back() == '.') 文.pop_back();
  }
  // Checked after rounding, so -0.004 with F2 yields 0.00 without a minus sign.
  bool 是零 = 文.find_first_not_of("0.") == 文.npos;
  return 值 < 0 && !是零 ? "-" + 文 : 文;
}

std::string 填(std::string_view 模样, std::initializer_list<参数> 各参) {
  std::string 出;
  while (!模样.empty()) {
    size_t 开 = 模样.find('{'), 关 = 模样.find('}', 开);
    if (关 == 模样.npos) break;
    auto 内 = 模样.substr(开 + 1, 关 - 开 - 1);
    // Starts out of range, so braces without a valid number stay in the text as written.
    size_t 号 = 各参.size();
    auto 读 = std::from_chars(内.data(), 内.data() + 内.size(), 号);
    内.remove_prefix(size_t(读.ptr - 内.data()));
    bool 是位 = 号 < 各参.size() && (内.empty() || 内[0] == ':');
    出 += 模样.substr(0, 是位 ? 开 : 关 + 1);
    if (是位) 出 += 各参.begin()[号].写(内.substr(内.empty() ? 0 : 1));
    模样.remove_prefix(关 + 1);
  }
  return 出.append(模样);
}

// ---- 字 ----

// 取下一个字并前移。过长编码、半个代理、越界的值都算坏字节，一次跳过一个。
static char32_t 下一字(std::string_view& 文) {
  // 文 must not be empty. The bytes E4 B8 AD give 4, then 0x138, then 0x4E2D.
  auto 首 = uint8_t(文[0]);
  size_t 长 = 首 < 0x80 ? 1 : 首 >= 0xF0 && 首 < 0xF8 ? 4 : 首 >= 0xE0 ? 3 : 首 >= 0xC0 ? 2 : 0;
  char32_t 字 = 长 == 1 ? 首 : 首 & (0x7F >> 长);
  bool 好 = 长 > 0 && 首 < 0xF8 && 长 <= 文.size();
  for (size_t i = 1; 好 && i < 长; ++i) {
    好 = (uint8_t(文[i]) & 0xC0) == 0x80;
    字 = 字 << 6 | (uint8_t(文[i]) & 0x3F);
  }
  static constexpr char32_t 最小[] = {0, 0, 0x80, 0x800, 0x10000};
  if (!好 || 字 < 最小[长] || 字 > 0x10FFFF || (字 >= 0xD800 && 字 < 0xE000)) {
    文.remove_prefix(1);
    return 0xFFFD;
  }
  文.remove_prefix(长);
  return 字;
}

std::u32string 解码(std::string_view 文) {
  std::u32string 出;
  出.reserve(文.size());
  while (!文.empty()) 出 += 下一字(文);
  return 出;
}

std::string 编码(std::u32string_view 各字) {
  std::string 出;
  出.reserve(各字.size());
  for (char32_t 字 : 各字) {
    if (字 < 0x80) {
      出 += char(字);
    } else if (字 < 0x800) {
      出 += {char(0xC0 | 字 >> 6), char(0x80 | (字 & 0x3F))};
    } else if (字 < 0x10000) {
      出 += {char(0xE0 | 字 >> 12), char(0x80 | (字 >> 6 & 0x3F)), char(0x80 | (字 & 0x3F))};
    } else {
      出 += {char(0xF0 | 字 >> 18), char(0x80 | (字 >> 12 & 0x3F)), char(0x80 | (字 >> 6 & 0x3F)), char(0x80 | (字 & 0x3F))};
    }
  }
  return 出;
}

// Intact text comes back as it was; otherwise a bad byte turns into the three bytes of U+FFFD.
std::string 修好(std::string 文) {
  for (std::string_view 余 = 文; !余.empty();)
    if (下一字(余) == 0xFFFD) return 编码(解码(文));
  return 文;
}

int 字数(std::string_view 文) {
  int 数 = 0;
  for (; !文.empty(); ++数) 下一字(文);
  return 数;
}

// Counts code points; a negative 起 acts as 0, and running past the end gives what is left.
std::string 截取(std::string_view 文, int 起, int 长) {
  while (起-- > 0 && !文.empty()) 下一字(文);
  auto 余 = 文;
  while (长-- > 0 && !余.empty()) 下一字(余);
  return std::string(文.substr(0, 文.size() - 余.size()));
}

static bool 是空白(char32_t 字) {
  return (字 >= 9 && 字 <= 13) || 字 == ' ' || 字 == 0x85 || 字 == 0xA0 || 字 == 0x1680 || (字 >= 0x2000 && 字 <= 0x200A) ||
         字 == 0x2028 || 字 == 0x2029 || 字 == 0x202F || 字 == 0x205F || 字 == 0x3000;
}

std::string 去空白(std::string_view 文) {
  for (auto 余 = 文; !余.empty() && 是空白(下一字(余));) 文 = 余;
  // 止 marks the end of the last non-blank character, so blanks inside the text survive.
  size_t 止 = 0;
  for (auto 余 = 文; !余.empty();)
    if (!是空白(下一字(余))) 止 = 文.size() - 余.size();
  return std::string(文.substr(0, 止));
}

bool 全是空白(std::string_view 文) { return 去空白(文).empty(); }

std::string 小写(std::string_view 文) {
  std::string 出(文);
  for (char& 字 : 出)
    if (字 >= 'A' && 字 <= 'Z') 字 = char(字 + 32);
  return 出;
}

// ---- 段 ----

std::vector<std::string> 拆分(std::string_view 文, std::string_view 分隔, bool 去空) {
  std::vector<std::string> 出;
  // The <= lets a trailing separator, or an empty text, yield a last empty piece. 分隔 must not be
  // empty, or 起 would stop advancing.
  for (size_t 起 = 0; 起 <= 文.size();) {
    size_t 止 = std::min(文.find(分隔, 起), 文.size());
    if (!去空 || 止 > 起) 出.emplace_back(文.substr(起, 止 - 起));
    起 = 止 + 分隔.size();
  }
  return 出;
}

std::string 连接(const std::vector<std::string>& 段, std::string_view 分隔) {
  std::string 出;
  for (auto& 一段 : 段) {
    if (&一段 != &段.front()) 出 += 分隔;
    出 += 一段;
  }
  return 出;
}

std::string 替换(std::string 文, std::string_view 旧, std::string_view 新) {
  if (旧.empty()) return 文;
  // Resumes after the inserted text, so a 新 that contains 旧 is not replaced again.
  for (size_t 处 = 0; (处 = 文.find(旧, 处)) != 文.npos; 处 += 新.size()) 文.replace(处, 旧.size(), 新);
  return 文;
}

}  // namespace 文本
