/*
 * Sends the player to the review page and remembers that the button was used.
 */
#include "引导好评面板逻辑.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "存档管理器.hpp"
#include "评价奖励.hpp"

登记组件(引导好评面板逻辑)

void 引导好评面板逻辑::跳转评价() {
  评价奖励::去评价();
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return;
  // exchange gives back the old value, so only the first click saves.
  if (!std::exchange(玩家->引导好评已点击, true)) 存档管理器::自动保存(true);
  if (auto* 界面 = UI管理器::Instance()) 界面->刷新引导按钮();
}

void 引导好评面板逻辑::关闭() {
  if (auto* 界面 = UI管理器::Instance()) 界面->关闭面板();
}
