/*
 * Collects the child buttons as tabs and keeps the selected index, the backgrounds and the visible
 * page in step.
 */
#include "页签栏.hpp"
#include "../platform/图像.hpp"
#include "../platform/控件.hpp"
#include "../platform/节点.hpp"
#include "../platform/若有.hpp"
#include "../platform/资源.hpp"

登记组件(页签栏)

void 页签栏::启用时() {
  横排::启用时();
  // Filled only once; enabling again would otherwise add a second listener to the same buttons.
  if (各签.empty())
    for (节点* 子 : 本节点()->子节点())
      if (auto* 签 = 子->取<按钮>()) {
        // The index is captured before the button is stored, so the third button found gets 2.
        签->点击.加听([this, 位 = int(各签.size())] { 选(位); });
        各签.emplace_back(签);
      }
  显出();
}

void 页签栏::选(int 位) {
  if (位 == 选中_) return;
  静默选(位);
  // A negative index becomes a huge size_t and fails the bound check. The lists on the newly shown
  // page go back to position 1.
  if (节点* 页 = size_t(位) < 各页.size() ? 各页[size_t(位)].取() : nullptr)
    for (auto* 列表 : 页->向下全部<滚动视图>(true)) 列表->设竖位置(1);
  // Comes last, so listeners already see the new selection and page.
  变化(位);
}

void 页签栏::静默选(int 位) {
  选中_ = 位;
  显出();
}

void 页签栏::显出() {
  if (!选中底) 选中底 = 资源::取精灵("精灵/界面/页签选中");
  if (!未选中底) 未选中底 = 资源::取精灵("精灵/界面/页签未选中");
  for (size_t 位 = 0; 位 < 各签.size(); ++位)
    if (各签[位]) 若有::设精灵(各签[位]->本节点()->取<图像>(), int(位) == 选中_ ? 选中底 : 未选中底);
  for (size_t 位 = 0; 位 < 各页.size(); ++位) 若有::显示(各页[位], int(位) == 选中_);
}
