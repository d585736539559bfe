#pragma once
#include "图集.hpp"
#include "字族.hpp"

// 游戏的字体。量字不需要窗口；缺字时依次看后备字体。
namespace 字体 {
struct 体 {
  字族 族 = 字族::楷体;
  bool 粗 = false;
};
// 一字之宽，以字号为 1。
float 步进(char32_t 字, 体 哪种);
bool 有字形(char32_t 字);

// 画成白色的字形，像素为单位的整数字号。晕 > 0 时向外柔化这么多像素，作字的底影；扩 是先加粗的像素。
const 图块& 字形(char32_t 字, 体 哪种, int 像素, int 晕 = 0, int 扩 = 0);
}  // namespace 字体
