/*
 * Takes payment and words where a purchase went; the price is deducted without a balance check, so
 * callers check first.
 */
#include "购货.hpp"
#include "../../data/物品实例.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/歇手.hpp"
#include <algorithm>

void 购货::付(int& 账, int 价) {
  constexpr float 手抖 = 0.1f;  // 离开不到这么久又按下
  账 -= 价;
  歇手(手抖);
}

const char* 购货::放在哪(const 物品配置* 物品) {
  return std::ranges::any_of(玩家数据::Instance()->临时仓库.全部(), [&](auto& 件) { return 件->数据 == 物品; }) ? "" : "（已放入仓库）";
}
