/*
 * Converts loosely typed data values into basic C++ types and back, and supplies the non-template
 * halves of the templates that read containers, enums and components. Readers return false after
 * reporting a mismatch through 来处, which adds the current key path and sends the message to a
 * collecting list or the error log. Scalar readers treat an empty value as success and leave the
 * target as it was, so defaults survive.
 */
#include "字段.hpp"
#include "日志.hpp"
#include "节点.hpp"
#include <charconv>

namespace 字段 {
namespace {

// 按空格拆开的各段："24 12"。
std::vector<std::string_view> 各段(std::string_view 文) {
  std::vector<std::string_view> 出;
  for (size_t 起 = 0; (起 = 文.find_first_not_of(' ', 起)) != 文.npos;) {
    size_t 止 = std::min(文.find(' ', 起), 文.size());
    出.push_back(文.substr(起, 止 - 起));
    起 = 止;
  }
  return 出;
}

std::string_view 去空格(std::string_view 文) {
  size_t 起 = 文.find_first_not_of(" \n\t");
  return 起 == 文.npos ? std::string_view() : 文.substr(起, 文.find_last_not_of(" \n\t") - 起 + 1);
}

template <class 数> bool 解析数(std::string_view 文, 数& 出) {
  // std::from_chars rejects a leading plus sign, so "+5" needs it removed.
  if (文.starts_with('+')) 文.remove_prefix(1);
  auto [尾, 错] = std::from_chars(文.data(), 文.data() + 文.size(), 出);
  // The whole text must be consumed, so "12a" is no number.
  return 错 == std::errc() && 尾 == 文.data() + 文.size();
}

bool 不合(来处& 处, const 数据值& 值, const char* 应为) {
  using 种类 = 数据值::种类;
  std::string 实际 = 值.取种类() == 种类::文本   ? "“" + 值.文本() + "”"
                   : 值.取种类() == 种类::数组 ? "数组"
                   : 值.取种类() == 种类::表   ? "表"
                                               : 数据文本::写JSON(值);
  处.报告("应为" + std::string(应为) + "，写的是" + 实际);
  return false;
}

// 数组、"24 12"，或单独一个数（两者相同）。
template <class 数, class 点> bool 读一对(const 数据值& 值, 点& 出, 来处& 处) {
  数 各数[2];
  size_t 个 = 0;
  // Fails on a third element, so "1 2 3" is refused as a whole.
  auto 收 = [&](const 数据值& 项) { return 个 < 2 && 读(项, 各数[个++], 处); };
  bool 好 = true;
  if (值.是空()) return true;
  if (值.是数组()) {
    for (auto& 项 : 值.元素()) 好 = 好 && 收(项);
  } else if (值.是文本()) {
    for (auto 段 : 各段(值.文本())) 好 = 好 && 收(std::string(段));
  } else {
    好 = 值.是数() && 收(值);
  }
  if (!好 || 个 == 0) return 不合(处, 值, "两个数");
  // "24 12" gives 24 and 12; a lone "24" leaves 个 at 1, so 24 serves both.
  出 = {各数[0], 各数[个 - 1]};
  return true;
}

template <class 数> bool 读整(const 数据值& 值, 数& 出, 来处& 处) {
  if (值.是空()) return true;
  int64_t 整 = 值.整数();
  // A floating value is accepted when it holds a whole number, so 3.0 reads as 3 and 3.5 is
  // refused.
  bool 是整数 = 值.是文本() ? 解析数(值.文本(), 整) : 值.取种类() == 数据值::种类::整数 || (值.是数() && double(整) == 值.小数());
  if (!是整数) return 不合(处, 值, "整数");
  // The round trip catches overflow: 3000000000 turns into -1294967296 as an int and is refused.
  if (整 != 数(整)) return 不合(处, 值, "小一些的数");
  出 = 数(整);
  return true;
}

template <class 数> bool 读小(const 数据值& 值, 数& 出, 来处& 处) {
  if (值.是空()) return true;
  数 新 = 数(值.小数());
  if (值.是文本() ? !解析数(值.文本(), 新) : !值.是数()) return 不合(处, 值, "数");
  出 = 新;
  return true;
}

}  // namespace

std::string 来处::写明(const std::string& 问题) const {
  std::string 全文 = 所在();
  if (!全文.empty()) 全文 += "：";
  for (size_t i = 0; i < 路径.size(); ++i) {
    if (i > 0 && !路径[i].starts_with('[')) 全文 += '.';
    全文 += 路径[i];
  }
  if (!路径.empty()) 全文 += "：";
  return 全文 + 问题;
}

void 来处::报告(const std::string& 问题) {
  if (问题簿)
    问题簿->push_back(写明(问题));
  else
    日志::错误("[数据] " + 写明(问题));
}

bool 读(const 数据值& 值, bool& 出, 来处& 处) {
  if (值.是空()) return true;
  bool 是 = 值.是文本() ? 值.文本() == "是" : 值.真假();
  if (值.是文本() ? !是 && 值.文本() != "否" : 值.取种类() != 数据值::种类::真假) return 不合(处, 值, "是或否");
  出 = 是;
  return true;
}
bool 读(const 数据值& 值, int& 出, 来处& 处) { return 读整(值, 出, 处); }
bool 读(const 数据值& 值, int64_t& 出, 来处& 处) { return 读整(值, 出, 处); }
bool 读(const 数据值& 值, float& 出, 来处& 处) { return 读小(值, 出, 处); }
bool 读(const 数据值& 值, double& 出, 来处& 处) { return 读小(值, 出, 处); }
bool 读(const 数据值& 值, std::string& 出, 来处& 处) {
  if (值.是空()) return true;
  if (!值.是文本()) return 不合(处, 值, "文本");
  出 = 值.文本();
  return true;
}
bool 读(const 数据值& 值, 向量2& 出, 来处& 处) { return 读一对<float>(值, 出, 处); }
bool 读(const 数据值& 值, 格坐标& 出, 来处& 处) { return 读一对<int>(值, 出, 处); }
bool 读(const 数据值& 值, 色彩& 出, 来处& 处) {
  return 值.是空() || (值.是文本() && 色彩::解析(值.文本(), 出)) || 不合(处, 值, "颜色（#RRGGBB 或 #RRGGBBAA）");
}
bool 读(const 数据值& 值, 数据值& 出, 来处&) { return 出 = 值, true; }

bool 读枚举(const 数据值& 值, const std::vector<std::pair<std::string_view, int64_t>>& 项, int64_t& 出, 来处& 处) {
  if (值.是空()) return true;
  for (auto& [名, 数] : 项)
    if (值.是文本() ? 名 == 值.文本() : 值.是数() && 数 == 值.整数()) return 出 = 数, true;
  // 存档里的数照收：来自别的版本时由使用者收在范围之内。
  if (值.是数() && (!处.严格 || 项.empty())) return 出 = 值.整数(), true;
  std::string 各名;
  for (auto& [名, 数] : 项) (各名 += 各名.empty() ? "" : "、") += 名;
  return 不合(处, 值, 各名.empty() ? "整数" : ("其中之一（" + 各名 + "）").c_str());
}

const 数据值& 作数组(const 数据值& 值, 数据值& 暂存, 来处& 处) {
  if (值.是数组()) return 值;
  // On failure the input itself comes back, so callers must test 是数组 again; on success the result
  // may live in 暂存, which must outlive it.
  if (!值.是文本()) return 不合(处, 值, "数组"), 值;
  暂存 = 数据值::新数组();
  std::string_view 文 = 去空格(值.文本());
  // "甲;;丁" gives three items, the middle one empty; a final semicolon adds none.
  while (!文.empty()) {
    size_t 止 = 文.find(';');
    暂存.加(std::string(去空格(文.substr(0, 止))));
    if (止 == 文.npos) break;
    文.remove_prefix(止 + 1);
  }
  return 暂存;
}

const 数据值& 作表(const 数据值& 值, 数据值& 暂存, 来处& 处) {
  if (值.是表()) return 值;
  if (!值.是文本() || !值.文本().starts_with('{')) return 不合(处, 值, "表"), 值;
  try {
    // Malformed JSON ends as a report, not as an exception to the caller.
    return 暂存 = 数据文本::解析JSON(值.文本());
  } catch (const 数据错误& 错) {
    return 处.报告(错.what()), 值;
  }
}

void 查未知键(const 数据值& 表, const std::vector<std::string_view>& 已知, 来处& 处) {
  for (auto& [键, 值] : 表.各项())
    if (std::find(已知.begin(), 已知.end(), 键) == 已知.end()) 处.报告("没有字段“" + 键 + "”");
}

bool 读节点(const 数据值& 值, 句柄<节点>& 出, 来处& 处) {
  // Cleared first, so a failed lookup leaves null; an empty path is a valid way to say none.
  出 = nullptr;
  if (值.是空() || (值.是文本() && 值.文本().empty())) return true;
  if (!值.是文本()) return 不合(处, 值, "节点路径");
  出 = 处.找节点(值.文本());
  if (!出) 处.报告("没有（或不止一个）节点“" + 值.文本() + "”");
  return bool(出);
}

组件* 找组件(const 数据值& 值, bool (*合用)(组件*), 来处& 处) {
  句柄<节点> 点;
  if (!读节点(值, 点, 处) || !点) return nullptr;
  for (组件* 件 : 点->各组件())
    if (合用(件)) return 件;
  处.报告("节点“" + 值.文本() + "”上没有这里要的组件");
  return nullptr;
}

数据值 写(int 值) { return 值; }
数据值 写(int64_t 值) { return 值; }
数据值 写(double 值) { return 值; }
// 写成最短的十进制：0.1f 是 0.1，不是 0.10000000149011612。
数据值 写(float 值) {
  char 暂[32];
  double 短 = 0;
  std::from_chars(暂, std::to_chars(暂, 暂 + sizeof 暂, 值).ptr, 短);
  // NaN differs from itself, so it takes the second branch unchanged.
  return float(短) == 值 ? 短 : double(值);
}
数据值 写(const std::string& 值) { return 值; }
数据值 写(const 向量2& 值) { return 写(std::array{值.x, 值.y}); }
数据值 写(const 格坐标& 值) { return 写(std::array{值.x, 值.y}); }
数据值 写(const 色彩& 值) {
  // Alpha is put in the red channel so that its two digits come first; it is left out at 1.
  数据值 透明 = 色彩{值.a, 0, 0}.六位().substr(0, 2);
  return "#" + 值.六位() + (值.a == 1 ? "" : 透明.文本());
}
数据值 写(const 数据值& 值) { return 值; }

}  // namespace 字段
