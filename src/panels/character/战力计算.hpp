/*
 * Rates fighters with a single number. The values of a team member or an enemy go into 输入, 核心
 * turns them into a rating by way of the weights, and team and dungeon ratings use the same scale.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/对象.hpp"
#include <vector>

class 人物数据;
class 副本数据类;
class 敌人配置;

// 把一名战斗者概括成一个整数；队员、怪物、队伍、副本用同一条公式，可以相互比较。
class 战力计算 {
public:
  static constexpr double 生命权重 = 1;
  static constexpr double 防御折算 = 0.001;  // 每点防御给生命项加千分之一
  static constexpr double 攻击权重 = 3;
  static constexpr double 魔力权重 = 0.2;
  static constexpr double 速度权重 = 6;
  static constexpr double 命中闪避权重 = 0.8;
  static constexpr double 暴击率权重 = 60;
  static constexpr double 暴击伤害权重 = 3;
  static constexpr double 抗性权重 = 0.5;
  static constexpr double 异常命中权重 = 0.5;
  static constexpr double 百分点权重 = 30;
  static constexpr double 穿透权重 = 1.5;
  static constexpr double 护盾权重 = 0.5;
  static constexpr double 汲取权重 = 2;
  static constexpr double 元素权重 = 10;
  static constexpr double 普攻伤害权重 = 15;
  static constexpr double 推荐系数 = 1;
  static constexpr int 敌人命中率加成 = 10;
  static constexpr int 敌人暴击率 = 5;

  // 百分比一律是整百分点。
  struct 输入 {
    // The fields start at 0, so a caller fills in just what its fighter has. A rate of 15 percent
    // is written 15, not 0.15.
    int 生命上限 = 0, 魔力上限 = 0;
    int 物理攻击力 = 0, 魔法攻击力 = 0, 物理攻击加成 = 0, 魔法攻击加成 = 0;
    int 防御 = 0, 行动速度 = 0, 命中值 = 0, 闪避值 = 0;
    int 暴击率 = 0, 暴击伤害 = 0, 异常抗性 = 0, 异常命中 = 0;
    int 命中率加成 = 0, 闪避率加成 = 0, 格挡率 = 0, 物理减伤 = 0, 魔法减伤 = 0;
    int 物理穿透 = 0, 魔法穿透 = 0, 护盾值 = 0, 生命汲取 = 0, 魔力汲取 = 0;
    int 火伤 = 0, 水伤 = 0, 风伤 = 0, 土伤 = 0, 光伤 = 0, 暗伤 = 0;
    int 火减 = 0, 水减 = 0, 风减 = 0, 土减 = 0, 光减 = 0, 暗减 = 0;
    int 普通攻击伤害加成 = 0;
  };

  static int 核心(const 输入& v);
  static int 人物战力(const 人物数据* 人物);
  static int 敌人战力(const 敌人配置* 敌人);
  static int 队伍战力(const 列表<句柄<人物数据>>& 队伍);  // 前三名在场的
  static 列表<句柄<人物数据>> 当前预估队伍();
  // The estimated team is worked out anew on each call; nothing is cached here.
  static int 当前队伍战力() { return 队伍战力(当前预估队伍()); }
  static int 副本推荐战力(const 副本数据类* 副本);
  // The sum stays a double, unlike the finished ratings, which are int.
  static double 最强N只合计(const std::vector<const 敌人配置*>& 池, int 数量);
};
