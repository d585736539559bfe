/*
 * Puts two groups of rows, tools and consumables, into one 战斗菜单, where an action can be wrapped by
 * 用.
 */
#pragma once
#include "../../battle/controller/战斗菜单.hpp"
#include "../../platform/组件.hpp"

// 随身的三件魔导器，以及背包里探索时用得上的东西。一显示就重列。
class 冒险道具面板 : public 组件 {
public:
  字段表()

protected:
  void 创建时() override;
  void 启用时() override;
  void 停用时() override;

private:
  void 收集魔导器行();
  void 收集消耗品行();
  std::function<void()> 用(std::function<void()> 做);  // 先收起这一块

  战斗菜单 菜单;
};
