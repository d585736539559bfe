/*
 * Hands out identities as slot plus generation: an object that dies in slot 0, generation 1 raises
 * it to 2, so old handles stop matching when the slot is reused.
 */
#include "对象.hpp"
#include <vector>

uint32_t* 对象::代表 = nullptr;
uint32_t 对象::槽数 = 0;

namespace {
// 各槽现在的代，和可以再用的槽。从不析构：静态对象可能比它们晚死。
auto& 各代 = *new std::vector<uint32_t>;
auto& 空槽 = *new std::vector<uint32_t>;
int 末号 = 0;
}  // namespace

对象::对象() : 编号_(++末号) {
  if (空槽.empty()) {
    空槽.push_back(槽数);
    各代.push_back(1);
    // push_back may have moved the array, so the shared pointer is taken again.
    代表 = 各代.data();
    槽数 = uint32_t(各代.size());
  }
  槽_ = 空槽.back();
  空槽.pop_back();
  代_ = 代表[槽_];
}

对象::~对象() { 作废身份(); }

bool 对象::已销毁() const { return !有效(槽_, 代_); }

void 对象::作废身份() {
  if (已销毁()) return;
  ++代表[槽_];
  空槽.push_back(槽_);
}
