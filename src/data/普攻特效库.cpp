/*
 * Picks a unit's basic attack presentation by its attack type.
 */
#include "普攻特效库.hpp"
#include "../battle/战斗属性.hpp"
#include "普攻特效配置.hpp"

const 普攻特效配置* 普攻特效库::配置() { return 资源::加载<普攻特效配置>(资源路径); }

const 技能演出配置* 普攻特效库::取演出配置(const 战斗属性* 单位) {
  auto* 全部 = 配置();
  if (!单位 || !全部) return nullptr;
  auto& 演出 = 全部->取配置(单位->普攻属性);
  // The result points into the loaded asset, so callers must not delete it.
  return 演出.启用 && 演出.有资源() ? &演出 : nullptr;
}
