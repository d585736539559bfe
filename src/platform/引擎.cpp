/*
 * Drives one frame in a fixed order and keeps the registries other code fills: phase actions,
 * reset actions and startup hooks. 推进 moves the clock, mixes registered phases with lifecycle
 * events, and only after drawing frees the dead and changes scene. Phase actions and hooks run
 * guarded, so a failure in one is reported and the next still runs.
 */
#include "引擎.hpp"
#include "布局记录.hpp"
#include "帧阶段.hpp"
#include "日志.hpp"
#include "生命周期.hpp"
#include <algorithm>
#include <array>
#include <exception>

namespace {
constexpr size_t 阶段数 = size_t(引擎::阶段::绘制) + 1;
// A local static is built on first use, so static initializers in other files can register in
// whatever order they run.
auto& 各阶段() {
  static std::array<std::vector<void (*)()>, 阶段数> 表;
  return 表;
}
auto& 各复位() {
  static std::vector<std::function<void()>> 表;
  return 表;
}
struct 钩子 {
  引擎::启动时机 时机;
  std::string 名;
  std::function<void()> 动作;
  bool 已跑 = false, 停用 = false;
};
auto& 各钩子() {
  static std::vector<钩子> 表;
  return 表;
}
bool 要退出 = false, 可以挽留 = false;
int 帧率 = 120;

void 跑阶段(引擎::阶段 时候) {
  for (auto 动作 : 各阶段()[size_t(时候)]) 引擎::试着("帧阶段", 动作);
}
}  // namespace

bool 引擎::登记阶段(阶段 时候, void (*动作)()) { return 各阶段()[size_t(时候)].push_back(动作), true; }

void 引擎::报告异常(std::string_view 何处) {
  std::string 说明 = "未知的错误";
  try {
    // Rethrows the exception being handled to learn its type; with none in flight this would
    // terminate the process.
    throw;
  } catch (const std::exception& 错) {
    说明 = 错.what();
  } catch (...) {
  }
  日志::错误("[引擎] " + std::string(何处) + " 出错：" + 说明);
}

void 引擎::推进(float 缩放秒, float 真实秒) {
  时钟::走一帧(缩放秒, 真实秒);
  跑阶段(阶段::输入);
  生命周期::帧事件();
  跑阶段(阶段::延时调用);
  跑阶段(阶段::协程);
  跑阶段(阶段::任务);
  跑阶段(阶段::补间);
  生命周期::帧末事件();
  布局记录::送出矩形变化();
  跑阶段(阶段::布局);
  跑阶段(阶段::就位);
  跑阶段(阶段::布局);
  跑阶段(阶段::绘制);
  生命周期::释放死者();
  场景::换场景();
}

void 引擎::推进(float 真实秒) { 推进(真实秒 * 时钟::时间缩放(), 真实秒); }

void 引擎::推进多帧(int 帧数, float 每帧秒) {
  for (int i = 0; i < 帧数; ++i) 推进(每帧秒);
}

void 引擎::请求退出(bool 玩家关的窗口) {
  要退出 = true;
  可以挽留 = 玩家关的窗口;
}
bool 引擎::退出中() { return 要退出; }
bool 引擎::挽留() {
  if (!要退出 || !可以挽留) return false;
  要退出 = false;
  return true;
}
void 引擎::设目标帧率(int 每秒帧数) { 帧率 = 每秒帧数; }
int 引擎::目标帧率() { return 帧率; }

bool 引擎::登记复位(std::function<void()> 复位) { return 各复位().push_back(std::move(复位)), true; }

void 引擎::复位() {
  场景::全部清空();  // 停用、销毁事件还要用到各静态状态
  for (auto& 动作 : 各复位()) 动作();
  for (auto& 钩 : 各钩子()) 钩.已跑 = 钩.停用 = false;
  要退出 = false;
  帧率 = 120;
}

bool 引擎::登记启动(启动时机 时机, std::string 名, std::function<void()> 动作) {
  return 各钩子().push_back({时机, std::move(名), std::move(动作)}), true;
}
void 引擎::运行启动(启动时机 时机) {
  for (auto& 钩 : 各钩子()) {
    if (钩.时机 != 时机 || 钩.已跑 || 钩.停用) continue;
    // Set before the call, so a hook that leads back here for the same moment is not entered
    // twice, and one that throws is not retried.
    钩.已跑 = true;
    试着("钩子 " + 钩.名, 钩.动作);
  }
  if (时机 != 启动时机::退出之前 || 要退出) return;
  for (auto& 钩 : 各钩子())  // 挽留了：下一次也许是显示忽然断开，不再有谁请求退出
    if (钩.时机 == 时机) 钩.已跑 = false;
}
void 引擎::启动(const std::string& 首个场景) {
  运行启动(启动时机::首个场景之前);
  场景::立即装入(首个场景);
  运行启动(启动时机::首个场景之后);
}
void 引擎::停用启动(const std::string& 名) {
  for (auto& 钩 : 各钩子())
    if (钩.名 == 名) 钩.停用 = true;
}
