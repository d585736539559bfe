/*
 * Matches a portrait to its set of battle faces, asking the loaded library first and the skin
 * library second. The library pointer and the searched flag are shared static state, filled on
 * first use and cleared by a reset hook.
 */
#include "战斗表情库.hpp"
#include "../platform/引擎.hpp"
#include "../platform/日志.hpp"
#include "皮肤库.hpp"

static const 战斗表情库* _实例 = nullptr;
static bool _已查找 = false;
static const bool 已登记复位 = 引擎::登记复位([] {
  _实例 = nullptr;
  _已查找 = false;
});

bool 战斗表情组::包含立绘(const 精灵* 图) const {
  // Unset faces are null, so without the first test a null picture would match them.
  return 图 && (图 == 匹配图() || 图 == 待机 || 图 == 攻击 || 图 == 受击 || 图 == 痛苦);
}

const 战斗表情库* 战斗表情库::实例() {
  if (_已查找) return _实例;
  // Set before loading, so a missing asset is searched for and warned about once until the reset.
  _已查找 = true;
  _实例 = 资源::加载<战斗表情库>(资源路径);
  if (!_实例) 日志::警告("战斗表情库：未找到 配置/SO/战斗表情/战斗表情库，战斗动态表情未启用");
  return _实例;
}

const 战斗表情组* 战斗表情库::查找(const 精灵* 立绘) const {
  if (!立绘) return nullptr;
  for (auto& 组 : 表情组列表)
    if (组.包含立绘(立绘)) return &组;
  auto* 皮肤 = 皮肤库::实例();
  return 皮肤 ? 皮肤->按立绘查表情组(立绘) : nullptr;
}

const 战斗表情组* 战斗表情库::全局查找(const 精灵* 立绘) {
  static const 战斗表情库 空库;
  auto* 库 = 实例();
  return (库 ? 库 : &空库)->查找(立绘);
}

const 精灵* 战斗表情库::全局默认图(const 精灵* 立绘) {
  auto* 组 = 全局查找(立绘);
  return 组 && 组->待机 ? 组->待机 : 立绘;
}
