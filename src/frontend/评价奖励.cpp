/*
 * Opens the rating page and pays a one-time reward.
 */
#include "评价奖励.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "平台服务.hpp"

bool 评价奖励::去评价() {
  auto* 玩家 = 玩家数据::Instance();
  // The page comes first: a second visit still opens it but pays nothing, and a failed opening
  // leaves the flag unset.
  if (!平台服务::当前().打开评价页() || !玩家 || 玩家->评价奖励) return false;
  玩家->增加贤者之石碎片(碎片);
  玩家->评价奖励 = true;
  UI管理器::提示(文本::格式("感谢评价!贤者之石碎片+{0}", 碎片));
  return true;
}
