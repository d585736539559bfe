/*
 * Runs a conversation with one tavern guest: treats and gifts raise his favour, and enough favour
 * lets him join the team. Opening replaces any earlier panel, stores the guest, then fills the
 * texts. Each action first passes a shared guard, then checks its own cost or condition, changes
 * the player, and redraws both this panel and the tavern.
 */
#include "NPC介绍面板逻辑.hpp"
#include "../../data/人物数据.hpp"
#include "../../data/天赋工具.hpp"
#include "../../data/物品配置.hpp"
#include "../../data/酒馆NPC配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/歇手.hpp"
#include "购货.hpp"
#include "../../ui/小窗.hpp"
#include "酒馆面板逻辑.hpp"

登记组件(NPC介绍面板逻辑)

NPC介绍面板逻辑* NPC介绍面板逻辑::打开(酒馆面板逻辑* 酒馆面板, const 酒馆NPC配置* 配置) {
  if (!配置 || !UI管理器::Instance()) return nullptr;
  if (当前) 当前->本节点()->销毁();
  当前 = 小窗::弹出<NPC介绍面板逻辑>("预制体/NPC介绍面板", "", "缺少 UI/NPC介绍面板 预制体");
  if (!当前) return nullptr;
  当前->酒馆面板 = 酒馆面板;
  当前->配置 = 配置;
  // Comes after the guest is stored, since 初始化 reads 配置 without a check.
  当前->初始化();
  return 当前;
}

bool NPC介绍面板逻辑::已入队(const 酒馆NPC配置* 客人) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return false;
  auto& 队员 = 玩家->角色列表.全部();
  // Membership goes by name: a team member whose name equals the guest's counts as him.
  return std::ranges::any_of(队员, [&](auto& 人) { return 人 && 人->名称 == 客人->NPC名称; });
}

// Answers the first guest who likes this item, is not in the team and has favour below 100; null
// when there is none.
const 酒馆NPC配置* NPC介绍面板逻辑::盼着它的客人(const 物品配置* 物品) {
  auto* 玩家 = 玩家数据::Instance();
  if (玩家 && 物品)
    for (auto* 客人 : 资源::加载全部<酒馆NPC配置>("配置/SO/NPC"))
      if (客人->喜好礼物 == 物品 && !已入队(客人) && 玩家->获取NPC好感(客人->NPC名称) < 100) return 客人;
  return nullptr;
}

void NPC介绍面板逻辑::初始化() {
  if (配置->立绘) 若有::设精灵(立绘, 配置->立绘);
  若有::设文本(名称文本, 配置->NPC名称);
  若有::设文本(介绍文本, 配置->介绍);
  auto 天赋 = 天赋工具::槽位文本(配置->天赋一, 配置->天赋二);
  若有::设文本(天赋文本, 天赋);
  若有::显示(天赋文本, !天赋.empty());
  刷新显示();
}

static void 写(按钮* 钮, const std::string& 文) {
  if (钮) 若有::设文本(钮->本节点()->向下取<文本标签>(), 文);
}

void NPC介绍面板逻辑::刷新显示() {
  auto* 玩家 = 玩家数据::Instance();
  bool 请过 = 玩家 && 玩家->本轮已请客(配置->NPC名称);
  int 好感 = 玩家 ? 玩家->获取NPC好感(配置->NPC名称) : 0;
  若有::设文本(好感文本, 文本::格式("好感度：{0}/100", 好感));
  if (好感条) 好感条->设填充(float(好感) / 100);
  写(请客按钮, 请过 ? "请客（今日已请）" : 文本::格式("请客\n（{0}金币）", 请客费用));
  写(送礼按钮, 配置->喜好礼物 ? "送礼\n（需要" + 配置->喜好礼物->物品名 + "）" : "送礼（未配置喜好礼物）");
  // Being in the team comes first, then missing favour, so a guest who has joined shows no favour
  // requirement.
  写(邀请按钮, 已入队(配置) ? "已入队" : 好感 < 配置->邀请所需好感 ? 文本::格式("邀请入队\n（需好感{0}）", 配置->邀请所需好感) : "邀请入队");
}

void NPC介绍面板逻辑::刷新两处() {
  刷新显示();
  if (酒馆面板) 酒馆面板->刷新();
}

// A missing player or guest ends the action silently; a guest already in the team gets a message.
bool NPC介绍面板逻辑::不必了() const {
  if (!玩家数据::Instance() || !配置) return true;
  if (!已入队(配置)) return false;
  UI管理器::提示(配置->NPC名称 + "已在队伍中");
  return true;
}

// False guarantees that player and guest exist, so 请客 and 送礼 can dereference them right after it.
// Favour of 100 also stops them, before anything is spent.
bool NPC介绍面板逻辑::不必破费() const {
  if (不必了()) return true;
  if (玩家数据::Instance()->获取NPC好感(配置->NPC名称) < 100) return false;
  UI管理器::提示(配置->NPC名称 + "的好感已满，可以邀请入队了");
  return true;
}

void NPC介绍面板逻辑::请客() {
  if (不必破费()) return;
  auto& 玩家 = *玩家数据::Instance();
  auto& 名 = 配置->NPC名称;
  // Tested before the gold, and nothing has been paid yet when either test refuses.
  if (玩家.本轮已请客(名)) return UI管理器::提示("今日已请过" + 名 + "，回城后可再请");
  if (玩家.金币 < 请客费用) return UI管理器::提示("金币不足，无法请客");
  购货::付(玩家.金币, 请客费用);
  玩家.记录请客(名);
  // The message shows the total returned here, not a sum worked out in the panel.
  int 现 = 玩家.增加NPC好感(名, 请客好感);
  UI管理器::提示(文本::格式("请客成功，{0}好感 +{1}（当前{2}）", 名, 请客好感, 现));
  刷新两处();
}

void NPC介绍面板逻辑::送礼() {
  if (不必破费()) return;
  auto& 玩家 = *玩家数据::Instance();
  auto& 名 = 配置->NPC名称;
  auto* 礼物 = 配置->喜好礼物;
  if (!礼物) return UI管理器::提示(名 + "没有配置喜好礼物");
  if (玩家.查询物品总数(礼物) <= 0) return UI管理器::提示("仓库中没有" + 礼物->物品名 + "，请先放入仓库");
  // The gift must really be gone before favour rises; a failed removal ends the action.
  if (!玩家.仓库移除物品(礼物, 1)) return UI管理器::提示("物品移除失败");
  int 现 = 玩家.增加NPC好感(名, 送礼好感);
  UI管理器::提示(文本::格式("送出{0}，{1}好感 +{2}（当前{3}）", 礼物->物品名, 名, 送礼好感, 现));
  歇手();
  刷新两处();
}

void NPC介绍面板逻辑::邀请入队() {
  if (不必了()) return;
  auto& 玩家 = *玩家数据::Instance();
  // With 60 required and 45 reached, 15 are missing; zero or less lets him in.
  int 还需 = 配置->邀请所需好感 - 玩家.获取NPC好感(配置->NPC名称);
  if (还需 > 0) return UI管理器::提示(文本::格式("好感不足，还需 {0} 点好感", 还需));
  auto* 人 = 配置->创建人物(玩家.本节点());
  if (!人) return UI管理器::提示("入队失败，请检查NPC配置");
  玩家.角色列表.添加(人);
  UI管理器::提示(配置->NPC名称 + "加入了队伍！");
  刷新两处();
}

void NPC介绍面板逻辑::关闭() {
  // Cleared first, so a later 打开 does not try to destroy this node again.
  当前 = nullptr;
  if (auto* 窗 = 本节点()->取<小窗>())
    窗->收起并销毁();
  else
    本节点()->销毁();
}
