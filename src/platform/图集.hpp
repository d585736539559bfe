/*
 * Data types shared between whatever draws pixels and whatever shows them: an image, a page that
 * also tracks its upload state, and a block locating one picture in a page. Keys and a drawing
 * callback go in, blocks come out, and the frame counter tells how recently a page was used.
 */
#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

// 像素一律是预乘过透明度的 0xAARRGGBB，第一行在上。
struct 像素图 {
  int 宽 = 0, 高 = 0;
  std::vector<uint32_t> 点;

  像素图() = default;
  像素图(int 宽, int 高, uint32_t 色 = 0) : 宽(宽), 高(高), 点(size_t(宽) * size_t(高), 色) {}
  uint32_t* 行(int y) { return 点.data() + size_t(y) * size_t(宽); }
  const uint32_t* 行(int y) const { return 点.data() + size_t(y) * size_t(宽); }
};

// 四边形取样的底图：图集的一页，或画在纹理上的画面。
struct 贴图 : 像素图 {
  贴图(int 宽, int 高);
  ~贴图();
  // The destructor releases 显存, so a copy would release it twice.
  贴图(const 贴图&) = delete;
  void 换身份();                       // 内容整个变了：用到它的地方都要重画
  uint32_t 号;                         // 进程内不重复
  mutable int64_t 最近用 = 0;          // 图集的第几帧
  mutable int 待传起 = 0, 待传止 = 0;  // 还没有送到显卡的行
  mutable void* 显存 = nullptr;        // 显卡上的同一张图，由窗口管理
  static void (*释放显存)(void*);
};

// 图集里的一小块。四周各留一格透明，放大与旋转时边缘因此平滑。
struct 图块 {
  贴图* 页 = nullptr;
  int x = 0, y = 0, 宽 = 0, 高 = 0;
  int 左 = 0, 上 = 0;  // 字形：相对落笔点的偏移
};

// 光栅化的结果：字形、图标、圆角的底。同一个键只画一次；太久没用的整页腾出来。
namespace 图集 {
struct 键 {
  uint64_t 甲 = 0, 乙 = 0;
  bool operator==(const 键&) const = default;
};
struct 原图 {
  像素图 图;
  int 左 = 0, 上 = 0;
};
// 在本帧与下一帧之内有效。
const 图块& 取(const 键& 谁, const std::function<原图()>& 画出来);
const 图块& 白();  // 纯色也从图集里取，免得换页
void 新一帧();
int64_t 现在();  // 第几帧
}  // namespace 图集
