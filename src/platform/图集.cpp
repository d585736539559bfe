/*
 * Packs drawn images into shared pages and hands out the cached block for a key. On a miss 取 runs
 * the caller's callback, copies the result into a page with a one-pixel border, and widens that
 * page's pending-upload rows. Every 取 stamps the page with the frame counter that 新一帧 advances,
 * and 腾页 evicts by that stamp.
 */
#include "图集.hpp"
#include <algorithm>
#include <unordered_map>

namespace {
constexpr int 页边 = 512;
constexpr size_t 像素上限 = 8u << 20;  // 32 MB；超过时腾出最久没用的页

struct 键散列 {
  size_t operator()(const 图集::键& 谁) const {
    return size_t((谁.甲 * 0x9E3779B97F4A7C15u) ^ (谁.乙 * 0xC2B2AE3D27D4EB4Fu) ^ (谁.甲 >> 31));
  }
};

// 一层一层地排：放进高度最合适的一层，没有就另起一层。
struct 一页 {
  struct 层 {
    int y, 高, 用到;
  };
  贴图 图;
  std::vector<层> 各层;
  int 底 = 0;

  一页(int 宽, int 高) : 图(宽, 高) {}
  bool 排(int 宽, int 高, int& x, int& y) {
    层* 合适 = nullptr;
    for (auto& 看 : 各层)
      if (看.高 >= 高 && 看.用到 + 宽 <= 图.宽 && (!合适 || 看.高 < 合适->高)) 合适 = &看;
    // For a height of 12 the limit is 12 + 4 + 4 = 20: a taller layer is used only when no new
    // layer fits.
    bool 太浪费 = 合适 && 合适->高 > 高 + 高 / 3 + 4;
    if ((!合适 || 太浪费) && 底 + 高 <= 图.高 && 宽 <= 图.宽) {
      各层.push_back({底, 高, 0});
      底 += 高;
      合适 = &各层.back();
    }
    if (!合适) return false;
    x = 合适->用到;
    y = 合适->y;
    合适->用到 += 宽;
    return true;
  }
};

std::vector<std::unique_ptr<一页>> 各页;
std::unordered_map<图集::键, 图块, 键散列> 各块;
int64_t 帧 = 1;
uint32_t 末号 = 0;

void 腾页(size_t 还要) {
  auto 总 = [] {
    size_t 和 = 0;
    for (auto& 页 : 各页) 和 += 页->图.点.size();
    return 和;
  };
  while (总() + 还要 > 像素上限) {
    auto 最旧 =
        std::min_element(各页.begin(), 各页.end(), [](auto& 甲, auto& 乙) { return 甲->图.最近用 < 乙->图.最近用; });
    if (最旧 == 各页.end() || (*最旧)->图.最近用 >= 帧 - 1) return;  // 都正在用：宁可多占一点
    // Blocks point into the page, so they go first; a later 取 draws them again.
    std::erase_if(各块, [&](auto& 项) { return 项.second.页 == &(*最旧)->图; });
    各页.erase(最旧);
  }
}

一页& 放得下的页(int 宽, int 高, int& x, int& y) {
  for (auto& 页 : 各页)
    if (页->排(宽, 高, x, y)) return *页;
  // The sizes include the border, so an image 255 wide needs 257 and gets a page of exactly its
  // own size.
  bool 独占 = 宽 > 页边 / 2 || 高 > 页边 / 2;
  int 页宽 = 独占 ? 宽 : 页边, 页高 = 独占 ? 高 : 页边;
  腾页(size_t(页宽) * size_t(页高));
  各页.push_back(std::make_unique<一页>(页宽, 页高));
  各页.back()->排(宽, 高, x, y);
  return *各页.back();
}

图块 放入(const 图集::原图& 原) {
  const 像素图& 图 = 原.图;
  图块 块{nullptr, 0, 0, 图.宽, 图.高, 原.左, 原.上};
  int x, y;
  贴图& 页 = 放得下的页(图.宽 + 2, 图.高 + 2, x, y).图;
  for (int 行 = 0; 行 < 图.高; ++行) std::copy_n(图.行(行), 图.宽, 页.行(y + 1 + 行) + x + 1);
  // 待传止 at 0 means nothing is pending, so the old start is ignored then.
  页.待传起 = 页.待传止 ? std::min(页.待传起, y) : y;
  页.待传止 = std::max(页.待传止, y + 图.高 + 2);
  块.页 = &页;
  块.x = x + 1;
  块.y = y + 1;
  return 块;
}
}  // namespace

void (*贴图::释放显存)(void*) = nullptr;
贴图::贴图(int 宽, int 高) : 像素图(宽, 高), 号(++末号) {}
贴图::~贴图() {
  if (显存 && 释放显存) 释放显存(显存);
}
void 贴图::换身份() {
  号 = ++末号;
  待传起 = 0;
  待传止 = 高;
}

const 图块& 图集::取(const 键& 谁, const std::function<原图()>& 画出来) {
  auto 处 = 各块.find(谁);
  if (处 == 各块.end()) 处 = 各块.emplace(谁, 放入(画出来())).first;
  处->second.页->最近用 = 帧;
  return 处->second;
}

const 图块& 图集::白() {
  return 取({}, [] { return 原图{像素图(4, 4, 0xFFFFFFFF)}; });
}

void 图集::新一帧() { ++帧; }
int64_t 图集::现在() { return 帧; }
