/*
 * Draws tinted, textured quads into a premultiplied image on the CPU. 定范围 has to run on each 画令
 * first, because drawing and comparison rely on the pixel box it computes. 画 narrows each row to
 * the quad, maps pixel centres to the texture and takes one of three routes: solid fill, direct
 * texture row, or sampling into a buffer. The list version skips what an opaque drawing hides, and
 * 变化处 finds the 32-pixel tiles that differ between two frames.
 */
#include "光栅.hpp"
#include <cmath>
#include <cstring>

// 与显卡同一规则：像素中心落在四边形里才画，在中心处取样；相邻的四边形因此既无缝也不重叠。
namespace {
constexpr uint32_t 隔位 = 0x00FF00FF;

// 四个分量同乘 值/255，准确到四舍五入。
inline uint32_t 乘(uint32_t 色, uint32_t 值) {
  // Each multiplication handles two channels, held in separate 16-bit fields so products cannot
  // spill over. Division by 255 uses t = product + 128, then (t + (t >> 8)) >> 8: for 200 × 128, t
  // is 25728, adding 100 gives 25828, and the result is 100.
  uint32_t 甲 = (色 & 隔位) * 值 + 0x00800080, 乙 = ((色 >> 8) & 隔位) * 值 + 0x00800080;
  return (((甲 + ((甲 >> 8) & 隔位)) >> 8) & 隔位) | ((乙 + ((乙 >> 8) & 隔位)) & ~隔位);
}
// 上 is premultiplied, so it is added unscaled. No clamp is needed as long as its channels do not
// exceed its alpha.
inline uint32_t 叠(uint32_t 底, uint32_t 上) { return 上 + 乘(底, 255 - (上 >> 24)); }

// 分量各乘各的。
inline uint32_t 染(uint32_t 图, uint32_t 色) {
  auto 一项 = [&](int 位) {
    uint32_t 积 = ((图 >> 位) & 255) * ((色 >> 位) & 255) + 128;
    return ((积 + (积 >> 8)) >> 8) << 位;
  };
  return 一项(0) | 一项(8) | 一项(16) | 一项(24);
}
// 比 0..256
inline uint32_t 混(uint32_t 甲, uint32_t 乙, uint32_t 比) {
  // The weights add up to 256, so 0 returns 甲 exactly and 256 returns 乙 exactly. With 比 at 64,
  // channels 100 and 200 give (19200 + 12800) / 256 = 125.
  uint32_t 反 = 256 - 比;
  return ((((甲 & 隔位) * 反 + (乙 & 隔位) * 比) >> 8) & 隔位) |
         ((((甲 >> 8) & 隔位) * 反 + ((乙 >> 8) & 隔位) * 比) & ~隔位);
}

// 四个像素一起算：八个 16 位的格子，低位装蓝红，高位装绿透。
using 四像素 = uint32_t __attribute__((vector_size(16)));
using 八格 = uint16_t __attribute__((vector_size(16)));
constexpr int 一组 = 4;

// 一行从哪里起都行，不会正好对齐到十六字节。
inline 四像素 取(const uint32_t* 处) {
  四像素 出;
  std::memcpy(&出, 处, sizeof 出);
  return 出;
}
inline void 存(uint32_t* 处, 四像素 值) { std::memcpy(处, &值, sizeof 值); }

// The largest sum is 65025 + 128 + 254 = 65407, which still fits a 16-bit lane.
inline 四像素 乘(四像素 色, 八格 低值, 八格 高值) {
  auto 除255 = [](八格 积) {
    积 += 128;
    return (积 + (积 >> 8)) >> 8;
  };
  八格 全 = 八格(色);
  return 四像素(除255((全 & 255) * 低值) | (除255((全 >> 8) * 高值) << 8));
}
inline 四像素 叠(四像素 底, 四像素 上) {
  四像素 余 = 255 - (上 >> 24);
  // Copies the remaining alpha into both halves of each pixel, so all four channels get the same
  // factor.
  八格 值 = 八格(余 | (余 << 16));
  return 上 + 乘(底, 值, 值);
}
inline 八格 铺(uint32_t 低, uint32_t 高) {
  四像素 出 = 四像素{} + (低 | 高 << 16);
  return 八格(出);
}

void 纯色行(uint32_t* 到, int 数, uint32_t 色) {
  if (色 >> 24 == 255) return void(std::fill_n(到, 数, 色));
  // Colour 0 is fully transparent and adds nothing, so the row stays as it is.
  if (色 == 0) return;
  int i = 0;
  四像素 四色 = 四像素{} + 色;
  // Groups of four go first and the last zero to three pixels singly. Both paths round alike, so
  // the switch leaves no visible step.
  for (; i + 一组 <= 数; i += 一组) 存(到 + i, 叠(取(到 + i), 四色));
  for (; i < 数; ++i) 到[i] = 叠(到[i], 色);
}

void 原样行(uint32_t* 到, const uint32_t* 从, int 数, uint32_t 色) {
  constexpr uint64_t 不透 = 0xFF000000FF000000;
  int i = 0;
  八格 低 = 铺(色 & 255, 色 >> 16 & 255), 高 = 铺(色 >> 8 & 255, 色 >> 24);
  for (; i + 一组 <= 数; i += 一组) {
    uint64_t 两对[2];
    std::memcpy(两对, 从 + i, sizeof 两对);
    if (!(两对[0] | 两对[1])) continue;  // 图的四周常是大片透明
    // A plain copy equals blending only when the tint is white and all four alphas are 255; the
    // combined AND tests the four at once.
    if (色 == 0xFFFFFFFF && (两对[0] & 两对[1] & 不透) == 不透) {  // 中间常是大片不透明
      std::memcpy(到 + i, 两对, sizeof 两对);
      continue;
    }
    存(到 + i, 叠(取(到 + i), 乘(取(从 + i), 低, 高)));
  }
  for (; i < 数; ++i) 到[i] = 叠(到[i], 染(从[i], 色));
}

// 两行按同一比例混成一行。
void 混行(uint32_t* 到, const uint32_t* 甲, const uint32_t* 乙, int 数, uint32_t 比) {
  int i = 0;
  uint16_t 取乙 = uint16_t(比), 取甲 = uint16_t(256 - 比);
  for (; i + 一组 <= 数; i += 一组) {
    八格 前 = 八格(取(甲 + i)), 后 = 八格(取(乙 + i));
    八格 低 = (前 & 255) * 取甲 + (后 & 255) * 取乙, 高 = (前 >> 8) * 取甲 + (后 >> 8) * 取乙;
    存(到 + i, 四像素((低 >> 8) | (高 & 0xFF00)));
  }
  for (; i < 数; ++i) 到[i] = 混(甲[i], 乙[i], 比);
}

// 按仿射坐标取样。u、v 是 16.16 定点，已减去半个像素；图外的取最近的边。
class 取样器 {
public:
  explicit 取样器(const 贴图& 图) : 图(图) {}

  uint32_t 一点(int u, int v) const {
    // The shift rounds down for negatives too: u at minus half a pixel gives column -1 and
    // fraction 128, and both neighbours then clamp to column 0.
    int x = u >> 16;
    uint32_t 竖 = uint32_t(v >> 8 & 255);
    const uint32_t *上 = 行(v >> 16), *下 = 行((v >> 16) + 1);
    return 混(混(上[列(x)], 下[列(x)], 竖), 混(上[列(x + 1)], 下[列(x + 1)], 竖), uint32_t(u >> 8 & 255));
  }

  void 一行(uint32_t* 到, int 数, int u, int v, int 步u, int 步v) const {
    if (步v != 0) {
      for (int i = 0; i < 数; ++i, u += 步u, v += 步v) 到[i] = 一点(u, v);
      return;
    }
    // 不斜的：上下两行先混成一行，再横着取。伸到图外的一截补上最近的边，取的时候就不必一点点地查。
    int 末u = u + 步u * (数 - 1);
    // Finds the columns this row reads, with one extra for the right-hand neighbour. The clamps
    // keep at least one real column even when the row lies wholly outside. In a texture 10 wide,
    // reading columns 12 to 15 gives 左 9 and 右 16: column 9 is mixed and 10 to 16 repeat it.
    int 左 = std::min(std::min(u, 末u) >> 16, 图.宽 - 1), 右 = std::max((std::max(u, 末u) >> 16) + 1, 0);
    int 内左 = 列(左), 内右 = 列(右);
    // Kept between calls to save allocations, and separate per thread so that parallel drawing
    // does not share it.
    static thread_local std::vector<uint32_t> 混成;
    混成.resize(size_t(右 - 左 + 1));
    uint32_t* 从 = 混成.data();
    混行(从 + 内左 - 左, 行(v >> 16) + 内左, 行((v >> 16) + 1) + 内左, 内右 - 内左 + 1, uint32_t(v >> 8 & 255));
    std::fill(从, 从 + 内左 - 左, 从[内左 - 左]);
    std::fill(从 + 内右 - 左 + 1, 从 + 右 - 左 + 1, 从[内右 - 左]);
    // At a step of exactly one texel the fraction is the same along the row, so each result mixes
    // a pixel with its right neighbour and 混行 can do four at a time.
    if (步u == 65536) return 混行(到, 从, 从 + 1, 数, uint32_t(u >> 8 & 255));  // 只是挪动，没有缩放
    for (int i = 0; i < 数; ++i, u += 步u) {
      const uint32_t* 处 = 从 + (u >> 16) - 左;
      到[i] = 混(处[0], 处[1], uint32_t(u >> 8 & 255));
    }
  }

private:
  const uint32_t* 行(int y) const { return 图.行(std::clamp(y, 0, 图.高 - 1)); }
  int 列(int x) const { return std::clamp(x, 0, 图.宽 - 1); }

  const 贴图& 图;
};

// Gives the first pixel whose centre is on or after the edge: 2.5 gives 2 and 2.6 gives 3. It
// serves as inclusive start and exclusive end, so a centre on a shared edge belongs to one quad
// only.
int 首个中心(float 边) { return int(std::ceil(边 - 0.5f)); }
}  // namespace

void 画令::定范围() {
  auto &左上 = 角[0], &右下 = 角[2];
  auto [左, 右] = std::minmax({角[0].x, 角[1].x, 角[2].x, 角[3].x});
  auto [上, 下] = std::minmax({角[0].y, 角[1].y, 角[2].y, 角[3].y});
  范围 = 像素框{首个中心(左), 首个中心(上), 首个中心(右), 首个中心(下)}.交集(裁剪);
  bool 端正 = 左上.y == 角[1].y && 角[1].x == 右下.x && 右下.y == 角[3].y && 角[3].x == 左上.x;
  bool 一点 = 左上.u == 右下.u && 左上.v == 右下.v;
  // Claimed only for an upright rectangle showing a single texel, where one alpha speaks for the
  // whole area. The AND reaches 255 only if both corner colours are opaque.
  盖住底下 = 端正 && 一点 && (左上.色 & 右下.色) >> 24 == 255 && 图->行(int(左上.v))[int(左上.u)] >> 24 == 255;
}

void 光栅::画(像素图& 到, const 画令& 令, const 像素框& 只画) {
  像素框 框 = 令.范围.交集(只画);
  if (框.空()) return;
  auto &左上 = 令.角[0], &右上 = 令.角[1], &右下 = 令.角[2], &左下 = 令.角[3];
  取样器 样{*令.图};

  // 屏幕 → 底图的仿射：由两条边解出。
  float 横x = 右上.x - 左上.x, 横y = 右上.y - 左上.y, 竖x = 右下.x - 右上.x, 竖y = 右下.y - 右上.y;
  float 行列式 = 横x * 竖y - 横y * 竖x;
  // A quad without area covers nothing, and the divisions below need a nonzero value.
  if (行列式 == 0) return;
  float 横u = 右上.u - 左上.u, 横v = 右上.v - 左上.v, 竖u = 右下.u - 右上.u, 竖v = 右下.v - 右上.v;
  // These are texture steps per screen pixel. An upright quad 100 pixels wide that shows 50 texels
  // has ux = 0.5.
  float ux = (横u * 竖y - 竖u * 横y) / 行列式, uy = (竖u * 横x - 横u * 竖x) / 行列式;
  float vx = (横v * 竖y - 竖v * 横y) / 行列式, vy = (竖v * 横x - 横v * 竖x) / 行列式;
  // 颜色只沿"竖"的方向变。
  float 比x = -横y / 行列式, 比y = 横x / 行列式;
  bool 渐变 = 左上.色 != 左下.色;
  bool 端正 = 横y == 0 && 竖x == 0 && 左下.x == 左上.x && 左下.y == 右下.y;

  static thread_local std::vector<uint32_t> 缓冲;
  for (int y = 框.上; y < 框.下; ++y) {
    int 起 = 框.左, 止 = 框.右;
    float 中y = float(y) + 0.5f;
    if (!端正) {
      // 与各边的交点收窄这一行。
      float 左 = float(起), 右 = float(止);
      // A mirrored quad lists its corners in the opposite turning direction; this sign swaps which
      // edges bound the left and the right.
      float 向 = 行列式 > 0 ? 1.0f : -1.0f;
      for (int i = 0; i < 4; ++i) {
        auto &甲 = 令.角[i], &乙 = 令.角[(i + 1) & 3];
        float 边x = 乙.x - 甲.x, 边y = (乙.y - 甲.y) * 向;
        if (边y == 0) {
          // A level edge has no crossing point, so a row on its outer side is emptied by closing
          // the interval.
          if ((中y - 甲.y) * 边x * 向 < 0) 右 = 左;
          continue;
        }
        float 交 = 甲.x + 边x * (中y - 甲.y) / (乙.y - 甲.y);
        // With the sign applied, edges running down the screen limit the right side and edges
        // running up limit the left.
        if (边y > 0)
          右 = std::min(右, 交);
        else
          左 = std::max(左, 交);
      }
      起 = std::max(起, 首个中心(左));
      止 = std::min(止, 首个中心(右));
    }
    if (起 >= 止) continue;

    float 距x = float(起) + 0.5f - 左上.x, 距y = 中y - 左上.y;
    auto 此处色 = [&](int i) {
      if (!渐变) return 左上.色;
      return 混(左上.色, 左下.色, uint32_t(std::clamp(((距x + float(i)) * 比x + 距y * 比y) * 256, 0.0f, 256.0f)));
    };
    uint32_t 色 = 此处色(0);
    // The gradient is constant along a row when the top edge is level, so the faster single-colour
    // routes still apply.
    bool 一色 = !渐变 || 比x == 0;
    // 从整条画令的左端一步步数过来：只画一部分时，取样与整幅重画分毫不差。
    float 首x = float(令.范围.左) + 0.5f - 左上.x;
    float u = 左上.u + 首x * ux + 距y * uy - 0.5f, v = 左上.v + 首x * vx + 距y * vy - 0.5f;
    uint32_t* 行 = 到.行(y) + 起;
    int 数 = 止 - 起;
    auto 定点 = [](float 值) { return int(std::lrint(值 * 65536)); };
    int 步u = 定点(ux), 步v = 定点(vx);
    int 定u = 定点(u) + 步u * (起 - 令.范围.左), 定v = 定点(v) + 步v * (起 - 令.范围.左);
    // Allows an error of 512, or 1/128 of a texel. A value 100 below a whole texel becomes 412 and
    // passes, while one 600 above becomes 1112, over the limit of 1024.
    constexpr int 微差 = 65536 / 128;
    auto 近整 = [](int 值) { return ((值 + 微差) & 0xFFFF) <= 2 * 微差; };
    if (一色 && 步u == 0 && 步v == 0) {
      // The texture position does not move along the row, so one sample serves every pixel.
      纯色行(行, 数, 染(样.一点(定u, 定v), 色));
    } else if (一色 && 步u == 65536 && 步v == 0 && 近整(定u) && 近整(定v)) {
      原样行(行, 令.图->行((定v + 微差) >> 16) + ((定u + 微差) >> 16), 数, 色);
    } else {
      if (int(缓冲.size()) < 数) 缓冲.resize(size_t(数));
      样.一行(缓冲.data(), 数, 定u, 定v, 步u, 步v);
      if (一色)
        原样行(行, 缓冲.data(), 数, 色);
      else
        for (int i = 0; i < 数; ++i) 行[i] = 叠(行[i], 染(缓冲[size_t(i)], 此处色(i)));
    }
  }
}

void 光栅::画(像素图& 到, const std::vector<画令>& 各令, const 像素框& 只画, uint32_t 底色) {
  // Searches from the top for the last drawing that hides all of 只画 and starts there. If index 3
  // of five qualifies, the loop stops at 4 and the decrement gives 3. If none does, the area is
  // first filled with 底色.
  size_t 起 = 各令.size();
  while (起 > 0 && !(各令[起 - 1].盖住底下 && 各令[起 - 1].范围.包含(只画))) --起;
  if (起 > 0)
    --起;
  else
    for (int y = 只画.上; y < 只画.下; ++y) std::fill_n(到.行(y) + 只画.左, 只画.右 - 只画.左, 底色);
  for (size_t i = 起; i < 各令.size(); ++i) 画(到, 各令[i], 只画);
}

std::vector<像素框> 光栅::变化处(const std::vector<画令>& 旧, const std::vector<画令>& 新, int 宽, int 高) {
  constexpr int 格边 = 32;
  // Rounds up so that a partial tile at the edge counts: a width of 100 gives 4 columns.
  int 列数 = (宽 + 格边 - 1) / 格边, 行数 = (高 + 格边 - 1) / 格边;
  // A tile is set where a changed drawing touches it, and cleared where an unchanged opaque
  // drawing above covers it fully.
  std::vector<char> 脏(size_t(列数 * 行数));
  auto 记 = [&](const 画令& 令) {
    auto 框 = 令.范围.交集({0, 0, 宽, 高});
    if (框.空()) return;
    // The lower edge is exclusive, so a box ending at 64 does not mark the tile row that begins
    // there.
    for (int 行 = 框.上 / 格边; 行 <= (框.下 - 1) / 格边; ++行)
      for (int 列 = 框.左 / 格边; 列 <= (框.右 - 1) / 格边; ++列) 脏[size_t(行 * 列数 + 列)] = 1;
  };

  // 两头相同的不看；中间数目一样就逐个比，否则全算变化。
  size_t 首 = 0, 旧止 = 旧.size(), 新止 = 新.size();
  while (首 < 旧止 && 首 < 新止 && 旧[首] == 新[首]) ++首;
  while (旧止 > 首 && 新止 > 首 && 旧[旧止 - 1] == 新[新止 - 1]) --旧止, --新止;
  // With equal counts, index i pairs old with new. Otherwise the comparison is skipped, which also
  // keeps i inside the other list.
  bool 同数 = 旧止 == 新止;
  for (size_t i = 首; i < 旧止; ++i)
    if (!同数 || !(旧[i] == 新[i])) 记(旧[i]);
  for (size_t i = 首; i < 新止; ++i)
    if (!同数 || !(旧[i] == 新[i])) 记(新[i]);

  // 上面有一块不透明而没有变的，底下怎样动都看不见。
  for (size_t i = 新止; i < 新.size(); ++i)
    if (auto 框 = 新[i].范围.交集({0, 0, 宽, 高}); 新[i].盖住底下)
      for (int 行 = (框.上 + 格边 - 1) / 格边; 行 < 框.下 / 格边; ++行)
        for (int 列 = (框.左 + 格边 - 1) / 格边; 列 < 框.右 / 格边; ++列) 脏[size_t(行 * 列数 + 列)] = 0;

  // 并成长方形：先横向连成段，上下两行的段对齐就接起来。
  std::vector<像素框> 出;
  for (int 行 = 0; 行 < 行数; ++行)
    for (int 列 = 0; 列 < 列数; ++列) {
      // The inner loop stops on a clean tile or at the row's end, so the outer increment skips
      // nothing dirty.
      int 起 = 列;
      while (列 < 列数 && 脏[size_t(行 * 列数 + 列)]) ++列;
      if (列 == 起) continue;
      // The last column and row are cut to the picture's real size.
      像素框 段{起 * 格边, 行 * 格边, std::min(列 * 格边, 宽), std::min((行 + 1) * 格边, 高)};
      auto 上面 = std::find_if(出.begin(), 出.end(),
                               [&](auto& 看) { return 看.下 == 段.上 && 看.左 == 段.左 && 看.右 == 段.右; });
      if (上面 == 出.end())
        出.push_back(段);
      else
        上面->下 = 段.下;
    }
  return 出;
}
