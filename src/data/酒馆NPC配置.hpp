/*
 * Describes a companion who can be recruited: appearance, starting profession, level, skills,
 * talents and attributes.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/资源.hpp"

class 人物数据;
class 技能配置;
class 物品配置;
class 职业配置;

// 可以招募的伙伴。
class 酒馆NPC配置 : public 数据资产 {
public:
  std::string NPC名称;
  const 精灵* 立绘 = nullptr;
  const 精灵* 头像 = nullptr;
  性别类型 性别 = 性别类型::男;
  std::string 介绍;
  const 职业配置* 初始职业 = nullptr;
  int 初始等级 = 1;
  std::vector<const 技能配置*> 初始技能;
  天赋类型 天赋一 = 天赋类型::无;
  天赋类型 天赋二 = 天赋类型::无;
  float 体质 = 0;
  float 力量 = 0;
  float 敏捷 = 0;
  float 魔力 = 0;
  float 精神 = 0;
  float 幸运 = 0;
  // The definition of the favourite item itself, held by pointer.
  const 物品配置* 喜好礼物 = nullptr;
  int 邀请所需好感 = 100;

  字段表继承(数据资产, NPC名称, 立绘, 头像, 性别, 介绍, 初始职业, 初始等级, 初始技能, 天赋一, 天赋二, 体质, 力量, 敏捷, 魔力, 精神, 幸运, 喜好礼物,
         邀请所需好感)

  人物数据* 创建人物(节点* 父物体) const;
  std::string 职业说明() const;  // 加入时是什么职业、几级
};
