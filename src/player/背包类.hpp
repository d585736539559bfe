/*
 * Holds the four carried bags and how many cells each has; items in them are shared pointers, so
 * other holders may keep the same object.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/组件.hpp"
#include <array>
#include <memory>

class 物品实例;
enum class 物品类型;

// 随身的四个袋子。每袋是一片固定列数的格子，逐行从 0 编号，只有前 N 格存在，末行可能不满。
class 背包类 : public 组件 {
public:
  列表<std::shared_ptr<物品实例>> 通用袋;
  列表<std::shared_ptr<物品实例>> 消耗品袋;  // 连同技能晶石、转职晶石
  列表<std::shared_ptr<物品实例>> 食材袋;
  列表<std::shared_ptr<物品实例>> 装备袋;

  // 由 玩家数据::同步背包容量 从背包魔导器得出
  int 通用格子数 = 0;
  int 装备格子数 = 0;
  int 消耗品格子数 = 0;
  int 食材格子数 = 0;

  // 各处走遍四袋时的次序：通用、消耗品、食材、装备。表是同一张，改动当场生效。
  std::array<列表<std::shared_ptr<物品实例>>, 4> 四袋() const { return {通用袋, 消耗品袋, 食材袋, 装备袋}; }

  struct 袋 {
    列表<std::shared_ptr<物品实例>> 物品;
    int 格数;
    int 每行格数;
  };
  // Indexes the result of 各袋, in the same order as 四袋.
  enum 袋号 { 通用, 消耗品, 食材, 装备 };
  std::array<袋, 4> 各袋() const;            // 按 袋号
  static 袋号 对应袋(::物品类型 物品类型);  // 先放这里；放不下的再放 通用
};
