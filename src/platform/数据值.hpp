/*
 * One value of any JSON kind, holding its children by value, so that copying it copies the whole
 * subtree. The kind tag says which member is meaningful; the accessors do not check it and give
 * the empty or zero content of the member they read. Callers that must tell a missing value from a
 * zero one ask for the kind first.
 */
#pragma once
#include <concepts>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// 一段读进来的数据：JSON 的文件、节点树的属性、存档都先变成它，再由字段表装进对象。
// 表的键保持文件里的先后。
class 数据值 {
public:
  enum class 种类 : uint8_t { 空, 真假, 整数, 小数, 文本, 数组, 表 };
  using 项 = std::pair<std::string, 数据值>;

  数据值() = default;
  template <std::same_as<bool> 真假型> 数据值(真假型 值) : 类(种类::真假), 整(值) {}  // 不收指针
  数据值(int 值) : 类(种类::整数), 整(值) {}
  数据值(int64_t 值) : 类(种类::整数), 整(值) {}
  数据值(double 值) : 类(种类::小数), 小(值) {}
  数据值(std::string 值) : 类(种类::文本), 文(std::move(值)) {}
  数据值(const char* 值) : 数据值(std::string(值)) {}
  static 数据值 新数组() { return 数据值(种类::数组); }
  static 数据值 新表() { return 数据值(种类::表); }

  种类 取种类() const { return 类; }
  bool 是空() const { return 类 == 种类::空; }
  bool 是数() const { return 类 == 种类::整数 || 类 == 种类::小数; }
  bool 是文本() const { return 类 == 种类::文本; }
  bool 是数组() const { return 类 == 种类::数组; }
  bool 是表() const { return 类 == 种类::表; }

  // Reads only the integer member, so a 小数 answers false whatever its value.
  bool 真假() const { return 整 != 0; }
  // A decimal is cut toward zero, 2.9 to 2. NaN and values beyond the limits give 0, because
  // converting them would be undefined behaviour.
  int64_t 整数() const { return 类 == 种类::小数 ? (小 > -9e18 && 小 < 9e18 ? int64_t(小) : 0) : 整; }
  double 小数() const { return 类 == 种类::小数 ? 小 : double(整); }
  const std::string& 文本() const { return 文; }

  std::vector<数据值>& 元素() { return 组; }
  const std::vector<数据值>& 元素() const { return 组; }
  std::vector<项>& 各项() { return 表_; }
  const std::vector<项>& 各项() const { return 表_; }
  const 数据值* 查(std::string_view 键) const;  // 没有时为空指针
  // Does not look for an existing key; with two equal keys 查 finds the first.
  void 放(std::string 键, 数据值 值) { 表_.emplace_back(std::move(键), std::move(值)); }
  void 加(数据值 值) { 组.push_back(std::move(值)); }

private:
  explicit 数据值(种类 型) : 类(型) {}

  // Each value carries all of these members whatever its kind, which is why every accessor has
  // something valid to return.
  种类 类 = 种类::空;
  int64_t 整 = 0;
  double 小 = 0;
  std::string 文;
  std::vector<数据值> 组;
  std::vector<项> 表_;
};

// 说明哪里读不懂："第 12 行第 3 列：…"。
struct 数据错误 : std::runtime_error {
  using std::runtime_error::runtime_error;
};

namespace 数据文本 {
数据值 解析JSON(std::string_view 文);                     // 读不懂时抛 数据错误；重复的键也是错误
std::string 写JSON(const 数据值& 值, int 缩进 = 2);       // 原样 UTF-8，不转义汉字；负的缩进写成一行
std::string 行列(std::string_view 文, size_t 处);         // "第 3 行第 5 列："
}  // namespace 数据文本
