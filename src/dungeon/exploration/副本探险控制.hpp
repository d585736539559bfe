#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"

class 人物数据;

// 副本场景里的一次探索。
class 副本探险控制 : public 组件 {
public:
  static 句柄<副本探险控制> 当前;  // 不在副本里时为空

  bool 正在战斗中() const { return false; }
  列表<句柄<人物数据>> 出战角色;  // 按队伍的位置

  字段表()

protected:
  void 创建时() override { 当前 = this; }
};
