/*
 * Fetches the platform settings asset, or a shared empty one, so callers need no null check.
 */
#include "平台配置.hpp"

登记资产(平台配置)

const 平台配置& 平台配置::当前() {
  static const 平台配置 空;
  auto* 有 = 资源::加载<平台配置>("配置/平台");
  return 有 ? *有 : 空;
}
