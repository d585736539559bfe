/*
 * The look of one answer row; the choice itself is not kept here.
 */
#pragma once
#include "../platform/组件.hpp"

class 图像;

// 新游戏面板上的一个答案；文字写在模板里。
class 开局问题行逻辑 : public 组件 {
public:
  void 刷新选中(bool 选中);

  句柄<图像> 底色;
  句柄<节点> 选中标记;
  字段表(底色, 选中标记)
};
