/*
 * Holds one laid-out text: 各字 is filled by the constructor, 各行 by 折行, and 收进 shortens 各行 in place.
 * Measure with 最宽 and 总高 only after folding, since both just read 各行.
 */
#pragma once
#include "几何.hpp"
#include "字体.hpp"
#include "精灵.hpp"
#include <optional>
#include <string_view>
#include <vector>

// 一段富文本拆成字、折成行。长度是画布单位，与屏幕无关，所以没有窗口时也一样。
struct 排版 {
  struct 字 {
    char32_t 码 = 0;
    float 号 = 0;
    std::optional<色彩> 色;  // 标记写明的；没写的用标签自己的
    字体::体 体;
    const 精灵* 图 = nullptr;  // 行内的图，占一个字高
    size_t 段 = 0;             // 同一段 <nobr> 里不分行
    float 宽() const;
  };
  struct 行 {
    size_t 起 = 0, 止 = 0;  // 末尾的空白不算在内
    float 宽 = 0;
    float 号 = 0;       // 行内最大的字号
    bool 省略 = false;  // 末尾接 "…"
    float 高(float 行距) const { return 号 * 行高倍 * 行距; }
  };
  static constexpr float 行高倍 = 1.25f;

  排版(std::string_view 文, float 字号, 字体::体 体, bool 富文本);
  void 折行(float 宽);                                     // 负数 = 只在 "\n" 处换行
  void 收进(float 宽, float 高, float 行距, bool 省略号);  // 放不下的去掉
  float 最宽() const;
  float 总高(float 行距) const;
  std::string 纯文本() const;

  std::vector<字> 各字;
  std::vector<行> 各行;
  float 折行宽 = -2;  // 现在的 各行 是按它折的

private:
  void 收行(size_t 起, size_t 止);
  void 收末行(size_t 起, size_t 止);  // 一段的最后一行：不让它只剩一个字
  // Gives a line its height when the text has no characters at all.
  float 缺省号;
};
