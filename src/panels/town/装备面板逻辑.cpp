#include "装备面板逻辑.hpp"
#include "../../data/人物数据.hpp"
#include "../../dungeon/副本生成器.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"

登记组件(装备面板逻辑)

bool 装备面板逻辑::副本中可操作(const 人物数据* 人) {
  auto* 界面 = UI管理器::Instance();
  if (!界面 || 界面->当前场景ID() != 2) return true;
  auto* 玩家 = 玩家数据::Instance();
  auto 名单 = 副本生成器::出战队友;
  if (名单.空() && 玩家) 名单 = 玩家->当前出战角色;
  if (名单.空() && 玩家) return 人 && 人 == 玩家->主控角色;
  auto& 各人 = 名单.全部();
  return 人 && std::any_of(各人.begin(), 各人.end(), [&](auto& 一人) { return 一人 == 人; });
}
