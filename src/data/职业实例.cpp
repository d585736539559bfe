/*
 * Turns gained experience into profession levels. 获得经验 scales the amount, then pays for one level
 * at a time until the rest is too small or the ceiling is reached.
 */
#include "职业实例.hpp"
#include "../dungeon/副本环境管理器.hpp"
#include "../platform/数值.hpp"
#include "../ui/事件系统.hpp"
#include "职业配置.hpp"

int 职业实例::等级上限() const { return 职业 ? 职业->职业等级上限() : 职业配置::基础职业等级上限; }

float 职业实例::阶级系数() const {
  switch (职业 ? 职业->阶级 : 职业阶级::基础) {
    case 职业阶级::一转: return 一转职业经验系数;
    case 职业阶级::二转: return 二转职业经验系数;
    case 职业阶级::三转: return 三转职业经验系数;
    default: return 基础职业经验系数;
  }
}

int 职业实例::升级所需经验() const {
  // Level 1 pays only the base: 600. A 三转 profession at level 2 pays 680 × 2.5 = 1700.
  int 级 = 等级 - 1;
  int 基础 = 职业基础升级经验 + 职业经验成长 * 级 + 职业经验平方成长 * 级 * 级;
  return std::max(1, 数值::向上取整(阶级系数() * float(基础)));
}

bool 职业实例::是否满级() const { return !职业 || 等级 >= 等级上限(); }

void 职业实例::升一级() {
  等级 += 1;
  事件系统::触发事件("职业_等级", 等级);
}

int 职业实例::获得经验(int 数量) {
  if (数量 <= 0 || 是否满级()) return 0;
  经验 = 数值::相加(经验, std::max(1, 数值::取整(副本环境管理器::职业经验倍率() * float(数量))));
  int 升级 = 0;
  // The price is read anew for each level. At multiplier 1, 1300 points on a new base profession
  // pay 600 and then 680, leaving level 3 with 20 over.
  while (!是否满级() && 经验 >= 升级所需经验()) {
    经验 -= 升级所需经验();
    升一级();
    ++升级;
  }
  if (是否满级()) 经验 = 0;
  return 升级;
}
