/*
 * Fills one guest's card and passes a click on to the panel. The panel keeps the picks and calls
 * 刷新选中 back, so the row stores no selected state of its own.
 */
#include "伙伴选择行逻辑.hpp"
#include "../../data/天赋工具.hpp"
#include "../../data/技能配置.hpp"
#include "../../data/酒馆NPC配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "伙伴选择面板逻辑.hpp"

登记组件(伙伴选择行逻辑)

static std::string 技能名单(const 酒馆NPC配置& 客人) {
  std::vector<std::string> 各名;
  for (auto* 技能 : 客人.初始技能)
    if (技能) 各名.push_back(技能->技能名称);
  // A guest without skills gets an empty string, not a bare heading.
  return 各名.empty() ? "" : "技能：" + 文本::连接(各名, "、");
}

static std::string 天赋名单(const 酒馆NPC配置& 客人) {
  std::vector<std::string> 各行;
  if (客人.天赋一 != 天赋类型::无) 各行.push_back("天赋一：" + 天赋工具::名称(客人.天赋一));
  if (客人.天赋二 != 天赋类型::无) 各行.push_back("天赋二：" + 天赋工具::名称(客人.天赋二));
  return 文本::连接(各行, "\n");
}

// 客人 must not be null, and it is kept as a plain pointer, so it has to outlive the row.
void 伙伴选择行逻辑::初始化(伙伴选择面板逻辑* 所属, const 酒馆NPC配置* 客人) {
  面板 = 所属;
  配置 = 客人;
  若有::设精灵(立绘图, 客人->立绘);
  若有::设文本(名称文本, 客人->NPC名称);
  若有::设文本(职业文本, 客人->职业说明());
  若有::设文本(技能文本, 技能名单(*客人));
  若有::设文本(天赋文本, 天赋名单(*客人));
  刷新选中(false);
}

void 伙伴选择行逻辑::刷新选中(bool 选中) {
  若有::设颜色(底色, 选中 ? 色彩{1, 0.82f, 0.4f, 1} : 色彩{0.22f, 0.23f, 0.31f, 1});
  若有::显示(已选标记, 选中);
  本节点()->设缩放(选中 ? 1.03f : 1);
}

void 伙伴选择行逻辑::点击() {
  if (面板) 面板->切换选中(配置);
}
