#pragma once
#include <string>

// 没有窗口时只在进程内有效。
namespace 剪贴板 {
void 写(const std::string& 文);
std::string 读();
}  // namespace 剪贴板
