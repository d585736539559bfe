/*
 * One member list per class drives reading, writing and copying. 字段表 generates 成对字段, which hands a
 * visitor each member's name with the member from two objects; 读 and 写 for such classes are
 * visitors that look up or store by name and recurse through overloads chosen by member type. 来处
 * travels along with every 读, holding the key path, the strictness and the place for reports. A
 * bad entry in a list, map or class is reported but does not fail the whole, so callers must look
 * at the reports and not at the result alone.
 */
#pragma once
#include "数据值.hpp"
#include "列表.hpp"
#include "几何.hpp"
#include "对象.hpp"
#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

// 字段表：在类里列一次成员，JSON 的读写、默认值、模板的属性、实例的复制都由它而来。
//   struct 奖励 { 奖励类型 类型 = 奖励类型::金币; int 数量 = 0;  字段表(类型, 数量) };
// 派生类把基类放在前面：  字段表继承(物品配置, 装备部位, 主属性)
// 枚举在声明之后列出成员：枚举表(奖励类型, 金币, 物品)

// ---- 宏的机关：逐个展开，最多 340 项 ----
#define 字段_展开(...) 字段_展开4(字段_展开4(字段_展开4(字段_展开4(__VA_ARGS__))))
// Each level rescans through the level below four times and once itself, so the passes grow 1, 5,
// 21, 85 and 341.
#define 字段_展开4(...) 字段_展开3(字段_展开3(字段_展开3(字段_展开3(__VA_ARGS__))))
#define 字段_展开3(...) 字段_展开2(字段_展开2(字段_展开2(字段_展开2(__VA_ARGS__))))
#define 字段_展开2(...) 字段_展开1(字段_展开1(字段_展开1(字段_展开1(__VA_ARGS__))))
#define 字段_展开1(...) __VA_ARGS__
#define 字段_括号 ()
#define 字段_每个(宏, ...) __VA_OPT__(字段_展开(字段_每步(宏, __VA_ARGS__)))
// Handles one item and leaves the next step unexpanded: the brackets come from 字段_括号, so 字段_再步 is
// not called until the next rescan. A macro may not expand itself within a single pass.
#define 字段_每步(宏, 首, ...) 宏(首) __VA_OPT__(字段_再步 字段_括号(宏, __VA_ARGS__))
#define 字段_再步() 字段_每步
#define 字段_一项(名) 访(#名, 甲.名, 乙.名);

// 成对访问：复制时甲是源、乙是目标；只读写一个对象时两者相同。
#define 字段表(...)                                                             \
  template <class 甲类, class 乙类, class 访问>                                 \
  static void 成对字段([[maybe_unused]] 甲类& 甲, [[maybe_unused]] 乙类& 乙, [[maybe_unused]] 访问&& 访) { \
    字段_每个(字段_一项, __VA_ARGS__)                                           \
  }
// Base members are visited first, then the class's own, with the same visitor. 视作 makes the base's
// table see only the base part.
#define 字段表继承(基类, ...)                                                   \
  template <class 甲类, class 乙类, class 访问>                                 \
  static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {                         \
    基类::成对字段(字段::视作<基类>(甲), 字段::视作<基类>(乙), 访);             \
    字段_每个(字段_一项, __VA_ARGS__)                                           \
  }

#define 枚举_一项(名) {#名, int64_t(枚举型::名)},
// The argument just selects the overload by type; its value is not used. The table is built on the
// first call and shared afterwards.
#define 枚举表(类型, ...)                                                       \
  inline const std::vector<std::pair<std::string_view, int64_t>>& 枚举项(类型) { \
    using 枚举型 = 类型;                                                        \
    static const std::vector<std::pair<std::string_view, int64_t>> 表{字段_每个(枚举_一项, __VA_ARGS__)}; \
    return 表;                                                                  \
  }
// 声明枚举并列出成员；有指定数值的另写 enum class 与 枚举表。
#define 枚举(类型, ...)                 \
  enum class 类型 { __VA_ARGS__ };      \
  constexpr size_t 项数(类型) {         \
    enum 各项 { __VA_ARGS__, 共计 };    \
    return 共计;                        \
  }                                     \
  枚举表(类型, __VA_ARGS__)

class 节点;
class 组件;
class 数据资产;
class 模板;
struct 精灵;
struct 音频片段;

namespace 字段 {

template <class 基, class 型> auto& 视作(型& 对象) {
  return static_cast<std::conditional_t<std::is_const_v<型>, const 基, 基>&>(对象);
}

// Probes with a visitor that does nothing. A derived class without its own table also passes
// through the inherited one, and then only base members are read and written.
template <class T>
concept 有表 = requires(T& 物) { T::成对字段(物, 物, [](auto&&...) {}); };
// The three excluded types have their own overloads of 读 for pointers to them.
template <class T>
concept 资产型 = !std::is_same_v<T, 精灵> && !std::is_same_v<T, 音频片段> && !std::is_same_v<T, 模板> &&
             std::is_base_of_v<数据资产, T>;
template <class T>
concept 有名枚举 = std::is_enum_v<T> && requires(T 值) { 枚举项(值); };

// 读的时候需要的周围：从哪里读、把问题报给谁、怎样找到所指的节点。
class 来处 {
public:
  virtual ~来处() = default;
  // 键的路径在报告时拼成 "掉落[2].物品"。
  void 报告(const std::string& 问题);
  std::string 写明(const std::string& 问题) const;  // 加上文件与键
  virtual 节点* 找节点(std::string_view) { return nullptr; }
  virtual std::string 所在() const { return 文件; }
  // 自家的数据里未知的键是错误，存档里则忽略。
  bool 严格 = true;
  std::vector<std::string> 路径;
  std::string 文件;
  std::vector<std::string>* 问题簿 = nullptr;  // 空 = 记入错误日志
};

// Pops in the destructor, so the path is right again after an early continue or an exception;
// scopes must nest.
struct 深入 {  // 作用域内把一个键加入路径
  深入(来处& 所在, std::string 键) : 处(所在) { 处.路径.push_back(std::move(键)); }
  ~深入() { 处.路径.pop_back(); }
  来处& 处;
};

// ---- 基本类型（实现在 字段.cpp）。属性文本与 JSON 的值都认："是/否"、"24 12"、"#RRGGBB"。 ----
bool 读(const 数据值& 值, bool& 出, 来处& 处);
bool 读(const 数据值& 值, int& 出, 来处& 处);
bool 读(const 数据值& 值, int64_t& 出, 来处& 处);
bool 读(const 数据值& 值, float& 出, 来处& 处);
bool 读(const 数据值& 值, double& 出, 来处& 处);
bool 读(const 数据值& 值, std::string& 出, 来处& 处);
bool 读(const 数据值& 值, 向量2& 出, 来处& 处);
bool 读(const 数据值& 值, 格坐标& 出, 来处& 处);
bool 读(const 数据值& 值, 色彩& 出, 来处& 处);
bool 读(const 数据值& 值, const 精灵*& 出, 来处& 处);      // "精灵/…"
bool 读(const 数据值& 值, const 音频片段*& 出, 来处& 处);  // "音频/…"
bool 读(const 数据值& 值, const 模板*& 出, 来处& 处);      // "预制体/…"
bool 读(const 数据值& 值, std::vector<const 模板*>& 出, 来处& 处);  // 以 "/" 结尾的一项是那个目录下的全部
bool 读(const 数据值& 值, 数据值& 出, 来处& 处);
bool 读枚举(const 数据值& 值, const std::vector<std::pair<std::string_view, int64_t>>& 项, int64_t& 出, 来处& 处);
const 数据资产* 找资产(const 数据值& 值, bool (*合用)(const 数据资产*), 来处& 处);
// 引用的数组里，以 "/" 结尾的一项是那个目录下的全部。
std::vector<const 数据资产*> 找目录(const std::string& 目录, bool (*合用)(const 数据资产*), 来处& 处);
组件* 找组件(const 数据值& 值, bool (*合用)(组件*), 来处& 处);
bool 读节点(const 数据值& 值, 句柄<节点>& 出, 来处& 处);
// 把 "甲;乙;;丁" 这样的属性文本拆成数组；已是数组则原样。
const 数据值& 作数组(const 数据值& 值, 数据值& 暂存, 来处& 处);
const 数据值& 作表(const 数据值& 值, 数据值& 暂存, 来处& 处);  // 属性里的 JSON 文本也认
void 查未知键(const 数据值& 表, const std::vector<std::string_view>& 已知, 来处& 处);

数据值 写(int 值);
数据值 写(int64_t 值);
数据值 写(float 值);
数据值 写(double 值);
数据值 写(const std::string& 值);
数据值 写(const 向量2& 值);
数据值 写(const 格坐标& 值);
数据值 写(const 色彩& 值);
数据值 写(const 数据值& 值);
// Restricted to exactly bool, since pointers and numbers would otherwise convert to it silently.
template <std::same_as<bool> T> 数据值 写(T 值) { return 值; }
数据值 写(const 精灵* 值);
数据值 写资产(const 数据资产* 值);  // 按名

// ---- 组合类型 ----
template <class T> bool 读(const 数据值& 值, std::vector<T>& 出, 来处& 处);
template <class T, size_t N> bool 读(const 数据值& 值, std::array<T, N>& 出, 来处& 处);
template <class T> bool 读(const 数据值& 值, 列表<T>& 出, 来处& 处);
template <class T> bool 读(const 数据值& 值, std::map<std::string, T>& 出, 来处& 处);
template <class T> bool 读(const 数据值& 值, std::optional<T>& 出, 来处& 处);
template <class T> bool 读(const 数据值& 值, std::shared_ptr<T>& 出, 来处& 处);
template <class T> bool 读(const 数据值& 值, 句柄<T>& 出, 来处& 处);
template <class T>
  requires std::is_enum_v<T>
bool 读(const 数据值& 值, T& 出, 来处& 处);
template <资产型 T>
bool 读(const 数据值& 值, const T*& 出, 来处& 处);
template <有表 T> bool 读(const 数据值& 值, T& 出, 来处& 处);

// Declared ahead of the bodies: 写 on nested standard types takes no argument from this namespace,
// so an overload defined later would not be found.
template <class T> 数据值 写(const std::vector<T>& 值);
template <class T, size_t N> 数据值 写(const std::array<T, N>& 值);
template <class T> 数据值 写(const 列表<T>& 值);
template <class T> 数据值 写(const std::map<std::string, T>& 值);
template <class T> 数据值 写(const std::optional<T>& 值);
template <class T> 数据值 写(const std::shared_ptr<T>& 值);
template <class T>
  requires std::is_enum_v<T>
数据值 写(T 值) {
  return 数据值(int64_t(值));
}
template <资产型 T>
数据值 写(const T* 值) {
  return 写资产(值);
}
template <有表 T> 数据值 写(const T& 值);

// ---- 实现 ----
template <class T> bool 读(const 数据值& 值, std::vector<T>& 出, 来处& 处) {
  // Empty clears a container, unlike a scalar, which keeps its value.
  if (值.是空()) return 出.clear(), true;
  数据值 暂存;
  auto& 组 = 作数组(值, 暂存, 处);
  if (!组.是数组()) return false;
  std::vector<T> 新;
  新.reserve(组.元素().size());
  for (size_t i = 0; i < 组.元素().size(); ++i) {
    深入 层(处, "[" + std::to_string(i) + "]");
    if constexpr (资产型<std::remove_const_t<std::remove_pointer_t<T>>> && std::is_pointer_v<T>)
      if (auto& 项 = 组.元素()[i]; 项.是文本() && 项.文本().ends_with('/')) {
        for (auto* 物 : 找目录(项.文本(), [](auto* 物) { return dynamic_cast<T>(物) != nullptr; }, 处)) 新.push_back(dynamic_cast<T>(物));
        continue;
      }
    T 一个{};
    // A failed element has been reported and still takes its place with a default value, so later
    // indices do not shift.
    读(组.元素()[i], 一个, 处);
    新.push_back(std::move(一个));
  }
  出 = std::move(新);
  return true;
}
template <class T, size_t N> bool 读(const 数据值& 值, std::array<T, N>& 出, 来处& 处) {
  std::vector<T> 组;
  if (!读(值, 组, 处)) return false;
  // Extra entries are reported and dropped. With fewer than N, the rest of 出 keeps what it had:
  // two entries into an array of three leave 出[2] alone.
  if (组.size() > N) 处.报告("最多 " + std::to_string(N) + " 个");
  for (size_t i = 0; i < N && i < 组.size(); ++i) 出[i] = std::move(组[i]);
  return true;
}
template <class T> bool 读(const 数据值& 值, 列表<T>& 出, 来处& 处) {
  std::vector<T> 组;
  if (!读(值, 组, 处)) return false;
  出 = 列表<T>(std::move(组));
  return true;
}
template <class T> bool 读(const 数据值& 值, std::map<std::string, T>& 出, 来处& 处) {
  if (值.是空()) return 出.clear(), true;
  数据值 暂存;
  auto& 表 = 作表(值, 暂存, 处);
  if (!表.是表()) return false;
  出.clear();
  for (auto& [键, 项] : 表.各项()) {
    深入 层(处, 键);
    // 出[键] creates the entry before reading, so a bad value still leaves its key with a default.
    读(项, 出[键], 处);
  }
  return true;
}
template <class T> bool 读(const 数据值& 值, std::optional<T>& 出, 来处& 处) {
  if (值.是空()) return 出.reset(), true;
  // Reads into a fresh default, not the present content, so a failure leaves 出 as it was.
  T 内{};
  if (!读(值, 内, 处)) return false;
  出 = std::move(内);
  return true;
}
template <class T> bool 读(const 数据值& 值, std::shared_ptr<T>& 出, 来处& 处) {
  if (值.是空()) return 出.reset(), true;
  auto 内 = std::make_shared<T>();
  if (!读(值, *内, 处)) return false;
  出 = std::move(内);
  return true;
}
template <class T> bool 读(const 数据值& 值, 句柄<T>& 出, 来处& 处) {
  if constexpr (std::is_same_v<T, 节点>) {
    return 读节点(值, 出, 处);
  } else {
    auto* 找到 = 找组件(值, [](组件* 件) { return dynamic_cast<T*>(件) != nullptr; }, 处);
    出 = dynamic_cast<T*>(找到);
    // False also for an empty value: 找组件 returns null without a report there, and the handle is
    // null.
    return 找到 != nullptr;
  }
}
template <class T>
  requires std::is_enum_v<T>
bool 读(const 数据值& 值, T& 出, 来处& 处) {
  // Starts from the present value, since 读枚举 leaves it alone for an empty one.
  int64_t 数 = int64_t(出);
  static const std::vector<std::pair<std::string_view, int64_t>> 无名;
  if constexpr (有名枚举<T>) {
    if (!读枚举(值, 枚举项(出), 数, 处)) return false;
  } else {
    if (!读枚举(值, 无名, 数, 处)) return false;
  }
  出 = T(数);
  return true;
}
template <资产型 T>
bool 读(const 数据值& 值, const T*& 出, 来处& 处) {
  auto* 找到 = 找资产(值, [](const 数据资产* 物) { return dynamic_cast<const T*>(物) != nullptr; }, 处);
  出 = dynamic_cast<const T*>(找到);
  return 找到 != nullptr || 值.是空();
}
template <有表 T> bool 读(const 数据值& 值, T& 出, 来处& 处) {
  if (值.是空()) return true;
  数据值 暂存;
  auto& 表 = 作表(值, 暂存, 处);
  if (!表.是表()) return false;
  size_t 认得 = 0;
  // Absent keys leave their members alone, which is how defaults stay.
  T::成对字段(出, 出, [&](const char* 名, auto& 项, auto&) {
    auto* 有 = 表.查(名);
    if (!有) return;
    ++认得;
    深入 层(处, 名);
    读(*有, 项, 处);
  });
  // Counting first avoids building the name list when all keys matched: three keys with two
  // recognised go on to the check.
  if (处.严格 && 认得 < 表.各项().size()) {
    std::vector<std::string_view> 已知;
    T::成对字段(出, 出, [&](const char* 名, auto&, auto&) { 已知.push_back(名); });
    查未知键(表, 已知, 处);
  }
  return true;
}

template <class 组> 数据值 写各个(const 组& 值) {
  auto 出 = 数据值::新数组();
  for (const auto& 项 : 值) 出.加(写(项));
  return 出;
}
template <class T> 数据值 写(const std::vector<T>& 值) {
  // std::vector<bool> is packed and has no ordinary bool elements to refer to, so each is copied
  // out as bool before storing.
  if constexpr (std::is_same_v<T, bool>) {
    auto 出 = 数据值::新数组();
    for (bool 项 : 值) 出.加(数据值(项));
    return 出;
  } else {
    return 写各个(值);
  }
}
template <class T, size_t N> 数据值 写(const std::array<T, N>& 值) { return 写各个(值); }
template <class T> 数据值 写(const 列表<T>& 值) { return 写(值.全部()); }
template <class T> 数据值 写(const std::map<std::string, T>& 值) {
  auto 出 = 数据值::新表();
  for (auto& [键, 项] : 值) 出.放(键, 写(项));
  return 出;
}
template <class T> 数据值 写(const std::optional<T>& 值) { return 值 ? 写(*值) : 数据值(); }
template <class T> 数据值 写(const std::shared_ptr<T>& 值) { return 值 ? 写(*值) : 数据值(); }
template <有表 T> 数据值 写(const T& 值) {
  auto 出 = 数据值::新表();
  T::成对字段(值, 值, [&](const char* 名, auto& 项, auto&) { 出.放(名, 写(项)); });
  return 出;
}

}  // namespace 字段

// 枚举值的名字；没有名字时是它的数。
template <字段::有名枚举 T> std::string 枚举名(T 值) {
  // When two names share a number, the one listed first wins.
  for (auto& [名, 数] : 枚举项(值))
    if (数 == int64_t(值)) return std::string(名);
  return std::to_string(int64_t(值));
}
template <字段::有名枚举 T> std::optional<T> 枚举值(std::string_view 名) {
  for (auto& [有, 数] : 枚举项(T{}))
    if (有 == 名) return T(数);
  return std::nullopt;
}
