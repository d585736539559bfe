/*
 * Writes one requirement and colours it by completion; progress is capped, so 12 of 5 shows 5/5.
 */
#include "转职需求行逻辑.hpp"
#include "../../data/转职需求工具.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"

登记组件(转职需求行逻辑)

void 转职需求行逻辑::初始化(const 转职需求行& 要求) {
  若有::设文本(文本, ::文本::格式("{0}（{1}/{2}）", 要求.文本, std::min<int64_t>(要求.当前, 要求.需要), 要求.需要));
  若有::设颜色(文本, 要求.达成() ? 达成色 : 未达成色);
}
