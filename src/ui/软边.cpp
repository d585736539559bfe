/*
 * Fades two edge graphics once per frame, by how much content is hidden beyond either end.
 */
#include "软边.hpp"
#include "../platform/图形.hpp"
#include "../platform/控件.hpp"
#include "../platform/数值.hpp"
#include "../platform/节点.hpp"

登记组件(软边)

void 软边::帧末() {
  constexpr float 全显距离 = 90;
  auto* 列表 = 本节点()->取<滚动视图>();
  if (!列表 || !列表->内容) return;
  // With 45 units hidden and position 1, the lower edge gets 45 / 90 = 0.5 opacity and the upper
  // 0.
  float 藏着 = std::max(0.0f, 列表->内容->高() - 列表->内容->父()->高()), 位置 = 列表->竖位置();
  if (上边) 上边->设透明度(数值::夹一(藏着 * (1 - 位置) / 全显距离));
  if (下边) 下边->设透明度(数值::夹一(藏着 * 位置 / 全显距离));
}
