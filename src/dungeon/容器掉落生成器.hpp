/*
 * Declares the static entry points for container loot: 生成容器掉落 returns a whole list, 生成一件 a single
 * item.
 */
#pragma once
#include "../data/枚举.hpp"
#include "../platform/列表.hpp"
#include <memory>

class 物品实例;

// 往容器里装东西：件数、种类、品阶随容器等级、季节与队伍的幸运。
class 容器掉落生成器 {
public:
  static 容器等级 随机容器等级(int 普通容器权重, int 普通宝箱权重, int 华丽宝箱权重);
  static int 随机掉落数量(容器等级 等级);
  static 列表<std::shared_ptr<物品实例>> 生成容器掉落(容器等级 等级, int 额外数量, int 境界上限);
  static std::shared_ptr<物品实例> 生成一件(容器等级 等级, int 境界上限);  // 未揭示；没有合适的时为空
  static float 队伍幸运总和();
};
