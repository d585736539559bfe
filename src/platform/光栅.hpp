/*
 * Defines the drawing record and the calls that paint or compare lists of them. Fill in the
 * texture, clip and corners, call 定范围, then pass the record on; later corner changes need another
 * call.
 */
#pragma once
#include "图集.hpp"
#include <algorithm>

// 像素矩形，右与下不含在内；y 向下。
struct 像素框 {
  int 左 = 0, 上 = 0, 右 = 0, 下 = 0;
  bool 空() const { return 左 >= 右 || 上 >= 下; }
  bool 包含(const 像素框& 乙) const { return 左 <= 乙.左 && 上 <= 乙.上 && 右 >= 乙.右 && 下 >= 乙.下; }
  // Boxes that do not meet give an inverted result: 0 to 10 with 20 to 30 yields left 20 and right
  // 10. Test it with 空() before use.
  像素框 交集(const 像素框& 乙) const {
    return {std::max(左, 乙.左), std::max(上, 乙.上), std::min(右, 乙.右), std::min(下, 乙.下)};
  }
  bool operator==(const 像素框&) const = default;
};

// 一个凸四边形，从底图取样，乘以颜色，叠到画面上。角的次序：左上、右上、右下、左下；
// 取样坐标按前三个角仿射，颜色从上边渐变到下边。四角可以有两个重合（三角形）。
struct 画令 {
  struct 顶点 {
    float x, y;   // 像素，y 向下
    uint32_t 色;  // 预乘的 0xAARRGGBB
    float u, v;   // 底图的像素
    bool operator==(const 顶点&) const = default;
  };
  const 贴图* 图 = nullptr;
  uint32_t 图号 = 0;  // 底图换了身份，这一处就要重画
  像素框 裁剪;
  顶点 角[4];
  像素框 范围;            // 会改动的像素都在其中
  bool 盖住底下 = false;  // 范围 之内全不透明，底下的不必画

  void 定范围();  // 其余写好之后，算出以上两项
  bool operator==(const 画令&) const = default;
};

// 没有显卡时由处理器画；截图也总是走这里。
namespace 光栅 {
void 画(像素图& 到, const 画令& 令, const 像素框& 只画);
void 画(像素图& 到, const std::vector<画令>& 各令, const 像素框& 只画, uint32_t 底色 = 0xFF000000);
// 两帧之间看起来会不同的地方，互不重叠。
std::vector<像素框> 变化处(const std::vector<画令>& 旧, const std::vector<画令>& 新, int 宽, int 高);
}  // namespace 光栅
