/*
 * Looks up a drop weight by item type.
 */
#include "容器类型权重配置.hpp"

int 容器类型权重配置::获取权重(物品类型 类型) const {
  // The first matching row wins, and a type without a row weighs 0.
  for (auto& 项 : 类型权重表)
    if (项.类型 == 类型) return 项.权重;
  return 0;
}
