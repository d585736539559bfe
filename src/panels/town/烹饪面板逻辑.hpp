#pragma once
#include "../../platform/组件.hpp"

class 容器类;

// 营火上的锅：放进食材，看效果，煮成一顿饭。
class 烹饪面板逻辑 : public 组件 {
public:
  bool 允许关闭面板() const;  // 锅里还有食材时答 假，并告诉玩家

  句柄<容器类> 食材容器;
  字段表(食材容器)
};
