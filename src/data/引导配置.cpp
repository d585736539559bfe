/*
 * Fetches a guide step by index.
 */
#include "引导配置.hpp"

const 引导步骤* 引导配置::取步骤(int 索引) const {
  // The pointer leads into the vector, so changing 步骤列表 can invalidate it.
  return 索引 >= 0 && 索引 < 步骤数量() ? &步骤列表[size_t(索引)] : nullptr;
}
