/*
 * Describes how a cast is shown: the effect to play, how it travels, its scale and when each hit
 * lands. Either a prefab or skeleton data counts as having an effect, and the same goes for the
 * hit effect. Hit times come from 命中延迟秒, and projectiles add 飞行时长 on top.
 */
#pragma once
#include "../platform/字段.hpp"

class 骨骼数据;

枚举(战斗特效方式, 落点, 飞行投射物)

枚举(战斗特效范围, 单体, 全体)

// 一次施放看起来怎样、每一段在第几秒命中。
class 技能演出配置 {
public:
  static constexpr float 全局缩放 = 1.0f;
  static constexpr float 敌方缩放倍率 = 1.35f;

  战斗特效方式 方式 = 战斗特效方式::落点;
  bool 启用 = false;  // 普通攻击的演出须启用
  const 模板* 特效预制体 = nullptr;
  const 骨骼数据* 特效数据 = nullptr;
  std::string 动画名;
  bool 循环播放 = false;
  bool 等动画播完 = true;
  战斗特效范围 范围 = 战斗特效范围::单体;
  bool 施法者也播放 = false;
  bool 翻转朝向 = false;
  float 飞行时长 = 0.6f;
  float 朝向偏移角度 = 0;
  const 模板* 命中特效预制体 = nullptr;
  const 骨骼数据* 命中特效数据 = nullptr;
  std::string 命中特效动画名;
  float 命中特效缩放倍率 = 1;
  float 缩放倍率 = 1;
  // Indexed by hit. When empty, hits land 0.35, 0.70, 1.05 seconds in, and a negative entry counts
  // as 0.
  std::vector<float> 命中延迟秒;
  float 播放保底秒 = 3;

  字段表(方式, 启用, 特效预制体, 特效数据, 动画名, 循环播放, 等动画播完, 范围, 施法者也播放, 翻转朝向, 飞行时长, 朝向偏移角度, 命中特效预制体,
      命中特效数据, 命中特效动画名, 命中特效缩放倍率, 缩放倍率, 命中延迟秒, 播放保底秒)

  bool 是飞行() const { return 方式 == 战斗特效方式::飞行投射物; }
  bool 是全体() const { return 范围 == 战斗特效范围::全体; }
  bool 有资源() const { return 特效预制体 || 特效数据; }
  bool 有命中资源() const { return 命中特效预制体 || 命中特效数据; }

  float 基础命中时刻(int 段索引) const;  // 从演出开始算起的秒
  float 命中时刻(int 段索引) const;      // 连同投射物的飞行
};
