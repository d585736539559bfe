/*
 * Draws one item's picture and its badge. Both depend on whether the item is revealed: until then
 * the picture is the placeholder and the badge stays hidden, so neither gives the item away.
 */
#include "物品逻辑.hpp"
#include "../data/技能卷轴.hpp"
#include "../data/技能配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/职业配置.hpp"
#include "../data/转职卷轴.hpp"
#include "../data/魔导晶片配置.hpp"
#include "../platform/图像.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/节点.hpp"
#include "../progression/公会管理器.hpp"
#include "容器类.hpp"
#include "静态工具.hpp"

登记组件(物品逻辑)

void 物品逻辑::画出(int 单格大小, const 精灵* 未揭示) {
  // Done before the picture check, so the badge is updated even without an image component.
  刷新任务所需角标();
  if (!物品图标) return;
  auto* 图片 = wp->是否揭示 ? wp->显示图标() : 未揭示;
  bool 横放 = wp->是否揭示 && wp->是否旋转;  // 还不知道是什么的，画得总是端正
  // The stored size already includes the rotation. An upright 1 × 3 item lying down is stored as 3
  // wide and 1 high, so the sides are swapped back to size the picture before it is turned by 90
  // degrees.
  占地 地 = 横放 ? 占地{wp->当前高度, wp->当前宽度} : 占地{wp->当前宽度, wp->当前高度};
  节点* 图 = 物品图标->本节点();
  物品图标->设精灵(图片);
  图->设旋转(横放 ? 90 : 0);
  if (图片) 静态工具::适配图片尺寸(图, 图片, float(单格大小 * 地.宽), float(单格大小 * 地.高));
}

void 物品逻辑::刷新任务所需角标() {
  if (!任务所需) return;
  std::string 文字;
  // A quest need takes precedence over the short name, and empty text hides the badge.
  if (wp && wp->数据 && wp->是否揭示) 文字 = 公会管理器::任务需要物品(wp.get()) ? "任务所需" : 取角标短名(wp->数据);
  任务所需->显示(!文字.empty());
  if (任务所需文字 && !文字.empty()) 任务所需文字->设文本(文字);
}

std::string 物品逻辑::取角标短名(const 物品配置* 配置) {
  // A scroll with no skill set gives empty text and therefore no badge; the same goes for a class
  // scroll without a class.
  if (auto* 卷轴 = dynamic_cast<const 技能卷轴*>(配置)) return 卷轴->技能 ? 卷轴->技能->技能名称 : "";
  if (auto* 卷轴 = dynamic_cast<const 转职卷轴*>(配置)) return 卷轴->职业 ? 卷轴->职业->职业名称 : "";
  return dynamic_cast<const 魔导晶片配置*>(配置) ? 晶片短名(配置->物品名) : "";
}

std::string 物品逻辑::晶片短名(const std::string& 物品名) {
  static const std::string 晶片名前缀 = "魔导晶片-";
  // "魔导晶片-火" becomes "火"; a name without the prefix is returned whole.
  return 物品名.starts_with(晶片名前缀) ? 物品名.substr(晶片名前缀.size()) : 物品名;
}
