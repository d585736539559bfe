/*
 * Shows one battle attribute and opens its explanation on a click.
 */
#include "战斗属性行逻辑.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"
#include "人物属性面板逻辑.hpp"

登记组件(战斗属性行逻辑)

void 战斗属性行逻辑::初始化(人物属性面板逻辑* 面板, const std::string& 名称, const std::string& 值) {
  若有::设文本(名称文本, 名称);
  刷新数值(值);
  // The value is read from the label at click time, so a later 刷新数值 is reflected; the panel's
  // handle is tested before use.
  若有::点击时(查看按钮, [this, 面板 = 句柄(面板), 名称] {
    if (面板) 面板->显示属性说明(名称, 值文本 ? 值文本->文本() : "");
  });
}

void 战斗属性行逻辑::刷新数值(const std::string& 值) { 若有::设文本(值文本, 值); }
