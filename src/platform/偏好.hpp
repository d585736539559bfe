#pragma once
#include <string>

// 按键记住的小数（音量之类），存在数据目录的 偏好.json。读不出、写不成都只记一行警告。
namespace 偏好 {
bool 有(const std::string& 键);
float 读(const std::string& 键, float 缺省 = 0);
void 写(const std::string& 键, float 值);
void 存盘();  // 退出之前也会存一次
}  // namespace 偏好
