/*
 * Keeps the party's position and its pending question, and lets 收尾 raise 变化时 so that the views
 * redraw.
 */
#include "副本探险控制.hpp"

// 未写：回合
bool 副本探险控制::行动(const std::string&, const std::function<void()>&) { return false; }
void 副本探险控制::尝试移动(int, int) {}
void 副本探险控制::待机行动() {}
void 副本探险控制::移到(格坐标 处) { 玩家坐标 = 处; }
void 副本探险控制::结算充能晶片(int, 晶片效果类型) {}
void 副本探险控制::检查公会任务进度() {}
void 副本探险控制::收尾() { 变化时(); }
void 副本探险控制::问(探险询问 询问) { 待答 = std::move(询问); }
void 副本探险控制::选择(int) {}
bool 副本探险控制::选择(std::string_view) { return false; }
