#pragma once
#include "../../platform/组件.hpp"
#include <string_view>

class 图像;

// 倒下的敌人从立绘上烧去：刀剑留下暗红的灰，法术留下紫的。烧完藏起整格，并把它恢复原样。
class 死亡溶解效果 : public 组件 {
public:
  void 应用击杀类型(std::string_view 伤害类型);
  void 开始播放(图像* 目标卡图);
  bool 正在播放() const;
  float 剩余时间() const;
  void 复位();  // 停下并恢复原样；这一格仍然显示

  字段表()
};
