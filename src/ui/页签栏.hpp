/*
 * Declares a tab row whose buttons and pages are matched by position: tab 2 shows page 2.
 */
#pragma once
#include "../platform/事件槽.hpp"
#include "../platform/布局.hpp"
#include <vector>

class 按钮;
struct 精灵;

// 一排页签：记着选中哪一个，换底图，换的时候通知；给了各页的，只显示选中的那一页。
class 页签栏 : public 横排 {
public:
  页签栏() {
    均分 = true;
    间距 = 16;
  }
  int 选中() const { return 选中_; }
  void 选(int 位);      // 变化时当场通知
  // Changes the display without raising 变化 or moving the page's lists.
  void 静默选(int 位);

  事件槽<int> 变化;
  // May be shorter than the tab list; a tab without a page still changes selection.
  std::vector<句柄<节点>> 各页;
  const 精灵 *选中底 = nullptr, *未选中底 = nullptr;  // 空 = 精灵/界面/页签选中、页签未选中
  字段表继承(横排, 变化, 各页, 选中底, 未选中底)
  可缺(各页)
  操作表(选)

protected:
  void 启用时() override;

private:
  void 显出();
  int 选中_ = 0;
  std::vector<句柄<按钮>> 各签;  // 显示着的和藏着的都算位次
};
