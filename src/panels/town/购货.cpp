#include "购货.hpp"
#include "../../ui/歇手.hpp"

void 购货::付(int& 账, int 价) {
  constexpr float 手抖 = 0.15f;
  账 -= 价;
  歇手(手抖);
}
