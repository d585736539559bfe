#include "BUFF配置.hpp"
#include "容器品质权重配置.hpp"
#include "容器物品列表配置.hpp"
#include "容器类型权重配置.hpp"
#include "容器配置.hpp"
#include "开局立绘配置.hpp"
#include "引导配置.hpp"
#include "成就配置.hpp"
#include "技能卷轴.hpp"
#include "技能配置.hpp"
#include "掉率配置.hpp"
#include "敌人模板配置.hpp"
#include "敌人配置.hpp"
#include "普攻特效配置.hpp"
#include "消耗品配置.hpp"
#include "物品配置.hpp"
#include "皮肤库.hpp"
#include "职业配置.hpp"
#include "被动效果.hpp"
#include "装备配置.hpp"
#include "角色表情表.hpp"
#include "词条配置.hpp"
#include "转职卷轴.hpp"
#include "迷宫全局配置.hpp"
#include "酒馆NPC配置.hpp"
#include "配方配置.hpp"
#include "钓鱼小游戏配置.hpp"
#include "食材配置.hpp"
#include "音效库配置.hpp"
#include "../platform/骨骼动画.hpp"
#include "魔导器配置.hpp"
#include "魔导晶片配置.hpp"

// 数据文件里能写的记录，与它们名字所在的字段。各类互相引用，读入时需要彼此的全貌，所以登记在一处。

登记资产(物品配置, 物品名)
登记资产(装备配置, 物品名)
登记资产(消耗品配置, 物品名)
登记资产(食材配置, 物品名)
登记资产(技能卷轴, 物品名)
登记资产(转职卷轴, 物品名)
登记资产(魔导晶片配置, 物品名)
登记资产(词条配置, 词条名称)
登记资产(配方配置, 配方名称)

登记资产(技能配置, 技能名称)
登记资产(职业配置, 职业名称)
登记资产(BUFF配置, buff名称)
登记资产(被动效果, 被动效果名称)
登记资产(敌人配置, 名称)
登记资产(敌人模板配置)
登记资产(普攻特效配置)
登记资产(战斗表情库)
登记资产(角色表情表)

登记资产(迷宫全局配置)
登记资产(容器品质权重配置)
登记资产(容器类型权重配置)
登记资产(容器物品列表配置)
登记资产(容器配置)
登记资产(掉率配置)
登记资产(钓鱼小游戏配置)
登记资产(魔导器配置, 魔导器名称)
登记资产(成就配置, 成就名称)

登记资产(酒馆NPC配置, NPC名称)
登记资产(皮肤库)
登记资产(开局立绘配置)
登记资产(引导配置)
登记资产(音效库配置)
