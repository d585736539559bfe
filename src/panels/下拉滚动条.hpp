/*
 * Declares the pull-out scroll bar, which can follow several lists and open together with linked
 * bars. Enabling and disabling both hide it, so it starts out closed.
 */
#pragma once
#include "../platform/组件.hpp"
#include <vector>

class 滚动条;
class 滚动视图;

// 物品列表旁抽得出来的滚动条：手里拖着东西时列表不能滑，它自己弹出来代劳；平时由玩家按出来。
// 游戏里没有一处摆着它：列表都自己带着滚动条。
class 下拉滚动条 : public 组件 {
public:
  句柄<滚动条> 滑动条;
  std::vector<句柄<滚动视图>> 目标视图组;    // 跟随其中第一个显示着的
  std::vector<句柄<节点>> 落点穿透物体;      // 拖着东西经过它们时，当作没有挡住下面的格子
  std::vector<句柄<下拉滚动条>> 联动滚动条;  // 一同出入
  字段表(滑动条, 目标视图组, 落点穿透物体, 联动滚动条)
  操作表(显示)

  void 显示();  // 按一下出来，再按一下收起
  bool 属于落点穿透物体(const 节点* 命中) const;

protected:
  void 创建时() override;
  void 启用时() override { 隐藏(); }
  void 停用时() override { 隐藏(); }
  void 每帧() override;

private:
  std::vector<下拉滚动条*> 全体();  // 自己与联动的
  void 隐藏();
  void 展开();
  void 收起();
  滚动视图* 找视图() const;

  句柄<滚动视图> 当前视图;  // 空 = 收着
  // Kept apart so that the end of a drag closes only what the drag opened.
  bool 手动打开 = false, 拖拽打开 = false;
};
