#pragma once
#include "图集.hpp"

struct 精灵;
class 材质;

// 画进图集的各种形状。都是白色（图标除外），颜色在贴的时候乘上去。
namespace 图样 {
像素图 画图标(const 精灵& 图, int 宽, int 高);  // 铺满给定的大小；取整可能少一个像素
const 图块& 图标(const 精灵& 图, int 宽, int 高);

// 以下三种是白色的圆角矩形。给出宽高就画成正好那么大；不给时配合九宫使用：
// 四边各留 圆角 + 外扩 像素不拉伸，中间一格可以任意拉大。
constexpr int 底外扩 = 1;
const 图块& 圆角底(int 圆角, int 宽 = 0, int 高 = 0);
const 图块& 圆角边(int 圆角, int 粗细, int 宽 = 0, int 高 = 0);
const 图块& 阴影(int 圆角, int 柔化);

// 要烧掉的图：每个像素有多耐烧只在点火时算一次。
struct 柴 {
  像素图 原样;
  std::vector<float> 耐烧;  // 0 最先烧尽 … 1
};
柴 备柴(像素图 原样, const 材质& 料);
// 按材质里的进度烧掉一部分，边上留一圈灰烬色。
void 溶解(const 柴& 烧的, const 材质& 料, 像素图& 出);
}  // namespace 图样
