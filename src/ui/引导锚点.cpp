/*
 * Maintains the shared table from anchor name to node as components are enabled and disabled.
 */
#include "引导锚点.hpp"
#include "../platform/日志.hpp"

登记组件(引导锚点)

std::map<std::string, 句柄<节点>> 引导锚点::表;

节点* 引导锚点::取(const std::string& ID) {
  auto 处 = 表.find(ID);
  return 处 == 表.end() ? nullptr : 处->second.取();
}

void 引导锚点::启用时() {
  for (auto& [ID, 目标] : 锚点列表) {
    if (ID.empty() || !目标) continue;
    if (节点* 旧 = 取(ID); 旧 && 旧 != 目标)
      日志::警告("[引导] 锚点ID重复：" + ID + "（" + 旧->名() + " / " + 目标->名() + "）");
    // The latest one enabled wins, even after the warning about a duplicate.
    表[ID] = 目标;
  }
}

// 被别的锚点接管了的名字留给它。
void 引导锚点::停用时() {
  for (auto& [ID, 目标] : 锚点列表)
    if (auto 处 = 表.find(ID); 处 != 表.end() && 处->second == 目标) 表.erase(处);
}
