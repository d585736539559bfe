/*
 * Implements the geometry types' longer arithmetic: overlap, colour blending and hex text, and
 * combining or inverting transforms.
 */
#include "几何.hpp"
#include <algorithm>
#include <cmath>

float 向量2::长度() const { return std::hypot(x, y); }

矩形 矩形::交集(const 矩形& 其他) const {
  float 左 = std::max(x, 其他.x), 下 = std::max(y, 其他.y);
  // Separate rectangles give zero width or height, not a negative size.
  return {左, 下, std::max(0.0f, std::min(右(), 其他.右()) - 左), std::max(0.0f, std::min(上(), 其他.上()) - 下)};
}

色彩 色彩::混合(色彩 从, 色彩 到, float 比) {
  auto 插 = [比](float 甲, float 乙) { return 甲 + (乙 - 甲) * 比; };
  return {插(从.r, 到.r), 插(从.g, 到.g), 插(从.b, 到.b), 插(从.a, 到.a)};
}

bool 色彩::解析(std::string_view 文, 色彩& 出) {
  if ((文.size() != 7 && 文.size() != 9) || 文[0] != '#') return false;
  float 各[4] = {0, 0, 0, 1};
  // Each pair of digits fills one channel, so i = 1, 3, 5, 7 maps to 0, 1, 2, 3. "#FF8000" gives
  // 1, 0.502, 0 and keeps alpha at 1.
  for (size_t i = 1; i < 文.size(); i += 2) {
    int 值 = 0;
    for (char 字 : 文.substr(i, 2)) {
      int 位 = 字 >= '0' && 字 <= '9' ? 字 - '0' : (字 | 32) >= 'a' && (字 | 32) <= 'f' ? (字 | 32) - 'a' + 10 : -1;
      if (位 < 0) return false;
      值 = 值 * 16 + 位;
    }
    各[i / 2] = float(值) / 255;
  }
  出 = {各[0], 各[1], 各[2], 各[3]};
  return true;
}

std::string 色彩::六位() const {
  std::string 出;
  for (float 分量 : {r, g, b}) {
    // Clamping first makes values above 1 print as FF. 0.5 becomes 127.5, rounds to 128 and prints
    // as 80.
    int 值 = int(std::nearbyint(std::clamp(分量, 0.0f, 1.0f) * 255));
    出 += "0123456789ABCDEF"[值 / 16];
    出 += "0123456789ABCDEF"[值 % 16];
  }
  return 出;
}

变换 变换::operator*(const 变换& 内) const {
  向量2 原点 = 点({内.e, 内.f});
  return {a * 内.a + c * 内.b, b * 内.a + d * 内.b, a * 内.c + c * 内.d, b * 内.c + d * 内.d, 原点.x, 原点.y};
}

变换 变换::逆() const {
  float 行列式 = a * d - b * c;
  if (行列式 == 0) return {0, 0, 0, 0, 0, 0};  // 缩成一点的东西：到处都是原点
  float 倒 = 1 / 行列式;
  变换 出{d * 倒, -b * 倒, -c * 倒, a * 倒, 0, 0};
  // The offset is chosen so that (e, f) maps back to the origin. For scale 2 and shift 10 it is
  // -5, so 30 returns to 10.
  向量2 移 = 出.点({e, f});
  出.e = -移.x;
  出.f = -移.y;
  return 出;
}
