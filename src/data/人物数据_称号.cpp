/*
 * Looks up and changes the worn title; when player data exists, ownership is checked and the
 * former wearer is cleared and recalculated first.
 */
#include "人物数据.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/成就管理器.hpp"
#include "称号数据.hpp"

const 称号行* 人物数据::当前称号行() const { return 称号数据::取(称号名称); }

bool 人物数据::装备称号(const 称号行* 行) {
  if (!行 || 称号名称 == 行->名称) return false;
  if (auto* 玩家 = 玩家数据::Instance()) {
    if (!玩家->已拥有称号(行->名称)) return false;
    if (auto* 原佩戴者 = 玩家->称号装备者(行->名称)) {
      原佩戴者->称号名称.clear();
      原佩戴者->重新计算战斗属性();
    }
  }
  称号名称 = 行->名称;
  重新计算战斗属性();
  成就管理器::对账全部();
  return true;
}
