/*
 * Declares a skill list component that holds its 战斗菜单 by value.
 */
#pragma once
#include "../../battle/controller/战斗菜单.hpp"
#include "../../platform/组件.hpp"

// 探索中能施展的技能，会的人各占一行。一显示就重列。
class 探险技能面板 : public 组件 {
public:
  句柄<节点> 分组标题模板;
  字段表(分组标题模板)

protected:
  void 创建时() override;
  void 启用时() override;

private:
  战斗菜单 菜单;
};
