/*
 * Shows whether an answer is chosen, through the background colour and a marker.
 */
#include "开局问题行逻辑.hpp"
#include "../platform/图像.hpp"
#include "../platform/节点.hpp"
#include "../platform/若有.hpp"

登记组件(开局问题行逻辑)

void 开局问题行逻辑::刷新选中(bool 选中) {
  若有::设颜色(底色, 选中 ? 色彩{0.74f, 0.55f, 0.18f, 1} : 色彩{0.24f, 0.26f, 0.34f, 1});
  若有::显示(选中标记, 选中);
}
