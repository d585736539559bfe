/*
 * Static interface of the tutorials. 当前面板 is the shared state: it decides whether a new request is
 * taken and which panel receives the reports.
 */
#pragma once
#include "../platform/对象.hpp"
#include <string>

class 玩家数据;
class 引导面板逻辑;

// 教学的开始、上报与进度。同时至多一个；看到哪一步记在玩家数据里。
class 引导管理器 {
public:
  static constexpr const char* 城镇引导 = "城镇引导";
  static constexpr const char* 副本引导 = "副本引导";
  static constexpr const char* 战斗引导 = "战斗引导";
  static constexpr const char* 预制体路径 = "预制体/引导面板";
  static constexpr const char* 配置目录 = "配置/SO/引导/";

  // A handle rather than a pointer, so 正在引导 tests whether the panel can still be fetched.
  static 句柄<引导面板逻辑> 当前面板;
  static bool 正在引导() { return 当前面板.取() != nullptr; }

  // Skips a tutorial already seen and otherwise resumes at the saved step.
  static void 请求(const std::string& 引导名) { 内部请求(引导名, false); }
  // Ignores both the seen mark and the saved step, and begins at index 0.
  static void 重看(const std::string& 引导名) { 内部请求(引导名, true); }
  static void 重看当前场景();
  static void 中断(const std::string& 引导名);

  // 游戏里发生的事：可能正是当前一步在等的。
  static void 上报面板已打开(const std::string& 面板名称);
  static void 上报事件(const std::string& 事件键);
  static void 上报事件关闭(const std::string& 事件键);

  static void 结束引导(引导面板逻辑* 面板, bool 完成);
  static void 记录步骤(引导面板逻辑* 面板, int 步骤索引);
  static bool 取已看(const 玩家数据& 玩家, const std::string& 引导名);
  static int 取进度(const 玩家数据& 玩家, const std::string& 引导名);
  static void 写进度(玩家数据& 玩家, const std::string& 引导名, int 步骤索引, bool 完成);

private:
  static void 内部请求(const std::string& 引导名, bool 从头播);
};
