/*
 * Reads JSON into a 数据值 tree and writes such a tree back. The parser reports events to 建树, which
 * keeps a stack of pointers to the open containers and puts each finished value into the innermost
 * one. Problems found while reading leave as 数据错误 with a line and column, so no half-built tree is
 * returned. Writing is a recursive walk by 写手 that appends to one string.
 */
#include "数据值.hpp"
#include <charconv>
#include <cmath>
#include <map>
#include <nlohmann/json.hpp>
#include <unordered_set>

const 数据值* 数据值::查(std::string_view 键) const {
  // A linear search in file order. The returned pointer is valid only until the table next grows.
  for (auto& [名, 值] : 表_)
    if (名 == 键) return &值;
  return nullptr;
}

namespace {
constexpr size_t 最深 = 200;  // 更深的只可能是坏文件，而逐层析构会耗尽栈

// 记下读到哪里，好在键重复时说出位置。
struct 读头 {
  using iterator_category = std::input_iterator_tag;
  using value_type = char;
  using difference_type = std::ptrdiff_t;
  using pointer = const char*;
  using reference = const char&;

  const char* 处;
  const char** 最远;
  const char& operator*() const { return *处; }
  // The parser works on copies of this iterator. They all advance the same 最远, which is how 建树
  // knows the current place while handling a key.
  读头& operator++() { return *最远 = ++处, *this; }
  bool operator==(const 读头& 其他) const { return 处 == 其他.处; }
};

class 建树 : public nlohmann::json_sax<nlohmann::json> {
public:
  建树(std::string_view 文) : 全文(文), 读到(文.data()) {}
  数据值 解析() {
    const char* 尾 = 全文.data() + 全文.size();
    nlohmann::json::sax_parse(读头{全文.data(), &读到}, 读头{尾, &读到}, this);
    return std::move(根);
  }

  bool null() override { return 放({}); }
  bool boolean(bool 值) override { return 放(值); }
  bool number_integer(int64_t 值) override { return 放(值); }
  // Numbers beyond the signed 64-bit range become doubles and may lose their low digits.
  bool number_unsigned(uint64_t 值) override { return 值 <= uint64_t(INT64_MAX) ? 放(int64_t(值)) : 放(double(值)); }
  bool number_float(double 值, const std::string&) override { return 放(值); }
  bool string(std::string& 值) override { return 放(std::move(值)); }
  bool binary(nlohmann::json::binary_t&) override { return false; }
  bool start_object(size_t) override { return 进(数据值::新表()); }
  bool start_array(size_t) override { return 进(数据值::新数组()); }
  bool end_object() override { return 层.pop_back(), true; }
  bool end_array() override { return 层.pop_back(), true; }
  bool key(std::string& 名) override {
    if (已有(名)) 出错(size_t(读到 - 全文.data()), "重复的键“" + 名 + "”");
    // The name waits here until its value arrives and 安放 moves it into the table. This holds for
    // nested containers too, because they are placed when they open, not when they close.
    键 = std::move(名);
    return true;
  }
  bool parse_error(size_t 位, const std::string& 末段, const nlohmann::detail::exception&) override {
    if (位 >= 全文.size()) 出错(全文.size(), "文件没有写完");
    出错(位 ? 位 - 1 : 0, "读不懂“" + 末段 + "”");
  }

private:
  // 键极多的表不能逐个比：伪造的文件会让游戏停在那里。
  bool 已有(const std::string& 名) {
    constexpr size_t 很多 = 64;
    auto& 各项 = 层.back()->各项();
    if (各项.size() < 很多) return 层.back()->查(名);
    auto& 键集 = 各键[层.size()];
    // Exactly at 64 entries the set for this depth is rebuilt, which drops names left by an
    // earlier table at the same depth. Beyond 64 each new name is simply inserted. Separate sets
    // by depth keep a nested table from disturbing the outer one.
    if (各项.size() == 很多) {
      键集.clear();
      for (auto& 项 : 各项) 键集.insert(项.first);
    }
    return !键集.insert(名).second;
  }
  [[noreturn]] void 出错(size_t 处, const std::string& 问题) { throw 数据错误(数据文本::行列(全文, 处) + 问题); }
  数据值& 安放(数据值 值) {
    // With no container open this is the top-level value itself.
    if (层.empty()) return 根 = std::move(值);
    数据值& 外 = *层.back();
    if (外.是数组()) return 外.加(std::move(值)), 外.元素().back();
    return 外.放(std::move(键), std::move(值)), 外.各项().back().second;
  }
  bool 放(数据值 值) { return 安放(std::move(值)), true; }
  bool 进(数据值 值) {
    if (层.size() >= 最深) 出错(size_t(读到 - 全文.data()), "嵌套太深");
    return 层.push_back(&安放(std::move(值))), true;  // 里层写完之前外层不再增长，指针不会失效
  }

  std::string_view 全文;
  const char* 读到;
  数据值 根;
  std::vector<数据值*> 层;
  std::map<size_t, std::unordered_set<std::string>> 各键;  // 第几层的那张大表
  std::string 键;
};

void 写文本(const std::string& 文, std::string& 出) {
  出 += '"';
  // Bytes are compared as unsigned below; otherwise, where char is signed, the bytes of Chinese
  // characters would be negative and count as control characters.
  for (char 字 : 文) {
    if (字 == '"' || 字 == '\\') {
      (出 += '\\') += 字;
    } else if (字 == '\n') {
      出 += "\\n";
    } else if (uint8_t(字) < 0x20) {
      const char* 位 = "0123456789abcdef";
      ((出 += "\\u00") += 位[字 >> 4]) += 位[字 & 15];
    } else {
      出 += 字;
    }
  }
  出 += '"';
}

template <class 数> void 写数(数 值, std::string& 出) {
  char 暂[32];
  // Produces the shortest form that reads back to the same number. A double of 2.0 is written as
  // 2, so it returns as an integer.
  出.append(暂, std::to_chars(暂, 暂 + sizeof 暂, 值).ptr);
}

class 写手 {
public:
  写手(int 缩进, std::string& 出) : 缩进(缩进), 出(出) {}
  void 写(const 数据值& 值) {
    switch (值.取种类()) {
      case 数据值::种类::空: 出 += "null"; break;
      case 数据值::种类::真假: 出 += 值.真假() ? "true" : "false"; break;
      case 数据值::种类::整数: 写数(值.整数(), 出); break;
      // JSON has no notation for infinities or NaN, so they are written as null.
      case 数据值::种类::小数: std::isfinite(值.小数()) ? 写数(值.小数(), 出) : void(出 += "null"); break;
      case 数据值::种类::文本: 写文本(值.文本(), 出); break;
      case 数据值::种类::数组:
        写各个('[', ']', 值.元素(), [&](const 数据值& 项) { 写(项); });
        break;
      case 数据值::种类::表:
        写各个('{', '}', 值.各项(), [&](const 数据值::项& 项) {
          写文本(项.first, 出);
          出 += 缩进 < 0 ? ":" : ": ";
          写(项.second);
        });
    }
  }

private:
  template <class 组, class 法> void 写各个(char 开, char 合, const 组& 各项, const 法& 写一个) {
    出 += 开;
    ++深;
    for (auto& 项 : 各项) {
      // The first element is recognised by its address, so equal values later on still get their
      // comma.
      if (&项 != &各项.front()) 出 += ',';
      换行();
      写一个(项);
    }
    --深;
    // Skipped for an empty container, which is therefore written as [] or {} on one line.
    if (!各项.empty()) 换行();
    出 += 合;
  }
  void 换行() {
    // An indent of 2 at depth 3 writes a newline and six spaces; a negative indent writes nothing.
    if (缩进 >= 0) (出 += '\n').append(size_t(缩进 * 深), ' ');
  }

  int 缩进;
  int 深 = 0;
  std::string& 出;
};
}  // namespace

std::string 数据文本::行列(std::string_view 文, size_t 处) {
  int 行 = 1, 列 = 1;
  // 处 is a byte offset but columns count characters: offset 6 in 你好x is column 3.
  for (char 字 : 文.substr(0, 处)) {
    if (字 == '\n')
      ++行, 列 = 1;
    else if ((字 & 0xC0) != 0x80)  // UTF-8 的后续字节不占列
      ++列;
  }
  return "第 " + std::to_string(行) + " 行第 " + std::to_string(列) + " 列：";
}

数据值 数据文本::解析JSON(std::string_view 文) {
  // A leading UTF-8 byte order mark is not part of JSON. It is removed before positions are
  // counted, so it does not shift the column.
  if (文.starts_with("\xEF\xBB\xBF")) 文.remove_prefix(3);
  return 建树(文).解析();
}

std::string 数据文本::写JSON(const 数据值& 值, int 缩进) {
  std::string 出;
  写手(缩进, 出).写(值);
  return 出;
}
