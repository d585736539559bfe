/*
 * Registers the popup; opening answers null, so callers must cope without one.
 */
#include "全拿设置弹窗逻辑.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/控件.hpp"

登记组件(全拿设置弹窗逻辑)

// 未写：选择品阶
全拿设置弹窗逻辑* 全拿设置弹窗逻辑::打开() { return nullptr; }
void 全拿设置弹窗逻辑::点击品阶(int) {}
void 全拿设置弹窗逻辑::关闭() {}
