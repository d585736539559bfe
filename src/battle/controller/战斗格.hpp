#pragma once
#include "../../platform/组件.hpp"

class 人物数据;
class 战斗属性;

// 画面上的一格，画着一名战斗者：立绘与脸、血条、弱点、被动，以及他挨打、出手、烧尽的样子。
class 战斗格 : public 组件 {
public:
  void 设置敌人格(战斗属性* 单位);  // 倒下的烧尽，然后藏起这一格
  void 设置玩家格(战斗属性* 单位);
  void 设置探索角色格(人物数据* 人物);

  字段表()
};
