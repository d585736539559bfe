#pragma once
#include <string>

struct 战斗事件参数;

// 上一场战斗里谁做了什么：战斗中累计，结算时定下来，到下一场结算为止都能看。
class 战后结算数据 {
public:
  static void 开始本场();
  static void 累计(const 战斗事件参数& e);
  static void 结算本场(const std::string& 敌人标题, const std::string& 日志);
};
