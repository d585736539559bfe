/*
 * Turns characters into widths and white glyph images with FreeType. 取族 opens each combination of
 * family and weight on first use and keeps it; width lookups are cached there, while glyph images
 * are cached by 图集::取, which calls 画字 on a miss. 画字 thickens the outline, renders it, optionally
 * blurs it, and brightens the coverage into pixels.
 */
#include "字体.hpp"
#include "日志.hpp"
#include <algorithm>
#include <array>
#include <cmath>
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace {
// 依 字族 的次序：常规、粗，与粗体从 Debian 13 起改用的名字。
constexpr const char* 各主体[][3] = {
    {"lxgw-wenkai/LXGWWenKai-Regular", "lxgw-wenkai/LXGWWenKai-Bold", "lxgw-wenkai/LXGWWenKai-Medium"},
    {"lxgw-wenkai/LXGWWenKai-Light", "lxgw-wenkai/LXGWWenKai-Regular", "lxgw-wenkai/LXGWWenKai-Medium"},
    {"lxgw-wenkai/LXGWWenKaiMono-Regular", "lxgw-wenkai/LXGWWenKaiMono-Bold", "lxgw-wenkai/LXGWWenKaiMono-Medium"}};
static_assert(std::size(各主体) == 项数(字族{}));

// 一种字体：主字体在前，后备在后。文件由字体库映射进来，只有用到的部分占内存。
class 一族 {
public:
  explicit 一族(字体::体 哪种) {
    static FT_Library 库 = [] {
      FT_Library 新 = nullptr;
      FT_Init_FreeType(&新);
      return 新;
    }();
    const auto& 主体 = 各主体[size_t(哪种.族)];
    // Order is priority, since 找 takes the first face that has the character; files that fail to
    // open are skipped.
    for (std::string 一个 : {主体[哪种.粗], 主体[2], 哪种.粗 ? "dejavu/DejaVuSans-Bold" : "dejavu/DejaVuSans"}) {
      FT_Face 面 = nullptr;
      if (FT_New_Face(库, ("/usr/share/fonts/truetype/" + 一个 + ".ttf").c_str(), 0, &面) == 0) 各面.push_back(面);
    }
    if (各面.empty()) 日志::错误("[字体] 一个字体也打不开，文字不会显示。请安装 fonts-lxgw-wenkai");
  }

  FT_Face 找(char32_t 字, FT_UInt& 号) const {
    for (FT_Face 面 : 各面)
      if ((号 = FT_Get_Char_Index(面, 字))) return 面;
    号 = 0;
    return 各面.empty() ? nullptr : 各面[0];
  }

  float 步进(char32_t 字) {
    // The guess, half an em below U+2E80 and a full em from there on, stays cached when no face
    // can be measured.
    auto [处, 新] = 各步进.try_emplace(字, 字 < 0x2E80 ? 0.5f : 1.0f);
    FT_UInt 号;
    FT_Face 面 = 新 ? 找(字, 号) : nullptr;
    if (面 && FT_Load_Glyph(面, 号, FT_LOAD_NO_SCALE) == 0)
      处->second = float(面->glyph->metrics.horiAdvance) / float(面->units_per_EM);
    return 处->second;
  }

private:
  std::vector<FT_Face> 各面;
  std::unordered_map<char32_t, float> 各步进;
};

一族& 取族(字体::体 哪种) {
  static std::unique_ptr<一族> 各族[项数(字族{})][2];
  auto& 处 = 各族[size_t(哪种.族)][哪种.粗];
  if (!处) 处 = std::make_unique<一族>(哪种);
  return *处;
}

// 两遍方框模糊，近似高斯。
void 柔化(std::vector<uint8_t>& 图, int 宽, int 高, int 半径) {
  std::vector<uint8_t> 暂(图.size());
  auto 一遍 = [&](const uint8_t* 从, uint8_t* 到, int 长, int 步) {
    int 和 = 0, 窗 = 2 * 半径 + 1;
    // Starts before the first pixel to fill the window. With radius 2, pixel 0 becomes (p0 + p1 +
    // p2) / 5, as anything outside counts as zero.
    for (int i = -半径; i < 长; ++i) {
      if (i + 半径 < 长) 和 += 从[(i + 半径) * 步];
      if (i - 半径 - 1 >= 0) 和 -= 从[(i - 半径 - 1) * 步];
      if (i >= 0) 到[i * 步] = uint8_t(和 / 窗);
    }
  };
  for (int 次 = 0; 次 < 2; ++次) {
    for (int y = 0; y < 高; ++y) 一遍(&图[size_t(y * 宽)], &暂[size_t(y * 宽)], 宽, 1);
    for (int x = 0; x < 宽; ++x) 一遍(&暂[size_t(x)], &图[size_t(x)], 高, 宽);
  }
}

// 暗底亮字按覆盖率直接混合会显得瘦：半透明的边缘提亮一些。
uint8_t 提亮(uint8_t 值) {
  static const auto 表 = [] {
    std::array<uint8_t, 256> 出;
    // Raises partial coverage and leaves both ends alone: 128 becomes 149, while 0 and 255 stay.
    for (size_t i = 0; i < 出.size(); ++i) 出[i] = uint8_t(255 * std::pow(float(i) / 255, 0.78f) + 0.5f);
    return 出;
  }();
  return 表[值];
}

图集::原图 画字(char32_t 字, 字体::体 哪种, int 像素, int 晕, int 扩) {
  FT_UInt 号;
  FT_Face 面 = 取族(哪种).找(字, 号);
  if (!面) return {};
  FT_Set_Pixel_Sizes(面, 0, FT_UInt(像素));
  // 小字把横画对齐到像素才清晰；大字不必，也快一倍。
  FT_Int32 微调 = 像素 <= 36 ? FT_LOAD_TARGET_LIGHT : FT_LOAD_NO_HINTING;
  if (FT_Load_Glyph(面, 号, 微调 | FT_LOAD_NO_BITMAP)) return {};
  FT_GlyphSlot 槽 = 面->glyph;
  // 楷体笔画细：暗底上要稍重才清楚，它的粗体也不够粗。
  int 加重 = 哪种.粗 ? 像素 * 64 / 40 : 64 / 8;
  // Units are 1/64 pixel: bold at size 40 adds 64, one pixel. Emboldening grows right and up, so
  // the shift by half recentres the glyph.
  FT_Outline_Embolden(&槽->outline, 加重);
  FT_Outline_Translate(&槽->outline, -加重 / 2, -加重 / 2);
  if (扩 > 0) {
    FT_Outline_Embolden(&槽->outline, 扩 * 2 * 64);
    FT_Outline_Translate(&槽->outline, -扩 * 64, -扩 * 64);
  }
  if (FT_Render_Glyph(槽, FT_RENDER_MODE_NORMAL)) return {};

  auto& 位 = 槽->bitmap;
  // Two blur passes each spread by 晕, so a 晕 of 3 needs 6 pixels on every side.
  int 边 = 晕 * 2, 宽 = int(位.width) + 2 * 边, 高 = int(位.rows) + 2 * 边;
  std::vector<uint8_t> 浓淡(size_t(宽) * size_t(高));
  for (int y = 0; y < int(位.rows); ++y)
    std::copy_n(位.buffer + y * 位.pitch, 位.width, &浓淡[size_t((y + 边) * 宽 + 边)]);
  if (晕 > 0) 柔化(浓淡, 宽, 高, 晕);

  图集::原图 出{像素图(宽, 高), 槽->bitmap_left - 边, 槽->bitmap_top + 边};
  // Multiplying repeats the byte in all four channels, giving premultiplied white: 149 becomes
  // 0x95959595.
  std::transform(浓淡.begin(), 浓淡.end(), 出.图.点.begin(), [](uint8_t 值) { return 提亮(值) * 0x01010101u; });
  return 出;
}
}  // namespace

float 字体::步进(char32_t 字, 体 哪种) { return 取族(哪种).步进(字); }

bool 字体::有字形(char32_t 字) {
  FT_UInt 号;
  // 找 returns the first face even for a missing character, so the glyph number decides.
  return 取族({}).找(字, 号) && 号;
}

const 图块& 字体::字形(char32_t 字, 体 哪种, int 像素, int 晕, int 扩) {
  // 晕 and 扩 get 16 bits each; a larger or negative value would run into its neighbour's bits.
  图集::键 键{uint64_t(1) << 56 | uint64_t(哪种.族) << 33 | uint64_t(哪种.粗) << 32 | 字, uint64_t(像素) << 32 | uint64_t(晕) << 16 | uint64_t(扩)};
  return 图集::取(键, [&] { return 画字(字, 哪种, 像素, 晕, 扩); });
}
