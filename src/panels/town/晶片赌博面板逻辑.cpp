/*
 * Adapts the shared gambling panel to chips by giving it the item type, the wording and the text
 * for a drawn chip.
 */
#include "晶片赌博面板逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"
#include "../../progression/魔导器管理器.hpp"

登记组件(晶片赌博面板逻辑)

晶片赌博面板逻辑::晶片赌博面板逻辑() : 赌博面板({物品类型::魔导晶片, "晶片", "暂无可抽取晶片", "当前不在迷宫晶片赌博节点上"}) {}

// Held to the chip grades, from 1 to 品阶档数.
void 晶片赌博面板逻辑::定品质(物品实例& 抽到的, int 品质) const { 抽到的.品阶 = 数值::夹(品质, 1, 魔导晶片配置::品阶档数); }

std::string 晶片赌博面板逻辑::说明(const 物品实例& 抽到的) const {
  auto* 晶片 = dynamic_cast<const 魔导晶片配置*>(抽到的.数据);
  // Anything that isn't a chip gets an empty description.
  if (!晶片) return {};
  return "<color=#7CE07C>效果：" + 魔导器管理器::晶片效果文字(晶片, 抽到的.品阶) + "</color>\n<color=#7CC7E8>适用：" +
         魔导器管理器::适用文字(晶片) + "</color>";
}
