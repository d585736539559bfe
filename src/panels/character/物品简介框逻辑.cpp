#include "物品简介框逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../ui/UI管理器.hpp"

登记组件(物品简介框逻辑)

bool 物品简介框逻辑::拦截已锁定(const 物品实例* wp, const std::string& 动作) {
  if (!wp || !wp->已锁定) return false;
  UI管理器::提示("「" + wp->数据->物品名 + "」已锁定，无法" + 动作);
  return true;
}
