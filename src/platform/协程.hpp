#pragma once
#include "对象.hpp"
#include <coroutine>
#include <exception>
#include <memory>

class 节点;

// 跨越多帧的过程，绑在节点上：
//   协程 淡出(float 秒) { … co_await 下一帧(); … co_await 等待秒(0.5f); … co_await 另一个过程(…); }
// 由 组件::启动协程 开始，立刻跑到第一个等待；此后每帧至多一步，最早从下一帧起。
// 节点隐藏（也因祖先）或销毁时静静结束，等待之后的代码不再运行：要收拾的写在停用时或作用域守卫里。
// 参数按值传递；不要用带捕获的 lambda 写协程。
class 协程 {
public:
  struct promise_type;
  using 柄 = std::coroutine_handle<promise_type>;
  协程(协程&& 其他) noexcept : 柄_(std::exchange(其他.柄_, nullptr)) {}
  ~协程();

  // 等另一个过程跑完；停止外面的也停止里面的。
  struct 等完;
  等完 operator co_await() &&;

private:
  friend class 协程句柄;
  friend class 协程调度;
  friend struct promise_type;
  explicit 协程(柄 值) : 柄_(值) {}
  柄 柄_;
};

struct 协程等待 {
  enum class 种类 { 一帧, 游戏秒, 真实秒 } 类;
  float 秒 = 0;
  bool await_ready() const noexcept { return false; }
  void await_suspend(协程::柄 柄) const noexcept;
  void await_resume() const noexcept {}
};
inline 协程等待 下一帧() { return {协程等待::种类::一帧}; }
inline 协程等待 等待秒(float 秒) { return {协程等待::种类::游戏秒, 秒}; }
inline 协程等待 等待真实秒(float 秒) { return {协程等待::种类::真实秒, 秒}; }

struct 协程状态;

// 停止：当前这一步跑完为止，之后不再继续；连同它在等的过程。可以停止自己。
class 协程句柄 {
public:
  协程句柄() = default;
  bool 进行中() const;
  void 停止();

private:
  friend class 协程调度;
  explicit 协程句柄(std::shared_ptr<协程状态> 值) : 状态(std::move(值)) {}
  std::weak_ptr<协程状态> 状态;
};

struct 协程::promise_type {
  std::coroutine_handle<> 外层;   // 等我跑完的人
  协程状态* 所属 = nullptr;       // 调度者的记录，内外层共用
  std::exception_ptr 错误;

  协程 get_return_object() { return 协程(柄::from_promise(*this)); }
  std::suspend_always initial_suspend() noexcept { return {}; }
  struct 收尾 {
    bool await_ready() noexcept { return false; }
    std::coroutine_handle<> await_suspend(柄 完) noexcept;
    void await_resume() noexcept {}
  };
  收尾 final_suspend() noexcept { return {}; }
  void return_void() {}
  void unhandled_exception() { 错误 = std::current_exception(); }
};

struct 协程::等完 {
  柄 里;
  bool await_ready() const noexcept { return !里 || 里.done(); }
  std::coroutine_handle<> await_suspend(柄 外) noexcept;
  void await_resume();
  ~等完();
};
