/*
 * Makes rows in batches of 12 through a callback.
 */
#include "逐帧加行.hpp"
#include "../platform/节点.hpp"

void 逐帧加行::开始(节点* 列表, int 行数, std::function<void(int)> 造行) {
  if (!列表) return;
  auto* 我 = 列表->取或添加<逐帧加行>();
  我->下一行 = 0;
  我->共 = 行数;
  我->造 = std::move(造行);
  我->造一批();
}

void 逐帧加行::造一批() {
  constexpr int 一批 = 12;
  // With 30 rows the batches are 12, 12 and 6; after the last one the component switches itself
  // off.
  for (int 止 = std::min(下一行 + 一批, 共); 下一行 < 止; ++下一行) 造(下一行);
  设启用(下一行 < 共);
}
