/*
 * Maps each animation name to its length in seconds.
 */
#pragma once
#include "../platform/资源.hpp"
#include <map>

// 特效动画的替身：播放只需要知道每个动画多长。
class 骨骼数据 : public 数据资产 {
public:
  std::map<std::string, float> 动画秒数;

  字段表继承(数据资产, 动画秒数)
};
