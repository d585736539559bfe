/*
 * Holds the settings and saved state for burning away a fallen enemy's picture. The original
 * material and opacity are kept because the cell is used again.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/协程.hpp"
#include "../../platform/组件.hpp"
#include <memory>
#include <string_view>

class 图像;
class 材质;
class 画布组;

// 倒下的敌人从立绘上烧去：刀剑留下暗红的灰，法术留下紫的。烧完藏起整格，并把它恢复原样，好给下一个人用。
class 死亡溶解效果 : public 组件 {
public:
  float 时长 = 1;
  float 尾部整格淡出占比 = 0.25f;
  float 溶解粒度 = 0.055f, 溶解边缘宽度 = 0.05f;
  色彩 灰烬色{0.6f, 0.06f, 0.06f, 1};
  float 法术时长 = 1.15f, 法术溶解粒度 = 0.075f;
  色彩 法术灰烬色{0.45f, 0.28f, 1, 1};
  字段表(时长, 尾部整格淡出占比, 溶解粒度, 溶解边缘宽度, 灰烬色, 法术时长, 法术溶解粒度, 法术灰烬色)

  void 应用击杀类型(std::string_view 伤害类型);  // 空与"物理"不改变什么
  void 开始播放(图像* 目标卡图);
  bool 正在播放() const { return 播放协程.进行中(); }
  float 剩余时间() const;
  void 复位();  // 停下并恢复原样；这一格仍然显示

protected:
  void 停用时() override { 复位(); }  // 战斗半途散了场，不能留下烧了一半的格子

private:
  协程 播放流程();
  void 还原();

  句柄<图像> 卡图;
  std::shared_ptr<材质> 原材质, 溶解材质;
  句柄<画布组> 整格组;
  // Tells a canvas group added here from one the cell already had, which must not be removed.
  bool 自建整格组 = false;
  float 原整格透明度 = 1, 已播时间 = 0, 目标时长 = 1;
  协程句柄 播放协程;
};
