/*
 * Declares the chip variant of the gambling panel, with a cost of its own and no further filter on
 * what can be drawn.
 */
#pragma once
#include "赌博面板.hpp"

// 花金币赌一块魔导晶片。
class 晶片赌博面板逻辑 : public 赌博面板 {
public:
  晶片赌博面板逻辑();

  int 赌博费用 = 500;
  字段表继承(赌博面板, 赌博费用)

protected:
  std::string 境界说法() const override { return "随机"; }
  int 基础费用() const override { return 赌博费用; }
  bool 抽得到(const 物品配置&) const override { return true; }
  void 定品质(物品实例& 抽到的, int 品质) const override;
  std::string 说明(const 物品实例& 抽到的) const override;
};
