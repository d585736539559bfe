#include "购货.hpp"
#include "../../platform/多播.hpp"
#include "../../platform/引擎.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/歇手.hpp"

void 购货::付(int& 账, int 价) {
  账 -= 价;
  歇手(手抖);
  UI管理器::不再提("不足");
}

购货::去处 购货::收下(const 物品& 一件) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 去处::放不下;
  暂设 静默(玩家->静默收纳提示, true);
  if (!玩家->后台放入仓库(一件)) return 去处::放不下;
  return 玩家->临时仓库.含有(一件) ? 去处::临时仓库 : 去处::仓库;
}

void 购货::说(const std::string& 买到了, 去处 放在) {
  constexpr const char *已入库 = "（已放入仓库）", *暂放着 = "（已放入临时仓库，请及时转存）";
  bool 头一件 = 放在 == 去处::临时仓库 && 上次放在 != 放在;
  if (std::exchange(上次买的, 买到了) == 买到了 && 时钟::真实时间() - 上次 < 至少隔 && !头一件) return;
  上次 = 时钟::真实时间();
  上次放在 = 放在;
  UI管理器::不再提(放在 == 去处::临时仓库 ? 暂放着 : 已入库);  // 接连买几样，只说最近的一件
  if (放在 == 去处::临时仓库) return UI管理器::警示(买到了 + 暂放着);
  UI管理器::提示(买到了 + (放在 == 去处::仓库 ? 已入库 : ""));
}
