/*
 * Runs coroutines bound to components from one shared list. Starting one registers a state record
 * and takes its first step at once; the frame phase then resumes each record whose wait has
 * expired. Awaiting another coroutine passes control on within the same step, and the record
 * remembers which handle to resume next.
 */
#include "协程.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "日志.hpp"
#include "生命周期.hpp"
#include "节点.hpp"

struct 协程状态 {
  协程 过程;
  组件* 主人;  // 离世、停用时结束，故不会悬空
  std::coroutine_handle<> 停处 = nullptr;
  int64_t 停下的帧 = 0;
  double 到时 = 0;
  bool 按游戏时间 = false;
  bool 正在走 = false;
  bool 结束 = false;
};

class 协程调度 {
public:
  static 协程句柄 启动(组件& 主人, 协程 过程) {
    auto 新 = std::make_shared<协程状态>(协程状态{std::move(过程), &主人});
    新->过程.柄_.promise().所属 = 新.get();
    新->停处 = 新->过程.柄_;
    全部.push_back(新);
    走一步(*新);
    return 协程句柄(新);
  }

  static void 走一帧() {
    // The count is fixed up front: coroutines started during this pass append themselves and have
    // already taken their first step. Indexing and the copied pointer survive the list growing.
    for (size_t i = 0, 数 = 全部.size(); i < 数; ++i) {
      auto 这个 = 全部[i];
      if (!这个->结束 && 到了(*这个)) 走一步(*这个);
    }
    std::erase_if(全部, [](auto& 各) { return 各->结束 && !各->正在走; });
  }

  // 正在走的那一步由 走一步 收拾。
  static void 结束(协程状态& 状) {
    状.结束 = true;
    // Destroying the outer frame also destroys any inner coroutine, which lives in the awaiter
    // inside it.
    if (!状.正在走) 协程 丢弃(std::move(状.过程));
  }
  template <class 判断> static void 结束所有(判断 条件) {
    for (size_t i = 0; i < 全部.size(); ++i)
      if (auto 这个 = 全部[i]; !这个->结束 && 条件(*这个->主人)) 结束(*这个);
  }
  static void 清空() {
    结束所有([](组件&) { return true; });
    全部.clear();
  }

private:
  static bool 到了(const 协程状态& 状) {
    // 帧间隔是 float，累计后会差之毫厘。
    constexpr double 容差 = 1e-5;
    // The frame comparison makes even a wait of 0 seconds last until the next frame.
    return 状.停下的帧 < 时钟::帧号() && 状.到时 <= (状.按游戏时间 ? 时钟::游戏时间() : 时钟::真实时间()) + 容差;
  }

  static void 走一步(协程状态& 状) {
    状.正在走 = true;
    状.停处.resume();
    状.正在走 = false;
    auto 外 = 状.过程.柄_;
    if (外.done()) {
      if (auto 错误 = 外.promise().错误) try {
          std::rethrow_exception(错误);
        } catch (...) {
          引擎::报告异常("「" + 状.主人->本节点()->名() + "」的协程");
        }
      状.结束 = true;
    }
    // A stop requested during the step only set the flag; with 正在走 now false, this call destroys
    // the frame.
    if (状.结束) 结束(状);
  }

  static inline std::vector<std::shared_ptr<协程状态>> 全部;
};

void 协程::promise_type::停下::await_suspend(柄 此处) const {
  auto& 状 = *此处.promise().所属;
  状.停处 = 此处;
  状.停下的帧 = 时钟::帧号();
  状.按游戏时间 = 到.类 == 协程等待::种类::游戏秒;
  状.到时 = 到.类 == 协程等待::种类::一帧 ? 0 : (状.按游戏时间 ? 时钟::游戏时间() : 时钟::真实时间()) + 到.秒;
}

协程::柄 协程::promise_type::等完::await_suspend(柄 外) const noexcept {
  里.柄_.promise().所属 = 外.promise().所属;
  里.柄_.promise().外层 = 外;
  return 里.柄_;
}

bool 协程句柄::进行中() const {
  auto 状 = 状态.lock();
  return 状 && !状->结束;
}
void 协程句柄::停止() {
  if (auto 状 = 状态.lock(); 状 && !状->结束) 协程调度::结束(*状);
}

协程句柄 组件::启动协程(协程 过程) {
  if (!节点_ || !节点_->激活中()) {
    日志::警告("[协程] 节点没有显示，不能开始：" + (节点_ ? 节点_->名() : "未挂上的组件"));
    return {};
  }
  生命周期::牵挂(*this);
  生命周期::牵挂(*节点_);
  return 协程调度::启动(*this, std::move(过程));
}
void 组件::停止全部协程() {
  协程调度::结束所有([this](组件& 主人) { return &主人 == this; });
}

static const bool 已登记[] = {
    引擎::登记阶段(引擎::阶段::协程, 协程调度::走一帧),
    引擎::登记复位(协程调度::清空),
    生命周期::登记离世([](对象& 谁) { 协程调度::结束所有([&](组件& 主人) { return &主人 == &谁; }); }),
    生命周期::登记停用([](节点& 谁) { 协程调度::结束所有([&](组件& 主人) { return 主人.本节点() == &谁; }); }),
};
