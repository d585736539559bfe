/*
 * Keeps two static sets: 本场 grows during a fight, and 结算本场 moves it into the public 上一场 fields.
 * 开始本场 clears only the running set, so the previous result stays readable.
 */
#pragma once
#include "../../platform/对象.hpp"
#include <string>
#include <vector>

class 战斗属性;
struct 战斗事件参数;

// 上一场战斗里谁做了什么：战斗中累计，结算时定下来，到下一场结算为止都能看。不进存档。
class 战后结算数据 {
public:
  struct 角色统计 {
    std::string 名称;
    int 输出 = 0, 承伤 = 0, 治疗 = 0;
  };

  static void 开始本场() { 本场.clear(); }
  static void 累计(const 战斗事件参数& e);
  static void 结算本场(const std::string& 敌人标题, const std::string& 日志);
  static void 清空();

  static bool 有数据() { return !上一场统计.empty() || !上一场日志.empty(); }
  static inline std::string 上一场标题, 上一场日志;
  static inline std::vector<角色统计> 上一场统计;  // 输出最高的在前

private:
  static 角色统计& 取统计(const 战斗属性& 单位);
  static inline std::vector<std::pair<int, 角色统计>> 本场;  // 按单位的编号：同名的各算各的
};
