/*
 * Rolls a length for a size class and sorts a length back into its class, using 兜底范围 for unknown
 * names.
 */
#include "鱼尺寸表.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "鱼表数据.hpp"

鱼尺寸表::范围 鱼尺寸表::取范围(std::string_view 鱼名) {
  auto* 鱼 = 鱼表数据::取(鱼名);
  return 鱼 ? 范围{鱼->最小, 鱼->最大} : 兜底范围;
}

int 鱼尺寸表::掷长度(std::string_view 鱼名, int 尺寸档) {
  auto [最小, 最大] = 取范围(鱼名);
  int 档 = 数值::夹(尺寸档, 0, 2), 跨 = 最大 - 最小;
  // For 10..60 the classes start at 10, 27 and 44, matching 体长档.
  int 低 = 档 == 0 ? 最小 : 最小 + 跨 * 档 / 3 + 1;
  return 随机::整数(低, 最小 + 跨 * (档 + 1) / 3 + 1);
}

int 鱼尺寸表::体长档(std::string_view 鱼名, int 厘米) {
  auto [最小, 最大] = 取范围(鱼名);
  int 长出 = 厘米 - 最小, 跨 = 最大 - 最小;
  return 长出 <= 跨 / 3 ? 0 : 长出 <= 跨 * 2 / 3 ? 1 : 2;
}
