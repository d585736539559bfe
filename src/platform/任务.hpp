/*
 * Implements coroutine tasks around a shared state that outlives whichever side goes first. A 完成源
 * stores one value or error and then runs the waiting callbacks; a 任务 reads that state. Awaiting
 * an unfinished task parks the coroutine under a number, and the completion callback resumes it by
 * that number. A coroutine that returns 任务 completes its own state through the 完成源 inside its
 * promise. The state has no lock, so answers from other threads must be passed through 主线程::执行.
 */
#pragma once
#include "对象.hpp"
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

// 平台调用（登录、合规、云存档）在主线程上等待的结果。
// 不属于任何节点：界面关了、场景换了也照样跑完，所以每次等待之后先确认自己的主人还在。
// 没有"取消"：迟来的答复被丢弃。
//
// 编译器会把三种写法悄悄编错，测试里查得出来；协程也一样：
//   if (co_await 问()) …                →  bool 好 = co_await 问();  if (好) …        while、switch 同此
//   co_await 做([物] { … }, {"名"});    →  先给 lambda、花括号里的记录起个名字，再传进去
//   文 = 有 ? co_await 甲() : 乙;       →  写成 if … else …

struct 任务失败 : std::runtime_error {
  任务失败(const std::string& 说明, std::string 种类 = {}, int 代码 = 0)
      : std::runtime_error(说明), 种类(std::move(种类)), 代码(代码) {}
  std::string 种类;
  int 代码;
};
struct 任务取消 : std::runtime_error {
  任务取消() : std::runtime_error("已取消") {}
};

namespace 任务内部 {
struct 公共 {
  bool 完成 = false;
  std::exception_ptr 错误;
  std::vector<std::function<void()>> 之后;  // 完成时在主线程依次叫
  void 结束();
  void 等(std::function<void()> 动作);       // 已完成则当场叫
};
// The optional lets T be a type without a default constructor, and stays empty until an answer
// arrives.
template <class T> struct 状态 : 公共 { std::optional<T> 值; };
template <> struct 状态<void> : 公共 {};
void 报告未接住(const std::exception_ptr& 错误);
// 等待中的任务按号叫醒：复位已把它们放掉时，迟来的答复叫不到谁。
int 停下(std::coroutine_handle<> 柄);
void 继续(int 号);
}  // namespace 任务内部

// 由平台一侧给出答复；第二次答复被忽略。
template <class T> class 完成源;
template <class T> struct 任务许诺共用;

template <class T = void> class [[nodiscard("不等它就 放手()")]] 任务 {
  using 状态型 = 任务内部::状态<T>;

public:
  struct promise_type;
  bool 已完成() const { return 状态->完成; }
  std::exception_ptr 错误() const { return 状态->错误; }
  void 完成后(std::function<void()> 动作) const { 状态->等(std::move(动作)); }
  // Call this only after completion, because before that there is neither an error nor a value.
  // The value is returned as a copy, so several waiters can each read it.
  T 结果() const {
    if (状态->错误) std::rethrow_exception(状态->错误);
    if constexpr (!std::is_void_v<T>) return *状态->值;
  }
  // 不等它；失败记入日志。
  void 放手() const {
    完成后([状 = 状态.get()] {  // 它握着这个动作，反过来再握着它就谁也放不掉
      if (状->错误) 任务内部::报告未接住(状->错误);
    });
  }

  // A finished task does not suspend at all; the awaiting coroutine reads the result straight
  // away.
  bool await_ready() const { return 已完成(); }
  void await_suspend(std::coroutine_handle<> 柄) const {
    状态->等([号 = 任务内部::停下(柄)] { 任务内部::继续(号); });
  }
  T await_resume() const { return 结果(); }

private:
  friend class 完成源<T>;
  explicit 任务(std::shared_ptr<状态型> 值) : 状态(std::move(值)) {}
  std::shared_ptr<状态型> 状态;
};

template <class T> class 完成源 {
  using 状态型 = 任务内部::状态<T>;

public:
  任务<T> 取任务() const { return 任务<T>(状态); }
  template <class... 参> bool 完成(参&&... 结果) const {
    if (状态->完成) return false;
    // The value must be stored before 结束, because the callbacks it runs read the result
    // immediately.
    if constexpr (!std::is_void_v<T>) 状态->值.emplace(std::forward<参>(结果)...);
    状态->结束();
    return true;
  }
  bool 失败(std::exception_ptr 错误) const {
    if (状态->完成) return false;
    状态->错误 = std::move(错误);
    状态->结束();
    return true;
  }
  template <class 错> bool 失败(错 错误) const { return 失败(std::make_exception_ptr(std::move(错误))); }

private:
  friend struct 任务许诺共用<T>;
  std::shared_ptr<状态型> 状态 = std::make_shared<状态型>();
};

// The coroutine frame frees itself at the end because final_suspend does not suspend. The result
// survives since it lives in the shared state, not in the frame.
template <class T> struct 任务许诺共用 {
  // The language offers the coroutine's arguments to this constructor; they are taken just to
  // check their types at compile time. With no arguments the check passes.
  template <class... 参> 任务许诺共用(参&...) {
    static_assert((活得过等待<参> && ...), "任务的参数按值传递：引用活不过第一次等待");
  }
  任务<T> get_return_object() { return 源.取任务(); }
  // The body starts at once, inside the caller, and runs until its first unfinished wait.
  std::suspend_never initial_suspend() noexcept { return {}; }
  // 局部变量都析构了才算完成：等它的人看到锁与旗标已经放开。
  std::suspend_never final_suspend() noexcept { return 状态().结束(), std::suspend_never(); }
  // The error is only recorded here; final_suspend then marks completion and wakes the waiters.
  void unhandled_exception() { 状态().错误 = std::current_exception(); }

protected:
  任务内部::状态<T>& 状态() { return *源.状态; }

private:
  完成源<T> 源;
};
template <class T> struct 任务<T>::promise_type : 任务许诺共用<T> {
  using 任务许诺共用<T>::任务许诺共用;
  void return_value(T 值) { this->状态().值 = std::move(值); }
};
template <> struct 任务<void>::promise_type : 任务许诺共用<void> {
  using 任务许诺共用<void>::任务许诺共用;
  void return_void() {}
};

namespace 任务组 {
任务<> 延时(int 毫秒);  // 真实时间
// 两者谁先完成：0 是甲，1 是乙。用它给等待加时限。
任务<int> 先到(std::function<void(std::function<void()>)> 等甲, std::function<void(std::function<void()>)> 等乙);
// With 延时(5000) as the second task, 1 means five seconds passed first. If both are already done
// the answer is 0, because the first is registered first. The loser is not stopped; its later
// answer is ignored.
template <class 甲, class 乙> 任务<int> 先到(const 任务<甲>& 一, const 任务<乙>& 二) {
  return 先到([一](auto 完) { 一.完成后(std::move(完)); }, [二](auto 完) { 二.完成后(std::move(完)); });
}
}  // namespace 任务组

// 别的线程把动作交给主线程：在主线程上当场执行，否则每帧按次序取出，在锁外执行。
// 一个动作出错后，其余留到下一帧。
namespace 主线程 {
bool 是();
void 执行(std::function<void()> 动作);
}  // namespace 主线程
