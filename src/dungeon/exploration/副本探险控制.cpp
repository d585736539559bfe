/*
 * Keeps the static handle 当前 in step with the controller's life, answers questions about the run,
 * and passes messages on. A text given to 提示 goes first to the listeners of the current run, then
 * to UI管理器.
 */
#include "副本探险控制.hpp"
#include "../../data/BUFF配置.hpp"
#include "../../platform/引擎.hpp"
#include "../../platform/数值.hpp"
#include "../../ui/UI管理器.hpp"

登记组件(副本探险控制)

句柄<副本探险控制> 副本探险控制::当前;

void 副本探险控制::创建时() { 当前 = this; }
void 副本探险控制::销毁时() {
  // Another controller may have taken 当前 by now; clearing it only on a match keeps that one
  // reachable.
  if (当前 == this) 当前 = {};
}

// 未写：进程
void 副本探险控制::开始副本(const 副本数据类* 配置数据) { 配置 = 配置数据; }
void 副本探险控制::显示当前层(bool) {}
void 副本探险控制::进入下一层() {}
void 副本探险控制::离开副本() {}
void 副本探险控制::延迟返回城镇(float) {}
bool 副本探险控制::记录副本快照() { return false; }
探险阶段 副本探险控制::阶段() const { return 阶段_; }
bool 副本探险控制::正在战斗中() const { return 阶段() == 探险阶段::战斗; }
int 副本探险控制::当前副本编号() const { return 0; }
int 副本探险控制::当前副本上限等级() const { return 0; }
int 副本探险控制::当前层号() const { return 0; }
int 副本探险控制::本副本级别() const { return 1; }
std::string 副本探险控制::副本信息标题(int) const { return "未知的层"; }
std::vector<std::string> 副本探险控制::回城传送门层列表() const { return {}; }
探险现场 副本探险控制::此处() { return {this, {}, 玩家坐标}; }
副本战斗控制* 副本探险控制::获取战斗控制() { return nullptr; }

void 副本探险控制::提示(const std::string& 内容) {
  if (内容.empty()) return;
  if (当前) 当前->提示时(内容);
  UI管理器::提示(内容);
}
void 副本探险控制::播报升级(const std::vector<std::string>& 升级播报) {
  for (auto& 一句 : 升级播报) 提示(一句);
}

std::string 副本探险控制::组合BUFF说明(const BUFF配置* 配置) {
  if (!配置) return "暂无说明";
  std::string 说明 = 配置->buff描述;
  // The line break goes in only between two texts, so a single one has no blank line around it.
  if (!说明.empty() && !配置->buff效果.empty()) 说明 += "\n";
  说明 += 配置->buff效果;
  if (!说明.empty()) return 说明;
  // With both texts empty, a 基础数值 of 5 reads "数值 5", and 0 falls through to 暂无说明.
  return 配置->基础数值 ? 文本::格式("数值 {0}", 配置->基础数值) : "暂无说明";
}
