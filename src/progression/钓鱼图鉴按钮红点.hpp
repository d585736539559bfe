/*
 * Declares the component that shows claimable collection rewards on the button with a pulsing dot.
 */
#pragma once
#include "../platform/节点.hpp"

// 图鉴按钮上的红点：有奖励可领时一起一伏。图标须是另一个节点，这里会开关它。
class 钓鱼图鉴按钮红点 : public 组件 {
public:
  句柄<节点> 红点图标;
  字段表(红点图标)
  void 刷新红点();

protected:
  void 启用时() override;
  void 停用时() override;

private:
  void 停止呼吸();
  int 听号 = 0;
  bool 呼吸中 = false;
};
