/*
 * Defines a skill as data: costs, cooldown, targets, passive trigger, damage and presentation.
 * Damage is written either as arrays for each hit or as a list of effect steps, and a list that is
 * not empty replaces the arrays. Callers pass a level to the getters, which use a default when the
 * table for it is empty.
 */
#pragma once
#include "技能演出配置.hpp"
#include "战斗效果行.hpp"
#include "../platform/资源.hpp"

// 一个技能的定义。按等级的数组在 等级 - 1 处读取，越界时取首尾。
class 技能配置 : public 数据资产 {
public:
  std::string 技能名称;
  const 精灵* 技能图标 = nullptr;
  std::string 技能说明;
  int 最高等级 = 0;
  技能品阶 品阶 = 技能品阶::基础;
  元素属性 属性 = 元素属性::无;
  int 目标个数 = 0;  // 只写进说明，不会多打一个
  技能类型 类型 = 技能类型::主动攻击;
  bool 仅副本技能 = false;  // 只在探索时使用，不登记为战斗被动
  技能流派 流派 = 技能流派::无;
  技能距离 距离 = 技能距离::无;
  std::vector<const BUFF配置*> 附带BUFF;  // 给施法者；写了 效果步骤 就不看
  技能目标 目标 = 技能目标::单个敌人;
  std::vector<战斗效果行> 效果步骤;
  std::string 训练属性;
  int 训练每级数值 = 0;
  bool 经验到满级 = false;  // 否则经验最多升到 10 级
  回调点 被动触发点 = 回调点::攻击开始;
  bool 被动概率触发 = false;
  int 被动概率百分比 = 100;
  bool 被动限制技能品阶 = false;
  技能品阶 被动所需品阶 = 技能品阶::基础;
  技能演出配置 演出;
  bool 命中震动 = false;
  std::vector<int> 攻击次数;        // 这三栏写了 效果步骤 就不看：打几下，写几行 直接伤害
  std::vector<float> 物理倍率;      // 按段
  std::vector<float> 魔力倍率;      // 按段
  std::vector<float> 等级伤害倍率;  // 按等级：整次施放的总倍率
  std::vector<float> 等级效果倍率;
  std::string 技能效果;  // 没有代码读它
  std::vector<int> 魔力消耗;
  std::vector<int> 生命消耗;
  std::vector<int> 冷却回合;
  int 段数随机下限 = 0;
  // Above 0, the number of hits is rolled, with the lower limit raised to at least 1.
  int 段数随机上限 = 0;  // 0 = 段数固定
  std::vector<int> 通用数值表;
  // With 固定魔力, 实际魔力消耗 reads 消耗数值表 and, when that is empty, 消耗数值. The other modes read 魔力消耗.
  技能消耗模式 消耗模式 = 技能消耗模式::无消耗;
  int 消耗数值 = 0;
  std::vector<int> 消耗数值表;

  字段表继承(数据资产, 技能名称, 技能图标, 技能说明, 最高等级, 品阶, 属性, 目标个数, 类型, 仅副本技能, 流派, 距离, 附带BUFF, 目标, 效果步骤, 训练属性,
         训练每级数值, 经验到满级, 被动触发点, 被动概率触发, 被动概率百分比, 被动限制技能品阶, 被动所需品阶, 演出, 命中震动, 攻击次数, 物理倍率, 魔力倍率,
         等级伤害倍率, 等级效果倍率, 技能效果, 魔力消耗, 生命消耗, 冷却回合, 段数随机下限, 段数随机上限, 通用数值表, 消耗模式, 消耗数值, 消耗数值表)

  int 等级上限() const;      // 1..15
  int 经验等级上限() const;  // 只靠经验能到的等级

  static int 按等级取(const std::vector<int>& 数组, int 技能等级, int 默认值);
  static float 按等级取浮点(const std::vector<float>& 数组, int 技能等级, float 默认值);
  int 获取魔力消耗(int 技能等级) const { return 按等级取(魔力消耗, 技能等级, 0); }
  int 获取生命消耗(int 技能等级) const { return 按等级取(生命消耗, 技能等级, 0); }
  // The default is 1, not 0, so a skill without a cooldown table still reports one turn.
  int 获取冷却回合(int 技能等级) const { return 按等级取(冷却回合, 技能等级, 1); }
  int 取消耗数值(int 技能等级) const { return 按等级取(消耗数值表, 技能等级, 消耗数值); }
  int 实际魔力消耗(int 技能等级) const;
  int 取通用数值(int 技能等级, int 默认值) const { return 按等级取(通用数值表, 技能等级, 默认值); }

  int 掷随机段数() const;  // 0 = 段数固定
  // The level is ignored here; multiply by 伤害倍率缩放 to include growth with level.
  float 获取物理倍率(int 技能等级, int 段索引) const;
  float 获取魔力倍率(int 技能等级, int 段索引) const;
  float 基础总倍率() const;
  float 总伤害倍率(int 技能等级) const;
  float 伤害倍率缩放(int 技能等级) const;  // 乘在每一段上，使各段合计为 等级伤害倍率
  float 效果倍率(int 技能等级) const { return 按等级取浮点(等级效果倍率, 技能等级, 1); }
};
