/*
 * Runs the tavern: sells meals that grant a dungeon-wide buff, gives the lucky cake for a video,
 * and lists guests who can be treated. 刷新 rebuilds the whole view from player data, so each
 * successful change ends there. Paid meals go from 食用, with a question if one is already active,
 * to 实际食用. The cake goes through 吃糕点 to the video, whose reward comes back later through 广告发放幸运糕点,
 * possibly with the panel closed.
 */
#include "酒馆面板逻辑.hpp"
#include "../../data/BUFF配置.hpp"
#include "../../data/战斗表情库.hpp"
#include "../../data/酒馆NPC配置.hpp"
#include "../../frontend/Example.hpp"
#include "../../frontend/广告奖励弹窗逻辑.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/引擎.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/行列表.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../ui/UI管理器.hpp"
#include "购货.hpp"
#include "../../ui/列表行逻辑.hpp"
#include "../../ui/确认弹窗逻辑.hpp"
#include "../../ui/音频管理器.hpp"
#include "NPC介绍面板逻辑.hpp"
#include <optional>

登记组件(酒馆面板逻辑)

static constexpr const char *精力旺盛关键字 = "精力旺盛", *永久糕点路径 = "配置/SO/BUFF/物品掉落-免广幸运糕点";

// Static rather than a member, so the choice survives the panel being closed during the video.
static std::optional<酒馆菜单档位> 待发放幸运糕点;  // 正在看它的视频
static const bool 已登记复位 = 引擎::登记复位([] { 待发放幸运糕点.reset(); });

酒馆菜单档位 酒馆面板逻辑::构造档位(const std::string& 名称, int 价格, int 回合, bool 看广告) {
  // A meal finds its buff by name, so 粗麦面包 loads 精力旺盛-粗麦面包. Renaming a meal therefore needs a
  // matching resource.
  return {名称, 价格, 回合, 看广告,
          资源::加载<BUFF配置>(看广告 ? "配置/SO/BUFF/物品掉落-幸运糕点" : "配置/SO/BUFF/精力旺盛-" + 名称)};
}

void 酒馆面板逻辑::创建时() {
  唯一面板::创建时();
  _NPC名单 = 资源::加载全部<酒馆NPC配置>("配置/SO/NPC");
  std::ranges::stable_sort(_NPC名单, {}, &酒馆NPC配置::NPC名称);
  // A menu set on the component wins; these defaults fill in only when it is empty.
  if (菜单.empty())
    菜单 = {构造档位("粗麦面包", 50, 30, false),  构造档位("烟熏肉干", 150, 50, false),  构造档位("美味炖肉", 280, 70, false),
          构造档位("烤肉套餐", 480, 100, false), 构造档位("飞龙肉排", 900, 200, false), 构造档位("幸运糕点", 0, 0, true)};
}

void 酒馆面板逻辑::启用时() {
  唯一面板::启用时();
  // Pre-instantiation also enables the panel; without this return the tavern sound would start and
  // the lists would be built with nobody looking.
  if (UI管理器::预实例化中) return;
  if (auto* 声音 = 音频管理器::实例()) 声音->播放长音效("酒馆背景");
  刷新();
}
void 酒馆面板逻辑::停用时() {
  唯一面板::停用时();
  auto* 声音 = 音频管理器::实例();
  if (声音 && !UI管理器::预实例化中) 声音->停止长音效();
}

// ---- 显示 ----

void 酒馆面板逻辑::刷新() {
  // Comes first so that the status text built below already includes the permanent cake.
  补上永久糕点();
  auto* 玩家 = 玩家数据::Instance();
  若有::设文本(金币文本, 静态工具::格式化大数(玩家 ? 玩家->金币 : 0));
  若有::设文本(状态文本, 构建状态文本());
  刷新菜单();
  刷新客人();
}

// 各样食物的精力同时消退，只有最长的那一份算数。
static int 精力还剩(const 玩家数据& 玩家) {
  int 最长 = 0;
  for (auto* buff : 玩家.buff列表)
    if (文本::含有(buff->buff名称, 精力旺盛关键字)) 最长 = std::max(最长, 玩家.获取全局BUFF剩余回合(buff->buffID));
  return 最长;
}

std::string 酒馆面板逻辑::构建状态文本() const {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || 玩家->buff列表.空()) return "当前没有食物BUFF";
  std::vector<std::string> 各行;
  for (auto* buff : 玩家->buff列表) {
    auto& 名 = buff->buff名称;
    int 剩余 = 玩家->获取全局BUFF剩余回合(buff->buffID);
    if (文本::含有(名, 精力旺盛关键字))
      各行.push_back(文本::格式("精力旺盛：剩余 {0} 回合", 剩余 > 0 ? 剩余 : buff->回合));
    else
      各行.push_back(名 + (!文本::含有(名, "物品掉落") ? "：生效中" : 文本::含有(名, "免广") ? "：永久生效" : "：生效中（本次副本）"));
  }
  return 文本::连接(各行, "\n");
}

static const 精灵* 菜图(const std::string& 名) {
  auto* 图 = 资源::取精灵("精灵/UI/" + 名);
  // Looks in the UI folder first, then in the general sprite folder; the result may still be null.
  return 图 ? 图 : 资源::取精灵("精灵/" + 名);
}

void 酒馆面板逻辑::刷新菜单() {
  auto* 玩家 = 玩家数据::Instance();
  bool 免广 = 玩家 && 玩家->免广卡;
  行列表::清空(菜单列表, 菜单行模板);
  for (auto& 档位 : 菜单) {
    // The cake row disappears when no video can be offered, unless the player holds the ad-free
    // card, which needs none.
    if (档位.看广告 && !免广 && !广告奖励弹窗逻辑::可提供(ExampleRewardAd::奖励编号_幸运糕点)) continue;
    auto* 行 = 行列表::加行(菜单列表, 菜单行模板);
    if (!行) return;
    行->设图(菜图(档位.名称));
    行->设名称(档位.名称);
    行->设说明(!档位.看广告 ? 文本::格式("<size=29>精力旺盛 {0} 回合 · 行动不增加疲劳值</size>", 档位.回合)
            : 免广     ? "免广卡权益：永久生效 物品掉落+1"
                       : "观看广告：本次副本 物品掉落+1");
    if (档位.看广告 && 免广) 行->设状态("永久生效");
    else
      行->设按钮(档位.看广告 ? "观看广告" : 静态工具::格式化大数(档位.价格) + " 金币", [this, 档位] { 食用(档位); },
              档位.看广告 || (玩家 && 玩家->金币 >= 档位.价格));
  }
}

void 酒馆面板逻辑::刷新客人() {
  auto* 玩家 = 玩家数据::Instance();
  行列表::清空(NPC列表, NPC行模板);
  bool 有客人 = false;
  for (auto* 客人 : _NPC名单) {
    // Guests already in the team are skipped, which is why the empty hint below tells "no guests
    // at all" from "all have joined".
    if (NPC介绍面板逻辑::已入队(客人)) continue;
    有客人 = true;
    节点* 行 = 行列表::加行(NPC列表, NPC行模板);
    if (!行) continue;
    auto* 脸 = 客人->头像 ? 客人->头像 : 战斗表情库::全局默认图(客人->立绘);
    if (脸) 若有::设精灵(行->按名取<图像>("头像"), 脸);
    若有::设文本(行->按名取<文本标签>("名称文本"), 客人->NPC名称);
    若有::设文本(行->按名取<文本标签>("好感文本"), 文本::格式("好感 {0}/100", 玩家 ? 玩家->获取NPC好感(客人->NPC名称) : 0));
    若有::设文本(行->按名取<文本标签>("状态文本"), 玩家 && 玩家->本轮已请客(客人->NPC名称) ? "今日已请客" : "");
    若有::点击时(行->取<按钮>(), [this, 客人] { NPC介绍面板逻辑::打开(this, 客人); });
  }
  若有::设文本(NPC空提示, 有客人 ? "" : _NPC名单.empty() ? "暂无酒馆客人" : "酒馆里的伙伴都已加入队伍");
}

void 酒馆面板逻辑::关闭() {
  if (auto* 界面 = UI管理器::Instance())
    界面->关闭面板();
  else
    本节点()->销毁();
}

// ---- 吃饭 ----

static int 提供回合(const 酒馆菜单档位& 档位) { return 档位.获得的BUFF->回合 > 0 ? 档位.获得的BUFF->回合 : 档位.回合; }

void 酒馆面板逻辑::食用(const 酒馆菜单档位& 档位) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return;
  if (档位.看广告) return 吃糕点(档位);
  if (玩家->金币 < 档位.价格) return UI管理器::提示("金币不足");
  if (!档位.获得的BUFF) return UI管理器::提示("缺少BUFF配置");
  if (!玩家->精力旺盛生效中()) return 实际食用(档位);

  int 剩余 = 精力还剩(*玩家), 提供 = 提供回合(档位);
  // With 40 rounds left, a 70-round meal is longer and replaces them; a 30-round or an equal
  // 40-round meal would be wasted.
  bool 更长 = 剩余 < 提供;
  auto 判断 = 更长 ? 文本::格式("「{0}」提供 {1} 回合，会长于当前剩余、覆盖生效。", 档位.名称, 提供)
                 : 文本::格式("「{0}」只有 {1} 回合，不超过当前剩余，吃了不会生效，{2} 金币会白白浪费。", 档位.名称, 提供, 档位.价格);
  确认弹窗逻辑::弹出("确认吃饭",
              "当前「精力旺盛」" + (剩余 > 0 ? 文本::格式("还剩 {0} 回合", 剩余) : "已生效中") + "，重复吃饭不会叠加。\n" + 判断 + "\n确定要吃吗？",
              [我 = 句柄(this), 档位] {
                if (我) 我->实际食用(档位);
              },
              更长 ? "确定要吃" : "仍然要吃", {}, "取消");
}

void 酒馆面板逻辑::实际食用(const 酒馆菜单档位& 档位) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !档位.获得的BUFF) return;
  // Checked again because gold may have changed while the question was open.
  if (玩家->金币 < 档位.价格) return UI管理器::提示("金币不足");
  购货::付(玩家->金币, 档位.价格);
  // The remaining rounds must be read before adding, or the new meal would be compared with
  // itself. A meal that isn't longer is never added, yet it has been paid for by now.
  bool 生效 = 精力还剩(*玩家) < 提供回合(档位) && 玩家->添加副本全局BUFF(档位.获得的BUFF);
  UI管理器::提示(生效 ? 文本::格式("{0}食用成功，精力旺盛生效，剩余{1}回合", 档位.名称, 玩家->获取全局BUFF剩余回合(档位.获得的BUFF->buffID))
                : 档位.名称 + "食用成功（已有更长的精力旺盛BUFF，本次不覆盖）");
  刷新();
}

// ---- 幸运糕点 ----

bool 酒馆面板逻辑::补上永久糕点() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !玩家->免广卡) return false;
  auto* buff = 资源::加载<BUFF配置>(永久糕点路径);
  if (!buff) return 日志::警告(std::string("[酒馆] 缺少 ") + 永久糕点路径), false;
  // True only if the cake was added by this call; already having it gives false, which 吃糕点 uses to
  // choose its message.
  return !玩家->有副本全局BUFF(buff->buffID) && 玩家->添加副本全局BUFF(buff);
}

void 酒馆面板逻辑::吃糕点(const 酒馆菜单档位& 档位) {
  auto* 玩家 = 玩家数据::Instance();
  // The player isn't checked for null here because 食用 has already done so.
  if (玩家->免广卡) {
    UI管理器::提示(补上永久糕点() ? "免广卡权益：幸运糕点永久生效（物品掉落+1）" : "免广卡权益：幸运糕点已永久生效");
    return 刷新();
  }
  if (!档位.获得的BUFF || !玩家->有副本全局BUFF(档位.获得的BUFF->buffID)) return 看广告获得幸运糕点(档位);
  确认弹窗逻辑::弹出("确认观看广告", "「物品掉落+1」已生效中（本次副本常驻），重复观看广告不会叠加加成。\n确定还要继续观看吗？",
              [档位] { 看广告获得幸运糕点(档位); }, "仍然观看", {}, "取消");
}

void 酒馆面板逻辑::看广告获得幸运糕点(const 酒馆菜单档位& 档位) {
  auto* 广告 = Example::Instance();
  if (!广告) return UI管理器::提示("广告组件未就绪，无法观看广告");
  if (!广告->IsRewardAdReady) {
    UI管理器::提示("广告准备中，请稍候再试...");
    // Starts loading and gives up for now; the player has to press again once the video is ready.
    return 广告->PreloadRewardAdIfNeeded(false);
  }
  // Stored before the video is shown, because the reward handler takes its tier from here.
  待发放幸运糕点 = 档位;
  广告->奖励编号数 = ExampleRewardAd::奖励编号_幸运糕点;
  ExampleRewardAd::ShowReward(广告);
}

void 酒馆面板逻辑::广告发放幸运糕点() {
  // The exchange empties the pending tier as it reads it. If nothing is pending, the standard cake
  // is granted instead.
  auto 档位 = std::exchange(待发放幸运糕点, {}).value_or(构造档位("幸运糕点", 0, 0, true));
  // Redraws only if a buff was really added and a tavern panel exists to show it.
  if (应用幸运糕点(档位) && Instance()) Instance()->刷新();
}

bool 酒馆面板逻辑::应用幸运糕点(const 酒馆菜单档位& 档位) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !档位.获得的BUFF) return UI管理器::提示("缺少物品掉落BUFF配置"), false;
  bool 新加的 = 玩家->添加副本全局BUFF(档位.获得的BUFF);
  UI管理器::提示(新加的 ? "幸运糕点生效：本次副本 物品掉落+1" : "物品掉落+1 已生效中，无需重复观看");
  return 新加的;
}
