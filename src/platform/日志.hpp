/*
 * Declares logging by level, with a formatting overload that builds its text only if someone is
 * listening.
 */
#pragma once
#include "数值.hpp"
#include <string>
#include <string_view>
#include <vector>

// 三个级别的日志：到标准错误与数据目录里的 Player.log。有了后者，信息只写在那里：玩家的终端上只见要紧的。
// 行首是方括号里的领域："[存档] …"。
namespace 日志 {
enum class 级别 { 信息, 警告, 错误 };
struct 一行 {
  级别 级;
  std::string 文;
};
void 信息(std::string_view 文);
void 警告(std::string_view 文);
void 错误(std::string_view 文);

// 信息("{0} 受到 {1} 点伤害", 名称, 伤害)：没有人读时连文字都不拼。一场战斗要说几百句。
bool 在听(级别 级);
void 只记(级别 起);  // 更低的级别不再记录；基准与批量模拟用
// Needs at least one argument, so a bare text goes to the plain overload and its braces stay
// literal.
template <class... 参>
  requires(sizeof...(参) > 0)
void 信息(std::string_view 模样, const 参&... 各参) {
  if (在听(级别::信息)) 信息(文本::格式(模样, 各参...));
}

void 写入(const std::string& 路径);  // 此后也写进这个文件，从头写起；打不开时只到标准错误

// 测试用：开始捕获（不再输出），取回并清空。
void 捕获();
std::vector<一行> 取出();
std::vector<std::string> 取出(级别 级);
}  // namespace 日志
