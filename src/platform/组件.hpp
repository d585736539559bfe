/*
 * Defines the base class of what hangs on a node, and the type table through which it can be
 * created, filled, copied and called by name. 造类型 turns a class's field table, plus its operation
 * table and optional list where present, into one static 组件类型; 登记组件 files that during static
 * initialisation. Copying an instance runs 抄字段, whose 抄 overloads descend through structs and
 * containers until they reach a plain value or a 句柄. The private state belongs to the friends,
 * chiefly 节点 and 生命周期, while derived classes override events.
 */
#pragma once
#include "字段.hpp"
#include "对象.hpp"
#include <functional>
#include <string>

class 节点;
class 协程;
class 协程句柄;
struct 组件类型;

// 挂在节点上的一件行为或外观。派生类写明自己要听的事件：
//   创建时  第一次有效激活时，一次
//   启用时  每次开始有效激活（也因祖先显示）；停用时 相反，也因隐藏、销毁、场景结束
//   开始时  首个帧事件之前，一次；本帧造出的最早下一帧开始
//   每帧、帧末  激活且启用时每帧一次
//   销毁时  一次，仅当创建时跑过；此时整棵子树仍完整、句柄仍有效
// 创建时与启用时在添加、实例化、显示的那次调用里就跑完；停用时在隐藏的那次调用里跑完。
class 组件 : public 对象 {
public:
  ~组件() override;

  节点* 本节点() const { return 节点_; }  // 未挂上时为空；挂上后直到释放都有效
  const 组件类型* 类型() const { return 类型_; }  // 未登记的类为空
  bool 启用() const { return 启用_; }     // 自身的开关，与节点的显示是两回事
  // Before 挂上 there is no node to align with, so the call just stores the flag; once attached,
  // 生命周期::对齐 runs within the call.
  void 设启用(bool 开);
  bool 激活且启用() const { return 启用中_; }

  void 销毁();

  // 立刻跑到第一个等待；节点隐藏或销毁时静静结束。
  协程句柄 启动协程(协程 过程);
  void 停止全部协程();

  // 游戏时间；同名可以并存几个；隐藏时照走，随组件销毁。
  void 延时调用(std::string 名, float 秒, std::function<void()> 动作);
  void 取消延时(std::string_view 名);

  字段表()

protected:
  virtual void 创建时() {}
  virtual void 启用时() {}
  virtual void 开始时() {}
  virtual void 每帧() { 免每帧_ = true; }  // 没有改写的组件第一次之后不再被叫到；改写时别调用基类的
  virtual void 帧末() { 免帧末_ = true; }
  virtual void 停用时() {}
  virtual void 销毁时() {}
  virtual void 矩形变化() { 免矩形_ = true; }  // 本节点的尺寸变了，布局之前通知；网格图形等靠它重排

private:
  friend class 节点;
  friend class 生命周期;
  friend class 布局记录;
  节点* 节点_ = nullptr;
  const 组件类型* 类型_ = nullptr;
  bool 启用_ = true;
  bool 创建过_ = false;
  bool 启用中_ = false;  // 启用时 已跑、停用时 未跑
  bool 开始过_ = false;
  bool 免每帧_ = false;
  bool 免帧末_ = false;
  bool 免矩形_ = false;
  bool 在帧名单_ = false;
  bool 销毁中_ = false;
};

// ---- 模板与场景里能写出这个组件、它的字段和可绑定的操作 ----

// 可以绑定到控件事件上的公开操作；至多一个参数：真假、整数、小数或文本。
//   操作表(关闭, 切换分类)
#define 操作_一项(名) 访(#名, &自身型::名);
// 自身型 is supplied by 造类型 as the registered class. A method with several overloads cannot be
// listed, because &自身型::名 goes to a generic visitor that cannot choose between them.
#define 操作表(...)                                                       \
  template <class 自身型, class 访问> static void 各操作(访问&& 访) {       \
    字段_每个(操作_一项, __VA_ARGS__)                                      \
  }

// 模板里没有写、也没有同名节点的引用也算正常时，在字段表之后列出：  可缺(提示文本, 关闭按钮)
#define 可缺_一项(名) || 哪个 == #名
// 可缺(甲, 乙) becomes return false || 哪个 == "甲" || 哪个 == "乙"; the leading false lets the pieces share
// one form, each starting with ||.
#define 可缺(...) \
  static bool 是可缺(std::string_view 哪个) { return false 字段_每个(可缺_一项, __VA_ARGS__); }

struct 空引用 {
  std::string_view 字段;
  bool 是组;    // 由一个节点的各个孩子填
  bool 可缺;
};

// The functions cast 组件& to the concrete class without checking, so pass only components whose
// 类型() is this very entry.
struct 组件类型 {
  std::string_view 名;
  组件* (*造)();
  bool (*读字段)(组件&, std::string_view 字段名, const 数据值&, 字段::来处&);  // 没有这个字段时答 假
  void (*抄字段)(const 组件& 源, 组件& 目标);                                  // 指向被复制子树之内的引用改指副本
  // 没有这个操作时答 假。常量为空表示没有写参数，此时用事件自己带来的值。
  bool (*调用)(组件&, std::string_view 操作, const 数据值& 参数);
  // 写下绑定时查一查：有没有这个操作，常量合不合用（不合用时报告给来处）。
  bool (*有操作)(std::string_view 操作, const 数据值& 常量, 字段::来处& 处);
  std::vector<空引用> (*各空引用)(const 组件&);  // 指向节点与组件而还空着的字段

  bool 是逻辑() const { return 名.ends_with("逻辑"); }  // 面板、弹窗、行自己的逻辑：它之内的节点归它，外面不伸手进来
};

namespace 组件登记 {
bool 登记(const 组件类型* 型, const std::type_info& 类);
const 组件类型* 按名(std::string_view 名);
const 组件类型* 按类(const std::type_info& 类);  // 未登记的为空：不能写进模板，复制时也没有字段可抄

// 复制实例时，源对象在副本中的对应者；不在被复制的子树里时就是它自己。
对象* 副本中的(对象* 源);

// A source that is empty, or whose counterpart is not a T, leaves the target handle empty through
// dynamic_cast.
template <class T> void 抄(const 句柄<T>& 源, 句柄<T>& 目标) { 目标 = dynamic_cast<T*>(副本中的(源.取())); }
// Declared ahead of the definitions because they call one another: a vector of maps looks for the
// map overload from inside the vector one, and argument-dependent lookup would search only std for
// it.
template <class T> void 抄(const T& 源, T& 目标);
template <class T> void 抄(const std::vector<T>& 源, std::vector<T>& 目标);
template <class T, size_t N> void 抄(const std::array<T, N>& 源, std::array<T, N>& 目标);
template <class T> void 抄(const std::map<std::string, T>& 源, std::map<std::string, T>& 目标);
template <class T> void 抄(const 列表<T>& 源, 列表<T>& 目标);

// A struct with its own field table is copied field by field, so handles nested inside it are
// redirected too; plain assignment would leave them pointing into the original.
template <class T> void 抄(const T& 源, T& 目标) {
  if constexpr (字段::有表<T>)
    T::成对字段(源, 目标, [](const char*, auto& 甲, auto& 乙) { 抄(甲, 乙); });
  else
    目标 = 源;
}
template <class T> void 抄(const std::vector<T>& 源, std::vector<T>& 目标) {
  // Numbers hold no references, so whole assignment is enough. It is also required for
  // vector<bool>, whose elements are proxies that cannot bind to T&.
  if constexpr (std::is_arithmetic_v<T>) {
    目标 = 源;
  } else {
    目标.assign(源.size(), {});
    for (size_t i = 0; i < 源.size(); ++i) 抄(源[i], 目标[i]);
  }
}
template <class T, size_t N> void 抄(const std::array<T, N>& 源, std::array<T, N>& 目标) {
  for (size_t i = 0; i < N; ++i) 抄(源[i], 目标[i]);
}
template <class T> void 抄(const std::map<std::string, T>& 源, std::map<std::string, T>& 目标) {
  目标.clear();
  for (auto& [键, 值] : 源) 抄(值, 目标[键]);
}
template <class T> void 抄(const 列表<T>& 源, 列表<T>& 目标) {  // 副本不与原件共用一张表
  std::vector<T> 新;
  抄(源.全部(), 新);
  目标 = 列表<T>(std::move(新));
}

// Arguments start value-initialised (0, false, empty text) before 读 fills them. For an operation
// without parameters the pack is empty: 值 is ignored and the method simply runs.
template <class T, class 类, class 果, class... 参>
void 应用(T& 件, 果 (类::*操作)(参...), const 数据值& 值) {
  static_assert(sizeof...(参) <= 1, "绑定的操作至多一个参数");
  std::tuple<std::decay_t<参>...> 实参;
  字段::来处 处;
  std::apply([&](auto&... 各) { (字段::读(值, 各, 处), ...); (件.*操作)(各...); }, 实参);
}
// Performs the same conversion as 应用 without an object or a call, so an unsuitable constant is
// reported when the binding is written and not when the event fires.
template <class 类, class 果, class... 参>
void 试读(果 (类::*)(参...), const 数据值& 值, 字段::来处& 处) {
  if (值.是空()) return;
  if (sizeof...(参) == 0) 处.报告("这个操作没有参数");
  std::tuple<std::decay_t<参>...> 实参;
  std::apply([&](auto&... 各) { (字段::读(值, 各, 处), ...); }, 实参);
}

template <class T> constexpr bool 是引用 = false;
template <class T> constexpr bool 是引用<句柄<T>> = true;
template <class T> constexpr bool 是引用组 = false;
template <class T> constexpr bool 是引用组<std::vector<句柄<T>>> = true;
template <class T, size_t N> constexpr bool 是引用组<std::array<句柄<T>, N>> = true;

template <class T> std::vector<空引用> 找空引用(const 组件& 件) {
  std::vector<空引用> 出;
  auto& 物 = static_cast<const T&>(件);
  T::成对字段(物, 物, [&]<class 型>(const char* 名, const 型& 项, auto&) {
    bool 空着 = false;
    if constexpr (是引用<型>) 空着 = !项;
    // A group counts as empty when not one handle is set: {空, 甲} is not listed, while a vector of
    // length zero is, since none_of holds for an empty range.
    if constexpr (是引用组<型>) 空着 = std::none_of(项.begin(), 项.end(), [](auto& 一个) { return bool(一个); });
    if (!空着) return;
    bool 可以 = false;
    // Classes that declare no 可缺 list have no such function; their empty references are all
    // reported as not optional.
    if constexpr (requires { T::是可缺(名); }) 可以 = T::是可缺(名);
    出.push_back({名, 是引用组<型>, 可以});
  });
  return 出;
}

template <class T>
concept 有操作表 = requires { T::template 各操作<T>([](auto&&...) {}); };

// The static gives one entry per T with an address that stays valid, so pointers to it can be
// stored. 名 is kept as a view: pass a literal, as 登记组件 does.
template <class T> const 组件类型* 造类型(std::string_view 名) {
  static const 组件类型 型{
      名,
      []() -> 组件* { return new T; },
      [](组件& 件, std::string_view 字段名, const 数据值& 值, 字段::来处& 处) {
        bool 找到 = false;
        auto& 物 = static_cast<T&>(件);
        T::成对字段(物, 物, [&](const char* 有, auto& 项, auto&) {
          if (找到 || 字段名 != 有) return;
          找到 = true;
          读(值, 项, 处);
        });
        return 找到;
      },
      [](const 组件& 源, 组件& 目标) {
        T::成对字段(static_cast<const T&>(源), static_cast<T&>(目标), [](const char*, auto& 甲, auto& 乙) { 抄(甲, 乙); });
      },
      [](组件& 件, std::string_view 操作, const 数据值& 参数) {
        bool 找到 = false;
        if constexpr (有操作表<T>)
          T::template 各操作<T>([&](const char* 有, auto 成员) {
            if (找到 || 操作 != 有) return;
            找到 = true;
            应用(static_cast<T&>(件), 成员, 参数);
          });
        return 找到;
      },
      [](std::string_view 操作, const 数据值& 常量, 字段::来处& 处) {
        bool 找到 = false;
        if constexpr (有操作表<T>)
          T::template 各操作<T>([&](const char* 有, auto 成员) {
            if (找到 || 操作 != 有) return;
            找到 = true;
            试读(成员, 常量, 处);
          });
        return 找到;
      },
      找空引用<T>};
  return &型;
}
}  // namespace 组件登记

// 放在 .cpp 里。标签名就是类名；类须有字段表（没有可设的字段时写 字段表()）。
#define 登记组件(类型)                                 \
  [[maybe_unused]] static const bool 已登记组件_##类型 = \
      组件登记::登记(组件登记::造类型<类型>(#类型), typeid(类型));
