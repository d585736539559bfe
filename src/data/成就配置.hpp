/*
 * Defines one achievement: the event it counts, whether counts add up or the largest value is
 * kept, the target to reach and the rewards.
 */
#pragma once
#include "../platform/资源.hpp"

枚举(成就统计方式, 累计次数, 取最大值)

class 成就配置 : public 数据资产 {
public:
  std::string 成就名称;
  const 精灵* 图标 = nullptr;
  std::string 描述;
  std::string 事件名称;  // 所统计的事件
  成就统计方式 统计方式 = 成就统计方式::累计次数;
  int 目标数值 = 1;
  int 奖励贤者之石 = 10;
  std::string 关联副本名;
  std::string 奖励职业名称;
  std::string 奖励称号名称;
  bool 需要单人 = false;
  bool 需要隐藏BOSS = false;
  int 排序 = 0;

  字段表继承(数据资产, 成就名称, 图标, 描述, 事件名称, 统计方式, 目标数值, 奖励贤者之石, 关联副本名, 奖励职业名称, 奖励称号名称, 需要单人, 需要隐藏BOSS, 排序)
};
