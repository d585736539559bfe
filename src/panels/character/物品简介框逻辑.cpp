/*
 * Keeps the check that stops actions on locked items and gives fixed answers elsewhere. Actions
 * change nothing, yes-or-no questions answer false, and the descriptive texts are empty.
 */
#include "物品简介框逻辑.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"
#include "../../data/技能卷轴.hpp"
#include "../../data/消耗品配置.hpp"
#include "../../data/物品实例.hpp"
#include "../../ui/UI管理器.hpp"

登记组件(物品简介框逻辑)

bool 物品简介框逻辑::拦截已锁定(const 物品实例* wp, const std::string& 动作) {
  // A null or unlocked item passes, and false means the caller may go on. A locked 剑 with the
  // action 分解 is reported as 「剑」已锁定，无法分解, which needs 数据 to be set.
  if (!wp || !wp->已锁定) return false;
  UI管理器::提示("「" + wp->数据->物品名 + "」已锁定，无法" + 动作);
  return true;
}

// 未写：简介框的内容与各个动作
void 物品简介框逻辑::初始化(const 物&, bool) {}
void 物品简介框逻辑::使用() {}
void 物品简介框逻辑::强化() {}
void 物品简介框逻辑::分解() {}
void 物品简介框逻辑::丢弃() {}
void 物品简介框逻辑::售卖() {}
void 物品简介框逻辑::切换锁定() {}
bool 物品简介框逻辑::直接使用消耗品(const 物&) { return false; }
bool 物品简介框逻辑::使用回城卷轴确认(const 物&) { return false; }
bool 物品简介框逻辑::副本道具使用静态(const 物&, const 消耗品配置*) { return false; }
// An empty string would mean permission to learn, so the refusal is a non-empty text.
std::string 物品简介框逻辑::校验学习条件(const 人物数据*, const 技能卷轴*) { return "尚不能学习"; }
std::string 物品简介框逻辑::校验并习得技能(人物数据*, const 技能卷轴*) { return "尚不能学习"; }
void 物品简介框逻辑::结算消耗(const 物&, bool) {}
void 物品简介框逻辑::结算消耗多件(const 物&, const 物品配置*, int) {}
void 物品简介框逻辑::清理耗尽物品(const 物&) {}
bool 物品简介框逻辑::是否装备(const 物品实例*) { return false; }
bool 物品简介框逻辑::是否消耗品(const 物品实例*) { return false; }
bool 物品简介框逻辑::是否技能晶石(const 物品实例*) { return false; }
bool 物品简介框逻辑::是属性面板专用手记(const 物品配置*) { return false; }
std::string 物品简介框逻辑::手记使用提示(const 消耗品配置*) { return {}; }
std::string 物品简介框逻辑::构建耐久文本(const 物品实例*) { return {}; }
bool 物品简介框逻辑::当前是副本场景() const { return false; }
bool 物品简介框逻辑::消耗品当前场景可主动使用() const { return false; }
