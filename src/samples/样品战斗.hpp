/*
 * Declares a component that readies a party at start and offers two fights.
 */
#pragma once
#include "../platform/组件.hpp"
#include <vector>

class 敌人配置;
class 消耗品配置;
class 酒馆NPC配置;

// 战斗画面的样品：一支练过的队伍，按一下就遇上小怪或首领。
class 样品战斗 : public 组件 {
public:
  std::vector<const 酒馆NPC配置*> 队伍;
  std::vector<const 敌人配置*> 小怪, 首领;
  std::vector<const 消耗品配置*> 药;
  // Members below this level gain experience until they reach it.
  int 等级 = 9;
  字段表(队伍, 小怪, 首领, 药, 等级)

  void 遇上小怪();
  void 遇上首领();
  操作表(遇上小怪, 遇上首领)

protected:
  void 开始时() override;
};
