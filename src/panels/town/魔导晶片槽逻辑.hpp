/*
 * Declares a slot that knows its index and pictures, and takes its device type from the card above
 * it.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 图像;
class 物品实例;
class 魔导器卡片;
enum class 魔导器类型;
struct 精灵;

// 魔导器卡片上的一个晶片槽。
class 魔导晶片槽逻辑 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  魔导器类型 类型() const;  // 所在的卡片；不在卡片上的算背包
  物品 晶片() const;
  void 刷新(bool 已解锁);
  // 来源槽不为空时是两槽互换：两边都要合适。
  bool 能否拖拽放置(const 物品& 物, const 魔导晶片槽逻辑* 来源槽) const;

  int 槽位索引 = 0;
  句柄<图像> 底图, 晶片图标, 锁图标;
  const 精灵 *金色槽图 = nullptr, *普通槽图 = nullptr;
  字段表(槽位索引, 底图, 晶片图标, 锁图标, 金色槽图, 普通槽图)
};
