/*
 * Fills three sample containers with items of varied grade, creating a player if there is none.
 */
#include "样品行李.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/节点.hpp"
#include "../player/容器类.hpp"
#include "../player/玩家数据.hpp"
#include "../player/背包类.hpp"

登记组件(样品行李)

void 样品行李::创建时() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
  背包->容器内物品 = 玩家->确保背包物品存在()->通用袋;
  auto 装 = [&](容器类& 容器, int 件数, int 从, bool 揭示) {
    for (int 号 = 从; 号 < 从 + 件数; ++号) {
      // Cycles through 各件, which must not be empty: with 4 entries, 号 6 takes index 2.
      auto 新 = std::make_shared<物品实例>(各件[size_t(号) % 各件.size()]);
      新->品阶 = 1 + 号 * 3 % 5;
      新->是否揭示 = 揭示;
      容器.容器内物品.添加(新);
    }
  };
  装(*仓库, 44, 0, true);
  装(*背包, 6, 6, true);
  装(*宝箱, 3, 5, false);
}
