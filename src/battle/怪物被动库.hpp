/*
 * Maps a dungeon name to its pool of monster passives, rolls an enemy's share and describes each;
 * static functions with no stored state.
 */
#pragma once
#include <string>
#include <string_view>
#include <vector>

// 每个副本的怪物被动池、每个被动给玩家看的说明，以及一只敌人掷出的被动。
class 怪物被动库 {
public:
  static constexpr float 普通怪概率 = 0.4f;
  static constexpr int BOSS被动条数 = 3;

  static std::string_view 归一副本名(std::string_view 副本名称);
  static std::vector<std::string> 取副本池(std::string_view 副本名称);
  // 有固定被动时只用它；否则按等阶从池里抽。
  static std::vector<std::string> 掷被动(std::string_view 副本名称, int 怪物等阶, const std::vector<std::string>& 固定被动);
  static std::string 取说明(std::string_view 被动名称);
};
