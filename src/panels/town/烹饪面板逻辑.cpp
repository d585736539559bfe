#include "烹饪面板逻辑.hpp"
#include "../../platform/数值.hpp"
#include "../../player/容器类.hpp"
#include "../../ui/UI管理器.hpp"

登记组件(烹饪面板逻辑)

bool 烹饪面板逻辑::允许关闭面板() const {
  int 份数 = 食材容器 ? 食材容器->容器内物品.数量() : 0;
  if (份数 == 0) return true;
  UI管理器::提示(文本::格式("锅里还有 {0} 份食材，先取出或点「烹饪」再关火", 份数));
  return false;
}
