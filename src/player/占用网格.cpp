/*
 * Finds room for items on a row-by-row table of taken cells. Construction marks the missing cells
 * of a short last row and then the items already placed. A search scans the whole grid upright
 * before trying it turned, takes the cells it finds, and returns a result that touches the item
 * only when 安放 is called.
 */
#include "占用网格.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"

static 占地 默认占地(const 物品配置& 物品) { return {std::max(物品.默认宽度, 1), std::max(物品.默认高度, 1)}; }

占地 占用网格::所占(const 物品实例& 物品) {
  占地 默认 = 物品.数据 ? 默认占地(*物品.数据) : 占地{};
  return 物品.是否旋转 ? 默认.转() : 默认;
}

// Rows round up: 12 cells at 5 per row give 3 rows and 15 entries. All begin taken, and the first
// 12 are then freed.
占用网格::占用网格(int 每行格数, int 格数)
    : 列数(每行格数), 行数(std::max(格数 + 每行格数 - 1, 0) / 每行格数), 空格(std::max(格数, 0)), 占着(size_t(行数 * 列数), true) {
  std::fill_n(占着.begin(), 空格, false);
}

占用网格::占用网格(int 每行格数, int 格数, const 物品表& 已放, const 物品实例* 不算) : 占用网格(每行格数, 格数) {
  for (auto& 物品 : 已放.全部())
    if (物品 && 物品.get() != 不算) 占住(*物品);
}

void 占用网格::占住(const 物品实例& 物品) {
  if (物品.已放置()) 占住({物品.起始行, 物品.起始列}, 所占(物品));
}

void 占用网格::占住(格位 处, 占地 地) {
  for (int 行 = 处.行; 行 < std::min(处.行 + 地.高, 行数); ++行)
    for (int 列 = 处.列; 列 < std::min(处.列 + 地.宽, 列数); ++列) {
      char& 格 = 占着[size_t(行 * 列数 + 列)];
      // Only a cell that was still free lowers the count, so overlapping items are not subtracted
      // twice.
      空格 -= !格;
      格 = true;
    }
}

bool 占用网格::空着(格位 处, 占地 地) const {
  for (int 行 = 处.行; 行 < 处.行 + 地.高; ++行)
    for (int 列 = 处.列; 列 < 处.列 + 地.宽; ++列)
      if (占着[size_t(行 * 列数 + 列)]) return false;
  return true;
}

std::optional<格位> 占用网格::搜寻网格空位(占地 地) const {
  // These bounds keep 空着 inside the table; a footprint larger than the grid runs no iterations and
  // finds nothing.
  for (int 行 = 0; 行 <= 行数 - 地.高; ++行)
    for (int 列 = 0; 列 <= 列数 - 地.宽; ++列)
      if (空着({行, 列}, 地)) return 格位{行, 列};
  return std::nullopt;
}

std::optional<占用网格::空位> 占用网格::占一处(const 物品配置& 物品) {
  占地 直放 = 默认占地(物品);
  for (bool 旋转 : {false, true}) {
    // A square covers the same cells when turned, so a second scan could not succeed.
    if (旋转 && 直放.宽 == 直放.高) break;
    占地 地 = 旋转 ? 直放.转() : 直放;
    if (auto 处 = 搜寻网格空位(地)) {
      占住(*处, 地);
      return 空位{*处, 地, 旋转};
    }
  }
  return std::nullopt;
}

void 占用网格::空位::安放(物品实例& 物品) const {
  // The item has no container component yet, and it counts as seen since it does not pass through
  // the reveal.
  物品.所属容器 = {};
  物品.是否揭示 = true;
  物品.起始行 = 处.行;
  物品.起始列 = 处.列;
  物品.是否旋转 = 旋转;
  物品.当前宽度 = 地.宽;
  物品.当前高度 = 地.高;
}
