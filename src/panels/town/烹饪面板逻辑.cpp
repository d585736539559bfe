/*
 * Guards the cooking panel against closing while ingredients remain in the pot.
 */
#include "烹饪面板逻辑.hpp"
#include "../../platform/数值.hpp"
#include "../../player/容器类.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../platform/文本标签.hpp"

登记组件(烹饪面板逻辑)

bool 烹饪面板逻辑::允许关闭面板() const {
  // A missing container counts as 0, so closing is allowed.
  int 份数 = 食材容器 ? 食材容器->容器内物品.数量() : 0;
  if (份数 == 0) return true;
  UI管理器::提示(文本::格式("锅里还有 {0} 份食材，先取出或点「烹饪」再关火", 份数));
  return false;
}

// 未写：烹饪面板
void 烹饪面板逻辑::打开烹饪面板() {}
void 烹饪面板逻辑::烹饪() {}
void 烹饪面板逻辑::关闭烹饪面板() {}
void 烹饪面板逻辑::停用时() { 唯一面板::停用时(); }
void 烹饪面板逻辑::每帧() {}
