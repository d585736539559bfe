/*
 * Draws triangle meshes by rasterising them on the CPU into a cached picture. 建网格 supplies
 * vertices, three per triangle; their bounds become 范围, the triangles are blended into a fine
 * float surface, and 缩回 averages that into the pixels 整图 places. A dirty mesh redoes everything,
 * while a new pixel size redoes the raster within the old 范围.
 */
#include "图像.hpp"
#include "绘制器.hpp"
#include "节点.hpp"
#include <cmath>

// 三角形的边没有抗锯齿：放大三倍画成一张图，再缩回来。图只在变脏或换了大小时重画。
struct 网格图形::画好的 {
  贴图 图;
  矩形 范围;  // 本地坐标
};

namespace {
constexpr int 细分 = 3;
using 顶点 = 网格图形::顶点;

struct 浮点色 {
  float r = 0, g = 0, b = 0, a = 0;  // 预乘
};

void 填三角(std::vector<浮点色>& 面, int 宽, int 高, const 顶点* 三点) {
  auto &甲 = 三点[0], &乙 = 三点[1], &丙 = 三点[2];
  auto 叉 = [](向量2 起, 向量2 止, 向量2 点) { return (止.x - 起.x) * (点.y - 起.y) - (止.y - 起.y) * (点.x - 起.x); };
  // The area is signed. Dividing by it below makes the weights of inner points positive for either
  // winding, and zero means a degenerate triangle.
  float 面积 = 叉(甲.位置, 乙.位置, 丙.位置);
  if (面积 == 0) return;
  auto [左, 右] = std::minmax({甲.位置.x, 乙.位置.x, 丙.位置.x});
  auto [上, 下] = std::minmax({甲.位置.y, 乙.位置.y, 丙.位置.y});
  for (int y = std::max(0, int(上)); y < std::min(高, int(下) + 1); ++y)
    for (int x = std::max(0, int(左)); x < std::min(宽, int(右) + 1); ++x) {
      向量2 点{float(x) + 0.5f, float(y) + 0.5f};
      float 重甲 = 叉(乙.位置, 丙.位置, 点) / 面积, 重乙 = 叉(丙.位置, 甲.位置, 点) / 面积, 重丙 = 1 - 重甲 - 重乙;
      if (重甲 < 0 || 重乙 < 0 || 重丙 < 0) continue;
      auto 混 = [&](float 色彩::*项) { return 甲.颜色.*项 * 重甲 + 乙.颜色.*项 * 重乙 + 丙.颜色.*项 * 重丙; };
      float 透 = 混(&色彩::a), 余 = 1 - 透;
      auto& 底 = 面[size_t(y * 宽 + x)];
      底 = {混(&色彩::r) * 透 + 底.r * 余, 混(&色彩::g) * 透 + 底.g * 余, 混(&色彩::b) * 透 + 底.b * 余,
            透 + 底.a * 余};
    }
}

uint32_t 缩回(const std::vector<浮点色>& 面, int 细宽, int x, int y) {
  浮点色 和;
  for (int 行 = 0; 行 < 细分; ++行)
    for (int 列 = 0; 列 < 细分; ++列) {
      auto& 一个 = 面[size_t((y * 细分 + 行) * 细宽 + x * 细分 + 列)];
      和 = {和.r + 一个.r, 和.g + 一个.g, 和.b + 一个.b, 和.a + 一个.a};
    }
  // The sum covers nine samples: three opaque ones give 3 / 9 * 255 + 0.5 = 85.5, stored as 85.
  auto 字节 = [](float 值) { return uint32_t(std::clamp(值 / (细分 * 细分), 0.0f, 1.0f) * 255 + 0.5f); };
  return 字节(和.a) << 24 | 字节(和.r) << 16 | 字节(和.g) << 8 | 字节(和.b);
}
}  // namespace

void 网格图形::画(绘制器& 笔) {
  std::vector<顶点> 各点;
  矩形 范围 = 成图 ? 成图->范围 : 矩形{};
  if (脏) {
    建网格(各点);
    // 脏 stays set here, so the next draw builds the mesh again and does not read the emptied 成图.
    if (各点.size() < 3) return void(成图 = nullptr);
    向量2 小 = 各点[0].位置, 大 = 小;
    for (auto& 点 : 各点) {
      小 = {std::min(小.x, 点.位置.x), std::min(小.y, 点.位置.y)};
      大 = {std::max(大.x, 点.位置.x), std::max(大.y, 点.位置.y)};
    }
    float 边 = 1 / 笔.比例();  // 留出一圈透明的像素
    范围 = {小.x - 边, 小.y - 边, 大.x - 小.x + 2 * 边, 大.y - 小.y + 2 * 边};
  }
  if (范围.宽 <= 0 || 范围.高 <= 0) return;
  auto 框 = 笔.取框(范围);
  int 宽 = std::max(1, int(std::ceil(框.宽))), 高 = std::max(1, int(std::ceil(框.高)));
  if (脏 || 成图->图.宽 != 宽 || 成图->图.高 != 高) {
    if (!脏) 建网格(各点);
    脏 = false;
    int 细宽 = 宽 * 细分, 细高 = 高 * 细分;
    std::vector<浮点色> 面(size_t(细宽) * size_t(细高));
    for (auto& 点 : 各点)
      点.位置 = {(点.位置.x - 范围.x) / 范围.宽 * float(细宽), (范围.上() - 点.位置.y) / 范围.高 * float(细高)};
    for (size_t i = 0; i + 2 < 各点.size(); i += 3) 填三角(面, 细宽, 细高, &各点[i]);
    成图.reset(new 画好的{{宽, 高}, 范围});
    for (int y = 0; y < 高; ++y)
      for (int x = 0; x < 宽; ++x) 成图->图.行(y)[x] = 缩回(面, 细宽, x, y);
    成图->图.换身份();
  }
  笔.整图(框, 成图->图, 显色());
}
