#pragma once

class 物品实例;

// 公会的委托与商店。
class 公会管理器 {
public:
  static bool 任务需要物品(const 物品实例* 物品);  // 某个未完成的收购委托要它
};
