/*
 * Declares the popup that sets the lowest grade picked up by take-all.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <vector>

class 按钮;
struct 精灵;

// 全拿只拿哪个品阶以上的。
class 全拿设置弹窗逻辑 : public 组件 {
public:
  // Set on enabling; a handle, so it must be tested before use.
  static inline 句柄<全拿设置弹窗逻辑> 当前;
  static 全拿设置弹窗逻辑* 打开();  // 已开着时答那一个；造不出来时为空

  void 点击品阶(int 值);  // 0 = 不限
  void 点关闭() { 关闭(); }
  void 关闭();

  std::vector<句柄<按钮>> 品阶按钮组;
  const 精灵 *未选中精灵 = nullptr, *选中精灵 = nullptr;
  字段表(品阶按钮组, 未选中精灵, 选中精灵)
  操作表(点击品阶, 点关闭)

protected:
  void 启用时() override { 当前 = this; }

private:
  void 刷新选中();
};
