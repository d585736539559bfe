/*
 * Ties the button's dot to 钓鱼图鉴奖励's check and signal.
 */
#include "钓鱼图鉴按钮红点.hpp"
#include "钓鱼图鉴奖励.hpp"

登记组件(钓鱼图鉴按钮红点)

bool 钓鱼图鉴按钮红点::有可领的() const { return 钓鱼图鉴奖励::有可领奖励(); }
多播<>& 钓鱼图鉴按钮红点::状态变化() const { return 钓鱼图鉴奖励::状态变化; }
