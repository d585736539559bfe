/*
 * Colours a row's background and name label by whether it is selected.
 */
#include "图鉴副本行逻辑.hpp"
#include "../platform/图像.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/若有.hpp"

登记组件(图鉴副本行逻辑)

void 图鉴副本行逻辑::设置选中(bool 选中) {
  若有::设颜色(底图, 选中 ? 选中底色 : 未选中底色);
  若有::设颜色(名称文本, 选中 ? 选中文字色 : 未选中文字色);
}
