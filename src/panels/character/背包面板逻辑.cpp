/*
 * Connects the four bag containers on screen with the lists held in the player's luggage. Enabling
 * the panel shows or hides town buttons, loads the bags, binds clicks once, then refreshes the
 * warehouse dropdown and the skip marks. Loading and placing work on a list of containers passed
 * in, so other panels can run them on bags of their own. The warehouse half of the class shares
 * the same cached containers.
 */
#include "背包面板逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/模板.hpp"
#include "../../platform/场景查找.hpp"
#include "../../platform/若有.hpp"
#include "../../player/仓库容器.hpp"
#include "../../player/容器类.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/背包类.hpp"
#include "../../player/背包容量工具.hpp"
#include "../../ui/UI管理器.hpp"
#include "../town/批量处理面板逻辑.hpp"

登记组件(背包面板逻辑)

// 各面板嵌着的背包只有一个算数：随场景逐个造出又藏起时，一个接一个让出来。
void 背包面板逻辑::创建时() {
  // A second live panel destroys itself and leaves the first one registered.
  if (_instance && _instance != this) return 销毁();
  _instance = this;
}
void 背包面板逻辑::停用时() {
  // The check keeps a duplicate that is being disabled from clearing the handle of the registered
  // panel.
  if (_instance == this) _instance = nullptr;
}

void 背包面板逻辑::启用时() {
  应用场景按钮显隐();
  刷新全部背包容器();
  绑定按钮();
  刷新仓库栏下拉();
  应用仓库栏选择();
  刷新区域勾选显示();
}

void 背包面板逻辑::关闭() {
  if (auto* 界面 = UI管理器::Instance()) 界面->关闭面板();
}

// ---- 按钮 ----

void 背包面板逻辑::应用场景按钮显隐() {
  auto* 界面 = UI管理器::Instance();
  // Without a UI manager the scene's own number decides whether we are in town.
  bool 城里 = (界面 ? 界面->当前场景ID() : 场景::当前序号()) != 副本场景ID;
  设置按钮(仓库栏按钮根, "仓库栏", 城里 && 模式 != 仓库栏模式::隐藏);
  设置按钮(入库按钮根, "入库", 城里);
  设置按钮(批量处理按钮根, "批量处理", 城里 && 批量处理面板预制体);
  for (auto& 勾 : 区域勾选图像)
    if (勾) 若有::显示(勾->本节点()->向上取<按钮>(), 城里);  // 入库时跳过哪几栏，连同说明
}

void 背包面板逻辑::设置按钮(节点* 根, const std::string& 名, bool 显示) {
  // An assigned root wins; otherwise each child of 按钮区 with this name is switched, so namesakes
  // change together.
  if (根) return 根->显示(显示);
  节点* 按钮区 = 本节点()->按名("按钮区");
  if (!按钮区) return;
  for (节点* 子 : 按钮区->子节点())
    if (子->名() == 名) 子->显示(显示);
}

void 背包面板逻辑::绑定按钮() {
  // Enabling can happen many times; the exchange lets the click handlers be attached on the first
  // pass alone.
  if (std::exchange(已绑定按钮, true)) return;
  节点* 按钮区 = 本节点()->按名("按钮区");
  auto 绑 = [&](const char* 名, void (背包面板逻辑::*做)()) {
    节点* 物 = 按钮区 ? 按钮区->按路径(名) : nullptr;
    if (auto* 钮 = 物 ? 物->取<按钮>() : nullptr) 钮->点击.接管([this, 做] { (this->*做)(); });
  };
  绑("整理按钮", &背包面板逻辑::一键整理);
  绑("入库", &背包面板逻辑::批量入库);
}

// ---- 四个袋子 ----

背包面板逻辑::各袋 背包面板逻辑::收集袋(const 节点& 里面) {
  各袋 出;
  for (auto* 格子 : 里面.向下全部<容器类>())
    if (!格子->不参与四袋) 出.push_back(格子);
  return 出;
}

void 背包面板逻辑::确保容器缓存() {
  // An empty result is not remembered as final: the search runs again on the next call.
  if (背包容器缓存.empty()) 背包容器缓存 = 收集袋(*本节点());
}

// Null for a type without a bag of its own; 装载袋 then leaves that container's list as it was.
static const 背包面板逻辑::物品表* 取袋(int 容器类型, const 背包类& 背包) {
  switch (容器类型) {
    case 0: return &背包.通用袋;
    case int(物品类型::装备): return &背包.装备袋;
    case int(物品类型::消耗品): return &背包.消耗品袋;
    case int(物品类型::食材): return &背包.食材袋;
    default: return nullptr;
  }
}

// 先有容量才装东西：否则刚放回去的又被当作放不下。
void 背包面板逻辑::装载袋(const 各袋& 袋们) {
  auto* 玩家 = 玩家数据::Instance();
  // Both the player and his luggage must exist before capacity is synchronised; otherwise nothing
  // is loaded.
  背包类* 背包 = 玩家 && 玩家->确保背包物品存在() ? 玩家->同步背包容量() : nullptr;
  if (!背包) return;
  for (auto& 格子 : 袋们) {
    if (!格子) continue;
    if (auto* 袋 = 取袋(格子->容器类型, *背包)) 格子->容器内物品 = *袋;
    背包容量工具::应用容量到容器(格子, 背包);
    if (格子->本节点()->激活中()) 格子->打开容器();
  }
}

void 背包面板逻辑::刷新全部背包容器() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !玩家->主控角色) return;
  确保容器缓存();
  装载袋(背包容器缓存);
}

bool 背包面板逻辑::放进袋(const 各袋& 袋们, const std::shared_ptr<物品实例>& 物品, 容器类* 原处) {
  if (!物品 || !物品->数据) return false;
  容器类 *通用 = nullptr, *对应 = nullptr;
  for (auto& 格子 : 袋们) {
    if (!格子) continue;
    // A reference to one of the two slots, so the first fitting container of each kind is kept and
    // later ones are passed over.
    auto*& 位置 = 格子->容器类型 == 0 ? 通用 : 对应;
    if (!位置 && (格子->容器类型 == 0 || 格子->是否允许物品类型(int(物品->数据->物品类型)))) 位置 = 格子;
  }
  for (容器类* 袋 : {对应, 通用}) {
    if (!袋) continue;
    // The cells must exist before asking whether the item fits.
    if (!袋->有格子()) 袋->打开容器();
    if (!袋->能否放入物品(物品)) continue;
    // Leaves the old place only after a fit is confirmed, so a refusal by both bags changes
    // nothing there.
    if (原处) 原处->删除物品(物品);
    袋->放入物品(物品);
    袋->刷新容器();
    return true;
  }
  return false;
}

bool 背包面板逻辑::放入背包(const std::shared_ptr<物品实例>& 物品) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !玩家->确保背包物品存在()) return false;
  确保容器缓存();
  return 放进袋(背包容器缓存, 物品);
}

// ---- 整理 ----

void 背包面板逻辑::一键整理() {
  确保容器缓存();
  bool 有东西 = false;
  for (auto& 格子 : 背包容器缓存) {
    if (!格子 || 格子->容器内物品.空()) continue;
    有东西 = true;
    格子->整理容器();
  }
  if (!有东西) UI管理器::提示("背包是空的，没有需要整理的东西");
}

// ---- 批量处理 ----

void 背包面板逻辑::打开批量处理() {
  auto* 界面 = UI管理器::Instance();
  if (!界面 || !界面->面板层) return 日志::警告("背包面板：UI管理器未就绪，无法打开批量处理面板");
  // While one batch panel is open, further requests are ignored.
  if (批量处理面板逻辑::当前) return;
  if (!批量处理面板预制体) return 日志::错误("背包面板：未拖 批量处理面板预制体，无法打开批量处理面板");
  节点* 新 = 批量处理面板预制体->实例化(界面->面板层);
  if (!新) return;
  新->设名("批量处理面板");
  auto* 面板 = 新->取<批量处理面板逻辑>();
  if (面板) return 面板->打开(this);
  日志::错误("批量处理面板预制体缺少 批量处理面板逻辑");
  新->销毁();
}
