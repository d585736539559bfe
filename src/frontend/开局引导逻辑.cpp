/*
 * Decides what greets the player in town: character creation, choosing a companion, or the town
 * guide. The checks run in that order in a coroutine, which ends quietly without a player, a UI or
 * a valid slot.
 */
#include "开局引导逻辑.hpp"
#include "../panels/character/伙伴选择面板逻辑.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "../ui/引导管理器.hpp"
#include "存档管理器.hpp"
#include "开局面板逻辑.hpp"

登记组件(开局引导逻辑)

void 开局引导逻辑::开始时() { 启动协程(开局()); }

// 挑伙伴时游戏结束了：只有主角一人、城镇引导还没有开始。
static bool 还没挑伙伴(const 玩家数据& 玩家) {
  return 玩家.角色列表.数量() == 1 && !玩家.已看城镇引导 && 玩家.城镇引导步骤 == 0;
}

协程 开局引导逻辑::开局() {
  // One frame later, the other objects of the scene have had their chance to start.
  co_await 下一帧();
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !UI管理器::Instance() || !存档管理器::槽位合法(存档管理器::当前槽位)) co_return;
  if (!存档管理器::最近错误.empty()) UI管理器::警示(存档管理器::最近错误);  // 路上说的，随那个场景走了
  if (开局面板逻辑::需要开局建档())
    开局面板逻辑::打开();
  else if (还没挑伙伴(*玩家))
    伙伴选择面板逻辑::打开();
  else
    引导管理器::请求(引导管理器::城镇引导);
}
