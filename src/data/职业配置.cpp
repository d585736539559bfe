/*
 * Maps a profession's tier to its highest level, from 45 up to 999.
 */
#include "职业配置.hpp"

int 职业配置::职业等级上限() const {
  switch (阶级) {
    case 职业阶级::一转: return 60;
    case 职业阶级::二转: return 99;
    case 职业阶级::三转: return 999;
    default: return 基础职业等级上限;
  }
}
