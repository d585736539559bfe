/*
 * Ensures a player exists, then replays the tutorial named 引导名.
 */
#include "样品引导.hpp"
#include "../platform/节点.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/引导管理器.hpp"

登记组件(样品引导)

void 样品引导::开始时() {
  if (!玩家数据::Instance()) 节点::创建("玩家管理")->添加<玩家数据>();
  引导管理器::重看(引导名);
}
