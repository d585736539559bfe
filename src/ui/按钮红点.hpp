/*
 * Declares the base for red dots: subclasses say whether something is claimable and which
 * broadcast signals a change.
 */
#pragma once
#include "../platform/多播.hpp"
#include "../platform/节点.hpp"

// 按钮上的红点：有东西在等玩家时一起一伏。图标须是另一个节点，这里会开关它。
class 按钮红点 : public 组件 {
public:
  句柄<节点> 红点图标;
  字段表(红点图标)
  void 刷新红点();

protected:
  virtual bool 有可领的() const = 0;
  virtual 多播<>& 状态变化() const = 0;  // 每次通知都重看一遍
  void 启用时() override;
  void 停用时() override;

private:
  void 停止呼吸();
  int 听号 = 0;
  bool 呼吸中 = false;
};
