/*
 * Fills in the notice at creation and shows it only when 目录::写不了() is not empty.
 */
#include "存不了提示.hpp"
#include "../platform/文件.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/节点.hpp"
#include "../platform/若有.hpp"

登记组件(存不了提示)

void 存不了提示::创建时() {
  若有::设文本(说明, "存档写不进去：开始不了新游戏，接着玩也留不下进度。\n" + 目录::写不了());
  本节点()->显示(!目录::写不了().empty());
}
