/*
 * Draws icons, rounded blocks, borders and shadows on the processor and computes the burning
 * effect. The shape functions build a key from kind and dimensions and pass it to the atlas with a
 * lambda that draws the picture. Burning takes two stages: 备柴 computes a resistance for each
 * pixel, and 溶解 compares it with the current progress, so the noise need not be recomputed as the
 * fire advances. Pixels are 32-bit words with premultiplied colour.
 */
#include "图样.hpp"
#include "光栅.hpp"
#include "图形.hpp"
#include "日志.hpp"
#include "精灵.hpp"
#include <SDL_image.h>
#include <algorithm>
#include <cmath>

namespace {
enum 形状 : uint64_t { 图标形 = 2, 底形, 边形, 影形 };
// The kind fills the top 8 bits, so 甲 must fit in the lower 56 or keys of different kinds could
// coincide.
图集::键 成键(形状 种, uint64_t 甲, uint64_t 乙) { return {uint64_t(种) << 56 | 甲, 乙}; }

uint32_t 预乘(uint32_t r, uint32_t g, uint32_t b, uint32_t a) {
  auto 乘 = [a](uint32_t 值) { return (值 * a + 127) / 255; };
  return a << 24 | 乘(r) << 16 | 乘(g) << 8 | 乘(b);
}

// 圆角矩形的距离场：负数在里面。形状离图的边缘有 外扩 那么远。
template <class 浓淡> 图集::原图 画圆角(int 圆角, int 宽, int 高, int 外扩, 浓淡 求) {
  像素图 图(宽, 高);
  float 心x = float(宽) / 2, 心y = float(高) / 2, 缩 = float(外扩 + 圆角);
  for (int y = 0; y < 高; ++y)
    for (int x = 0; x < 宽; ++x) {
      // Symmetry folds the picture into one quadrant. For a 20 by 20 block with radius 4, the
      // pixel in the middle of the left edge gets 3.5 and -5.5, so its distance is -0.5: half a
      // pixel inside.
      float 横 = std::abs(float(x) + 0.5f - 心x) - 心x + 缩, 竖 = std::abs(float(y) + 0.5f - 心y) - 心y + 缩;
      float 距 = std::hypot(std::max(横, 0.0f), std::max(竖, 0.0f)) + std::min(std::max(横, 竖), 0.0f) - float(圆角);
      // The multiplication copies the coverage byte into all four channels, giving premultiplied
      // white.
      图.行(y)[x] = uint32_t(std::clamp(求(距), 0.0f, 1.0f) * 255 + 0.5f) * 0x01010101u;
    }
  return {std::move(图)};
}

// 定好大小的一整张，或边上留着不拉伸部分的小图。
template <class 浓淡> const 图块& 圆角块(形状 种, int 圆角, int 粗细, int 宽, int 高, 浓淡 求) {
  return 图集::取(成键(种, uint64_t(圆角) << 16 | uint64_t(粗细), uint64_t(宽) << 32 | uint64_t(高)), [&] {
    if (宽 > 0) return 画圆角(圆角, 宽, 高, 0, 求);
    // Without a fixed size, the side is odd, leaving a single middle pixel between the borders.
    int 长 = 2 * (std::max(圆角, 粗细) + 图样::底外扩) + 1;
    return 画圆角(圆角, 长, 长, 图样::底外扩, 求);
  });
}

// 画图的库只按比例画：要拉长的在这里拉一次，不必每一帧都拉。
像素图 拉长(const 贴图& 原, int 宽, int 高) {
  constexpr uint32_t 白 = 0xFFFFFFFF;
  float 右 = float(宽), 下 = float(高), 原右 = float(原.宽), 原下 = float(原.高);
  画令 令{&原, 0, {0, 0, 宽, 高}, {{0, 0, 白, 0, 0}, {右, 0, 白, 原右, 0}, {右, 下, 白, 原右, 原下}, {0, 下, 白, 0, 原下}}};
  令.定范围();
  像素图 出(宽, 高);
  光栅::画(出, 令, 令.范围);
  return 出;
}
}  // namespace

像素图 图样::画图标(const 精灵& 图, int 宽, int 高) {
  SDL_RWops* 流 = SDL_RWFromConstMem(图.图样.data(), int(图.图样.size()));
  SDL_Surface* 面 = IMG_LoadSizedSVG_RW(流, 宽, 高);
  SDL_RWclose(流);
  if (!面) {
    日志::错误("[图片] 画不出 " + 图.路径 + "：" + SDL_GetError());
    return 像素图(1, 1);
  }
  贴图 出(面->w, 面->h);
  for (int y = 0; y < 面->h; ++y) {
    auto* 从 = static_cast<const uint8_t*>(面->pixels) + y * 面->pitch;
    for (int x = 0; x < 面->w; ++x, 从 += 4) 出.行(y)[x] = 预乘(从[0], 从[1], 从[2], 从[3]);
  }
  SDL_FreeSurface(面);
  bool 细线 = std::min(宽, 高) < 3;  // 画的时候再照框拉：多一个像素就粗了一倍
  return 细线 || (出.宽 >= 宽 - 1 && 出.高 >= 高 - 1) ? std::move(出) : 拉长(出, 宽, 高);
}

const 图块& 图样::图标(const 精灵& 图, int 宽, int 高) {
  宽 = std::clamp(宽, 1, 4096);
  高 = std::clamp(高, 1, 4096);
  return 图集::取(成键(图标形, uint64_t(reinterpret_cast<uintptr_t>(&图)), uint64_t(宽) << 32 | uint64_t(高)),
                  [&] { return 图集::原图{画图标(图, 宽, 高)}; });
}

const 图块& 图样::圆角底(int 圆角, int 宽, int 高) {
  return 圆角块(底形, 圆角, 0, 宽, 高, [](float 距) { return 0.5f - 距; });
}

const 图块& 图样::圆角边(int 圆角, int 粗细, int 宽, int 高) {
  // Coverage of the outer shape minus that of the same shape moved inwards by 粗细: at thickness 2,
  // distances -0.5 and -1.5 give 1, and -2.5 gives 0.
  return 圆角块(边形, 圆角, 粗细, 宽, 高,
                [&](float 距) { return std::min(0.5f - 距, 1.0f) - std::clamp(0.5f - 距 - float(粗细), 0.0f, 1.0f); });
}

const 图块& 图样::阴影(int 圆角, int 柔化) {
  return 图集::取(成键(影形, uint64_t(柔化), uint64_t(圆角)), [&] {
    int 长 = 2 * (圆角 + 柔化) + 1;
    return 画圆角(圆角, 长, 长, 柔化, [&](float 距) {
      float 余 = std::max(0.0f, 1 - std::max(距, 0.0f) / float(柔化));
      return 余 * 余;
    });
  });
}

图样::柴 图样::备柴(像素图 原样, const 材质& 料) {
  // Going through a signed integer lets a negative seed wrap; converting a negative float straight
  // to unsigned is undefined.
  uint32_t 种子 = uint32_t(int64_t(料.数("_Seed") * 1000));
  auto 散列 = [种子](int x, int y) {
    uint32_t 值 = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + 种子 * 2246822519u;
    值 = (值 ^ (值 >> 13)) * 1274126177u;
    return float((值 ^ (值 >> 16)) & 0xFFFF) / 65535;
  };
  auto 噪声 = [&](float x, float y) {
    float 底x = std::floor(x), 底y = std::floor(y), 横 = x - 底x, 竖 = y - 底y;
    // The curve has zero slope at 0 and 1, so neighbouring noise cells join without visible
    // creases.
    横 = 横 * 横 * (3 - 2 * 横);
    竖 = 竖 * 竖 * (3 - 2 * 竖);
    int i = int(底x), j = int(底y);
    return std::lerp(std::lerp(散列(i, j), 散列(i + 1, j), 横), std::lerp(散列(i, j + 1), 散列(i + 1, j + 1), 横), 竖);
  };
  // Grain is a fraction of the picture's width: 0.055 gives about 18 noise cells across at any
  // resolution.
  float 倍 = 1 / (std::max(料.数("_Grain", 0.055f), 0.005f) * float(std::max(原样.宽, 1)));
  柴 出{std::move(原样), {}};
  出.耐烧.resize(出.原样.点.size());
  for (int y = 0; y < 出.原样.高; ++y)
    for (int x = 0; x < 出.原样.宽; ++x) {
      if (!出.原样.行(y)[x]) continue;
      float 横 = float(x) * 倍, 竖 = float(y) * 倍;
      float 高低 = 0.7f * 噪声(横, 竖) + 0.3f * 噪声(横 * 2.3f, 竖 * 2.3f);
      // 两种噪声相加后偏向中间：拉开，烧得才匀。
      出.耐烧[size_t(y) * size_t(出.原样.宽) + size_t(x)] = std::clamp((高低 - 0.5f) * 1.5f + 0.5f, 0.0f, 1.0f);
    }
  return 出;
}

void 图样::溶解(const 柴& 烧的, const 材质& 料, 像素图& 出) {
  // Stretching the threshold by the edge width makes both ends exact. With _EdgeWidth 0.05, 边 is
  // 0.1 and progress 1 gives 1.1, so even resistance 1 is past the edge; progress 0 leaves every
  // pixel as it was.
  float 边 = 料.数("_EdgeWidth", 0.05f) * 2, 门槛 = 料.数("_Dissolve") * (1 + 边);
  色彩 灰 = 料.颜色("_AshColor", {0.6f, 0.06f, 0.06f, 1});
  auto 字节 = [](float 值) { return uint32_t(std::clamp(值, 0.0f, 1.0f) * 255 + 0.5f); };
  uint32_t 余烬 = 预乘(字节(灰.r * 1.5f), 字节(灰.g * 1.5f), 字节(灰.b * 1.5f), 字节(灰.a));
  for (size_t i = 0; i < 出.点.size(); ++i) {
    uint32_t 点 = 烧的.原样.点[i];
    float 深 = 门槛 - 烧的.耐烧[i];
    if (!点 || 深 <= 0 || 深 >= 边) {  // 大多数像素要么还没烧到，要么已经烧尽
      出.点[i] = 深 <= 0 ? 点 : 0;
      continue;
    }
    float 烧到 = 深 / 边;
    // Heat is full from 0.4 of the edge and opacity falls only after two thirds, so a pixel glows
    // completely before it fades.
    uint32_t 透 = 点 >> 24, 留 = 字节((1 - 烧到) * 3), 热 = 字节(烧到 * 2.5f);
    auto 混 = [&](int 位) {
      // The pixel is already premultiplied, so only the ember colour is scaled by the pixel's
      // opacity.
      return ((点 >> 位 & 255) * (255 - 热) + (余烬 >> 位 & 255) * 透 / 255 * 热) / 255 * 留 / 255 << 位;
    };
    出.点[i] = 透 * 留 / 255 << 24 | 混(16) | 混(8) | 混(0);
  }
}
