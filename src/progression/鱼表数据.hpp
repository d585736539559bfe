/*
 * Declares the table of fish and its lookups by name and by dungeon.
 */
#pragma once
#include "../data/鱼配置.hpp"

// 各副本出产的鱼。鱼以名字识别，全表不重名。
class 鱼表数据 {
public:
  struct 条目 {
    std::string_view 产地, 鱼名;
    int 品阶;
    int 最小, 最大;  // 体长，厘米
  };
  static const std::vector<条目>& 全部条目();
  // Null for an unknown name.
  static const 条目* 取(std::string_view 鱼名);

  static std::vector<鱼配置> 取副本鱼表(std::string_view 副本名);  // 不产鱼时为空
  static const std::vector<std::string>& 全部产地();               // 依副本的次序
};
