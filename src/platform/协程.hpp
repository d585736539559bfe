/*
 * Defines a move-only coroutine that owns its frame, starts suspended and can await only a time or
 * another such coroutine. A time wait is written into the scheduler's record; a nested coroutine
 * is linked to its caller, and finishing transfers back to that caller. Errors rest in the promise
 * until the awaiting side rethrows them.
 */
#pragma once
#include "对象.hpp"
#include <coroutine>
#include <exception>
#include <memory>

// 跨越多帧的过程，绑在节点上：
//   协程 淡出(float 秒) { … co_await 下一帧(); … co_await 等待秒(0.5f); … co_await 另一个过程(…); }
// 由 组件::启动协程 开始，立刻跑到第一个等待；此后每帧至多一步，最早从下一帧起。
// 节点隐藏（也因祖先）或销毁时静静结束，等待之后的代码不再运行：要收拾的写在停用时或作用域守卫里。
// 参数按值传递；不要用带捕获的 lambda 写协程；编译器会编错的几种写法见 任务.hpp。

// 等到什么时候。
struct 协程等待 {
  enum class 种类 { 一帧, 游戏秒, 真实秒 } 类;
  float 秒 = 0;
};
inline 协程等待 下一帧() { return {协程等待::种类::一帧}; }
inline 协程等待 等待秒(float 秒) { return {协程等待::种类::游戏秒, 秒}; }
inline 协程等待 等待真实秒(float 秒) { return {协程等待::种类::真实秒, 秒}; }

struct 协程状态;

class [[nodiscard("交给 启动协程 或 co_await 才会跑")]] 协程 {
public:
  struct promise_type;
  using 柄 = std::coroutine_handle<promise_type>;
  协程(协程&& 其他) noexcept : 柄_(std::exchange(其他.柄_, nullptr)) {}
  ~协程() {
    if (柄_) 柄_.destroy();
  }

private:
  friend class 协程调度;
  explicit 协程(柄 值) : 柄_(值) {}
  柄 柄_;
};

// 停止：当前这一步跑完为止，之后不再继续；连同它在等的过程。可以停止自己。
class 协程句柄 {
public:
  协程句柄() = default;
  bool 进行中() const;
  void 停止();

private:
  friend class 协程调度;
  explicit 协程句柄(const std::shared_ptr<协程状态>& 值) : 状态(值) {}
  // Weak, so a kept handle does not prolong the record; once the scheduler drops it, 进行中 gives
  // false and 停止 does nothing.
  std::weak_ptr<协程状态> 状态;
};

// 编译器在协程内部叫用的接口。
struct 协程::promise_type {
  template <class... 参> promise_type(参&...) {
    static_assert((活得过等待<参> && ...), "协程的参数按值传递：引用活不过第一次等待");
  }

  协程状态* 所属 = nullptr;      // 调度的记录，内外层共用
  std::coroutine_handle<> 外层;  // 等我跑完的人
  std::exception_ptr 错误;

  struct 停下 {
    协程等待 到;
    bool await_ready() const noexcept { return false; }
    void await_suspend(柄 此处) const;
    void await_resume() const noexcept {}
  };
  struct 等完 {
    协程 里;
    bool await_ready() const noexcept { return false; }
    柄 await_suspend(柄 外) const noexcept;
    void await_resume() const {
      if (里.柄_.promise().错误) std::rethrow_exception(里.柄_.promise().错误);
    }
  };
  struct 收尾 {
    bool await_ready() const noexcept { return false; }
    std::coroutine_handle<> await_suspend(柄 完) const noexcept {
      // Without an outer coroutine, the no-op handle returns control to the resume call in 走一步.
      return 完.promise().外层 ? 完.promise().外层 : std::noop_coroutine();
    }
    void await_resume() const noexcept {}
  };

  协程 get_return_object() { return 协程(柄::from_promise(*this)); }
  // The lazy start leaves time to fill in 所属 before the body runs, since the first time wait
  // dereferences it.
  std::suspend_always initial_suspend() const noexcept { return {}; }
  // Staying suspended at the end keeps the frame alive, so done() and 错误 can still be read.
  收尾 final_suspend() const noexcept { return {}; }
  void return_void() {}
  void unhandled_exception() { 错误 = std::current_exception(); }
  // 只能等时间或另一个过程：平台任务的答复会绕过调度，在节点死后仍把过程叫醒。
  停下 await_transform(协程等待 到) const { return {到}; }
  等完 await_transform(协程&& 里) const { return {std::move(里)}; }
};
