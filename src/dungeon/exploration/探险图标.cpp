/*
 * Chooses the sprite for one dungeon cell from the current state of its layer. 另有图标 answers null
 * when the cell has no special look, and 近看 tries a named close-up first, then 另有图标, then the icon
 * of the type's row in 节点行.
 */
#include "探险图标.hpp"
#include "../../data/副本数据类.hpp"
#include "../../data/物品实例.hpp"
#include "../../platform/资源.hpp"
#include "../副本层数据.hpp"
#include "副本探险控制.hpp"
#include "节点表.hpp"

static const 精灵* 图(std::string_view 名) { return 资源::取精灵("精灵/节点/" + std::string(名)); }

static const 精灵* 容器图标(const 探险现场& 处) {
  auto 状态 = 处.容器();
  if (!处.探险->配置 || (状态 && !状态->用宝箱外观)) return nullptr;
  auto 等级 = 状态 ? 状态->等级 : 处.层->获取预定容器等级(处.格).value_or(容器等级::普通容器);
  // The flag is true only for an opened container that still holds items; an emptied one gets
  // false.
  return 处.探险->配置->取容器外观(等级, 状态 && 状态->已打开 && !状态->物品列表.空());
}

const 精灵* 探险图标::另有图标(const 探险现场& 处) {
  auto 类型 = 处.类型();
  if (类型 == 节点类型::空 && 处.正在搭门()) return 图("归域建造中");
  if (类型 == 节点类型::密道) {
    auto* 对 = 处.层->查找密道(处.格);
    return 对 && 对->已开启 ? 图("密道开") : nullptr;
  }
  // Comes after the passage test, so an opened passage keeps its icon even once triggered.
  if (处.已触发()) return nullptr;
  if (类型 == 节点类型::容器) return 容器图标(处);
  if (类型 == 节点类型::伪装宝箱) return 处.探险->配置 ? 处.探险->配置->取容器外观(容器等级::普通宝箱, false) : nullptr;
  auto* 遭遇 = 类型 == 节点类型::战斗 || 类型 == 节点类型::巡逻敌人 ? 处.层->获取敌人遭遇(处.格) : nullptr;
  if (!遭遇 || 遭遇->类型 == 敌人遭遇类型::无) return nullptr;
  static constexpr const char* 各样[][4]{{"", "普通怪", "精英怪", "首领怪"}, {"", "巡逻普通怪", "巡逻精英怪", "巡逻首领怪"}};
  // The bool picks the row and the enum value the column, so a patrol of type 精英 gives 巡逻精英怪. The
  // columns must keep the order of 敌人遭遇类型.
  return 图(各样[类型 == 节点类型::巡逻敌人][int(遭遇->类型)]);
}

const 精灵* 探险图标::近看(const 探险现场& 处) {
  std::string 名 = 处.类型() == 节点类型::随机事件 ? "精灵/事件/" + 处.层->获取随机事件名(处.格)
                   : 处.类型() == 节点类型::献祭祭坛 ? "精灵/神像/" + 处.层->获取神像名(处.格)
                                                     : "";
  if (auto* 特写 = 名.empty() ? nullptr : 资源::取精灵(名)) return 特写;
  auto* 另有 = 另有图标(处);
  return 另有 ? 另有 : 节点行::查(处.类型()).图标();
}
