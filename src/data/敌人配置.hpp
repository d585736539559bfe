/*
 * Defines an enemy as data: portrait, rank, weakness, base stats, passives, special drops and the
 * effects its attacks may add. BUFFs and passives are given by name, while items are linked by
 * pointer.
 */
#pragma once
#include "../platform/资源.hpp"

class 物品配置;

// 怪物的弱点。次序与 元素属性 不同。
枚举(属性, 火, 水, 风, 地, 光, 暗, 无)

class 敌人配置 : public 数据资产 {
public:
  std::string 名称;
  const 精灵* 立绘 = nullptr;
  int 怪物等阶 = 0;  // 大于 2 为首领
  int T级 = 0;
  // Starts as 火, so an enemy without a weakness needs 无 written out. Convert to 元素属性 by meaning,
  // not by number.
  属性 弱点属性 = 属性::火;
  int 最少物品数量 = 0;
  int 最多物品数量 = 0;
  bool 掉落按华丽宝箱 = false;
  int 基础生命 = 0;
  int 基础魔力 = 0;
  int 基础物攻 = 0;
  int 基础魔攻 = 0;
  int 基础防御 = 0;
  int 基础行动速度 = 0;
  int 基础命中 = 0;
  int 基础闪避 = 0;
  int 基础异常抗性 = 0;
  int 基础异常命中 = 0;
  std::vector<std::string> 固定被动;
  const 物品配置* 专属食材 = nullptr;
  int 专属食材概率 = 50;
  const 物品配置* 专属大红 = nullptr;
  int 专属大红概率 = 30;
  std::vector<std::string> 攻击附带减益;    // BUFF 名称
  std::vector<std::string> 攻击附带自增益;  // BUFF 名称
  int 攻击附带概率 = 30;

  字段表继承(数据资产, 名称, 立绘, 怪物等阶, T级, 弱点属性, 最少物品数量, 最多物品数量, 掉落按华丽宝箱, 基础生命, 基础魔力, 基础物攻, 基础魔攻, 基础防御,
         基础行动速度, 基础命中, 基础闪避, 基础异常抗性, 基础异常命中, 固定被动, 专属食材, 专属食材概率, 专属大红, 专属大红概率, 攻击附带减益, 攻击附带自增益,
         攻击附带概率)
};
