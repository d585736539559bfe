#pragma once
#include <string>
#include <vector>

class 文本标签;

// 屏幕上看得见的文字，以及它们有没有摆坏。供演练用。
namespace 看字 {
std::vector<文本标签*> 看得见的();
std::string 毛病();  // 头一处写不下、切去了或叠在一起的字，一句话说清；都好时为空
}  // namespace 看字
