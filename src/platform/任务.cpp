/*
 * Drives tasks from the main thread through three stores: a queue of actions from other threads,
 * real-time alarms, and suspended coroutines keyed by number. The engine runs 清队 and 响铃 in its
 * task stage and 放弃未完 on reset. Only the queue has a lock, so alarms and coroutines must be
 * handled on the main thread.
 */
#include "任务.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include <deque>
#include <map>
#include <mutex>
#include <thread>

namespace {
std::map<int, std::coroutine_handle<>> 未完;  // 还停在某次等待上的任务
int 末号 = 0;

struct 闹钟 {
  double 到时;
  完成源<void> 源;
};
std::vector<闹钟> 各闹钟;

// Captured during static initialisation, so the thread that performs it counts as the main one.
const std::thread::id 主线程号 = std::this_thread::get_id();
std::mutex 队锁;
std::deque<std::function<void()>> 队;

void 响铃() {
  // The list is taken away first because a completed alarm can resume a task that adds a new one.
  auto 各个 = std::exchange(各闹钟, {});
  for (auto& 钟 : 各个)
    if (钟.到时 <= 时钟::真实时间() + 1e-5)
      钟.源.完成();
    else
      各闹钟.push_back(钟);
}

// 在锁外执行：动作里可能又要排队。
std::function<void()> 取一件() {
  std::lock_guard 锁(队锁);
  if (队.empty()) return {};
  auto 动作 = std::move(队.front());
  队.pop_front();
  return 动作;
}
void 清队() {
  try {
    while (auto 动作 = 取一件()) 动作();
  } catch (...) {
    引擎::报告异常("主线程队列");
  }
}

// 不再叫醒，连同局部变量一起放掉。
void 放弃未完() {
  各闹钟.clear();
  // The table is emptied before frames are destroyed, so a late 继续 finds no entry.
  for (auto& [号, 柄] : std::exchange(未完, {})) 柄.destroy();
  std::lock_guard 锁(队锁);
  队.clear();
}

const bool 已登记[] = {
    引擎::登记阶段(引擎::阶段::任务, 清队),
    引擎::登记阶段(引擎::阶段::任务, 响铃),
    引擎::登记复位(放弃未完),
};
}  // namespace

void 任务内部::公共::等(std::function<void()> 动作) {
  if (完成) return 动作();
  之后.push_back(std::move(动作));
}
void 任务内部::公共::结束() {
  完成 = true;
  // 完成 is already set, so a callback added during this loop runs at once and does not alter the
  // list being walked.
  for (auto& 动作 : std::exchange(之后, {})) try {
      动作();
    } catch (...) {
      引擎::报告异常("任务完成后");
    }
}

int 任务内部::停下(std::coroutine_handle<> 柄) {
  未完[++末号] = 柄;
  return 末号;
}
void 任务内部::继续(int 号) {
  // The entry is removed before resuming, since the coroutine may finish or suspend again under a
  // new number.
  auto 停着 = 未完.extract(号);
  if (!停着.empty()) 停着.mapped().resume();
}

void 任务内部::报告未接住(const std::exception_ptr& 错误) {
  try {
    std::rethrow_exception(错误);
  } catch (const 任务取消&) {
  } catch (...) {
    引擎::报告异常("任务");
  }
}

任务<> 任务组::延时(int 毫秒) {
  完成源<void> 源;
  各闹钟.push_back({时钟::真实时间() + 毫秒 / 1000.0, 源});
  return 源.取任务();
}
任务<int> 任务组::先到(std::function<void(std::function<void()>)> 等甲, std::function<void(std::function<void()>)> 等乙) {
  完成源<int> 源;
  等甲([源] { 源.完成(0); });
  等乙([源] { 源.完成(1); });
  return 源.取任务();
}

bool 主线程::是() { return std::this_thread::get_id() == 主线程号; }
void 主线程::执行(std::function<void()> 动作) {
  if (是()) return 动作();
  std::lock_guard 锁(队锁);
  队.push_back(std::move(动作));
}
