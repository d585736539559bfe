#pragma once
#include <string>
#include <string_view>

// 玩家打进来的名字：主角、改名、仓库页都先经过这里。
namespace 起名 {
constexpr int 姓名最多字数 = 10;

// 去掉两端空白；"<" 换成全角，否则凡是显示这个名字的地方都会当它是标记。
std::string 整理(std::string_view 输入);
// 主角能不能叫这个（整理过的）名字：答拒绝的理由，空 = 可以。
std::string 校验姓名(const std::string& 名);
}  // namespace 起名
