/*
 * Joins the screen of a run to 副本探险控制::当前. Buttons pass moves on or open panels, and two
 * subscriptions bring text back: 变化时 redraws floor, exploration, quests and fatigue, and 提示时 shows
 * a message for 提示秒. The controller must exist before 创建时 runs here, otherwise nothing is
 * subscribed.
 */
#include "探险HUD.hpp"
#include "../../battle/controller/战后结算面板逻辑.hpp"
#include "../../data/副本数据类.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/补间.hpp"
#include "../../player/玩家数据.hpp"
#include "../../progression/公会任务记录.hpp"
#include "../../ui/UI管理器.hpp"
#include "../副本层数据.hpp"
#include "../探险地图.hpp"
#include "副本探险控制.hpp"

登记组件(探险HUD)

// ---- 按钮 ----
void 探险HUD::走(int 方向) {
  static constexpr 格坐标 各向[]{{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
  // The mask keeps the index in 0 to 3: 5 becomes 1, right, and -1 becomes 3, left.
  auto 向 = 各向[方向 & 3];
  if (副本探险控制::当前) 副本探险控制::当前->尝试移动(向.x, 向.y);
}
void 探险HUD::待机() {
  if (副本探险控制::当前) 副本探险控制::当前->待机行动();
}
void 探险HUD::打开地图() {
  if (auto* 地图 = 本节点()->向上取<探险地图>()) 地图->切换全屏地图();
}
// 打着、答着、正要离开的时候都打不开。
static 副本探险控制* 空闲的探险() {
  auto* 探险 = 副本探险控制::当前.取();
  return 探险 && 探险->阶段() == 探险阶段::探索 ? 探险 : nullptr;
}
void 探险HUD::打开(const std::string& 块名) {
  auto* 探险 = 空闲的探险();
  // The block is looked for under the controller's node, and a missing one is passed over in
  // silence.
  if (auto* 块 = 探险 ? 探险->本节点()->按名(块名) : nullptr) 块->显示();
}
void 探险HUD::打开装备面板() {
  if (!空闲的探险()) return;
  if (auto* 界面 = UI管理器::Instance()) return 界面->打开面板("装备面板");
  日志::警告("[副本] 场景中没有 UI管理器，无法打开装备面板");
}
void 探险HUD::打开设置面板() {
  // Asks for no phase, so settings open in battle too.
  if (auto* 界面 = UI管理器::Instance()) return 界面->打开面板("设置面板");
  副本探险控制::提示("缺少 UI管理器，无法打开设置面板");
}

void 探险HUD::打开战后结算() {
  if (空闲的探险()) 战后结算面板逻辑::弹出();
}

// ---- 几行字 ----

void 探险HUD::创建时() {
  auto* 探险 = 副本探险控制::当前.取();
  if (!探险) return;
  变化号 = 探险->变化时.订阅([this] { 重画(); });
  提示号 = 探险->提示时.订阅([this](auto& 内容) { 说(内容); });
}
void 探险HUD::销毁时() {
  auto* 探险 = 副本探险控制::当前.取();
  // If the controller went first, its multicasts went with it and there is nothing left to cancel.
  if (!探险) return;
  探险->变化时.退订(变化号);
  探险->提示时.退订(提示号);
}

void 探险HUD::说(const std::string& 内容) {
  若有::设文本(副本提示文本, 内容);
  若有::显示(提示底.取());
  // Without this the timer of an earlier message would hide the new one too soon.
  取消延时("收起提示");
  延时调用("收起提示", 提示秒, [this] { 若有::显示(提示底.取(), false); });
}

// 冲着这一层来的清理委托。
static bool 清理委托覆盖本层(const 公会任务记录& 任务, const 探险现场& 处) {
  if (任务.种类 != 公会任务种类::清理) return false;
  std::string 副本名 = 处.探险->配置 ? 处.探险->配置->副本名称 : "";
  // An empty dungeon name fits any dungeon, and a floor of 0 or less any floor. A quest for floor
  // 3 without a name fits floor 3 everywhere.
  return (任务.目标副本名.empty() || 任务.目标副本名 == 副本名) && (任务.目标层 <= 0 || 任务.目标层 == 处.层->层号);
}
static std::string 任务说明(const 探险现场& 处) {
  auto& 已接 = 处.探险->玩家->公会已接任务;
  if (已接.空()) return {};
  std::string 文 = "<color=#FFD666>【当前任务】</color>", 副本名 = 处.探险->配置 ? 处.探险->配置->副本名称 : "";
  bool 要清理 = false;
  for (auto& 任务 : 已接) {
    bool 收购 = 任务->种类 == 公会任务种类::收购;
    文 += "\n· " + 任务->标题();
    文 += 任务->已完成 ? "  <color=#7CFC7C>已完成</color>"
          : 收购       ? "  <color=#FFD666>待交付</color>"
                       : 文本::格式("  {0}/{1}", 任务->当前进度, 任务->目标数量);
    // Once one unfinished quest fits this floor, the flag stays set for the rest.
    要清理 |= !任务->已完成 && 清理委托覆盖本层(*任务, 处);
    auto& 去处 = 任务->目标副本名;
    // The place is added only when it lies elsewhere and the title does not name it already.
    if (!收购 && !去处.empty() && 去处 != 副本名 && !文本::含有(任务->标题(), 去处)) 文 += "（" + 去处 + "）";
  }
  // Enemies are counted once for the floor, however many quests want them, and only if one does.
  int 剩余 = 要清理 ? 副本探险控制::本层残留敌人数(*处.层) : 0;
  if (剩余 > 0) 文 += 文本::格式("\n<color=#FFD98A>清理委托：本层敌人剩余 {0}</color>", 剩余);
  return 文;
}

void 探险HUD::重画() {
  auto 处 = 副本探险控制::当前->此处();
  if (!处) return;
  若有::设文本(副本信息文本, 处.探险->玩家层文本());
  若有::设文本(副本探索度文本, 文本::格式("探索度 {0}%", 副本探险控制::本层探索度(*处.层)));
  若有::设文本(任务文本, 任务说明(处));
  重画疲劳();
}

void 探险HUD::重画疲劳() {
  // Tier 0 shows no name. The tier is used as index, so it must not pass 4.
  static constexpr const char* 档色[]{"", "#FFD666", "#FFC93C", "#FF8A3C", "#FF4C4C"};
  // Each bar fills over its own stretch: fatigue 175 gives a full first bar, (175 - 100) / 150 =
  // 0.5 in the second and an empty third. 疲劳填充 must not hold more bars than there are stretches.
  static constexpr std::pair<int, int> 各段[]{{0, 100}, {100, 250}, {250, 500}};
  auto& 玩家 = *玩家数据::Instance();
  int 档 = 玩家.疲劳档位();
  std::string 档名 = 档 > 0 ? 文本::格式("  <color={0}>[{1}]</color>", 档色[档], 玩家.疲劳档位名()) : "";
  若有::设文本(副本全局状态文本, 文本::格式("疲劳 {0}{1}", 玩家.疲劳值, 档名));
  for (size_t 段 = 0; 段 < 疲劳填充.size(); ++段) {
    图像* 条 = 疲劳填充[段];
    float 值 = 数值::夹一(float(玩家.疲劳值 - 各段[段].first) / float(各段[段].second - 各段[段].first));
    // Bars that already stand right are left alone, as are places with no picture.
    if (!条 || 条->填充() == 值) continue;
    // Ends a fill still under way, so two do not pull on the same bar.
    补间::终止(条, 补间::种类::填充);
    补间::填充(条, 值, 0.25f);
  }
}
