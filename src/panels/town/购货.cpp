#include "购货.hpp"
#include "../../ui/歇手.hpp"

void 购货::付(int& 账, int 价) {
  constexpr float 手抖 = 0.1f;  // 离开不到这么久又按下
  账 -= 价;
  歇手(手抖);
}
