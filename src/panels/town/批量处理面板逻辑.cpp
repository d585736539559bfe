/*
 * Dismantles or sells many items at once, chosen by grade and type. Each change of mode, grade or
 * type goes through 刷新全部, which collects the matching items again and redraws the preview and the
 * list from that one result. 确认执行 asks first when valuable items are among them, and 执行 tests and
 * removes each item before adding up its yield. The totals are paid out after the loop, and then
 * the bag and warehouse views are refreshed.
 */
#include "批量处理面板逻辑.hpp"
#include "../../data/天赋工具.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../data/酒馆NPC配置.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/行列表.hpp"
#include "../../player/仓库容器.hpp"
#include "../../player/容器类.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/背包类.hpp"
#include "../../player/静态工具.hpp"
#include "../../progression/公会管理器.hpp"
#include "../../progression/成就管理器.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/确认弹窗逻辑.hpp"
#include "../character/背包面板逻辑.hpp"
#include "NPC介绍面板逻辑.hpp"
#include "仓库面板逻辑.hpp"
#include "批量处理行逻辑.hpp"
#include <set>

登记组件(批量处理面板逻辑)

void 批量处理面板逻辑::创建时() {
  if (!当前) 当前 = this;
}

void 批量处理面板逻辑::打开(背包面板逻辑* 来源) {
  来源背包 = 来源;
  刷新全部();
}

void 批量处理面板逻辑::点击模式(int 模式) {
  // Any value above 0 becomes 1, selling; 0 and below become 0, dismantling.
  _模式 = 模式 > 0;
  刷新全部();
}
void 批量处理面板逻辑::点击品阶(int 品阶) {
  _选中品阶 = 数值::夹(品阶, 0, 5);
  刷新全部();
}

// ---- 挑出来 ----

static const std::vector<std::vector<物品类型>> 类型映射{
    {},         {物品类型::装备}, {物品类型::材料}, {物品类型::消耗品}, {物品类型::食材}, {物品类型::技能晶石, 物品类型::转职晶石},
    {物品类型::杂物}};

void 批量处理面板逻辑::点击类型(int 类型) {
  // The table has seven entries, so the index is held to 0 to 6; 9 becomes 6. 类型相符 indexes the
  // table without a check and relies on this clamp.
  _选中类型 = 数值::夹(类型, 0, int(类型映射.size()) - 1);
  刷新全部();
}

bool 批量处理面板逻辑::类型相符(物品类型 类型) const {
  auto& 各类 = 类型映射[size_t(_选中类型)];
  // An empty list, as at index 0, accepts every type. Index 5 accepts both kinds of crystal.
  return 各类.empty() || std::find(各类.begin(), 各类.end(), 类型) != 各类.end();
}

bool 批量处理面板逻辑::相符(const 物品& 物) const {
  static constexpr std::array<std::string_view, 4> 兑换道具保护名单{"魔导零件", "帝国采购文书", "帝国奖赏文书", "贤者之石碎片"};
  if (!物 || !物->数据 || 物->已锁定) return false;
  // These names are exchange goods and are held back whatever the filters say.
  if (std::find(兑换道具保护名单.begin(), 兑换道具保护名单.end(), 物->数据->物品名) != 兑换道具保护名单.end()) return false;
  if (std::ranges::find(委托要的, 物) != 委托要的.end()) return false;  // 攒了几趟的，不跟着杂物一起没了
  if (_选中品阶 != 0 && 物->品阶 != _选中品阶) return false;
  // Dismantling takes equipment only and ignores the chosen type, which is why 刷新全部 hides the type
  // area in that mode.
  return 分解中() ? 物->数据->物品类型 == 物品类型::装备 : 类型相符(物->数据->物品类型);
}

void 批量处理面板逻辑::收集命中() {
  // Cleared before the player check, so a missing player leaves an empty list and not the previous
  // one.
  命中物品.clear();
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !玩家->背包物品) return;
  // Must be fetched before the scan below, since 相符 looks items up in it.
  委托要的 = 公会管理器::留给委托的();
  // Kept in a member because 预览 names this warehouse and 删除一件 removes from it later.
  _来源仓库 = 来源背包 ? 来源背包->当前选中仓库(玩家) : nullptr;
  auto& 背包 = *玩家->背包物品;
  std::vector 各表{背包.通用袋, 背包.装备袋, 背包.消耗品袋, 背包.食材袋};
  if (_来源仓库) 各表.push_back(_来源仓库->物品列表);
  for (auto& 表 : 各表)
    std::copy_if(表.全部().begin(), 表.全部().end(), std::back_inserter(命中物品), [&](auto& 物) { return 相符(物); });
}

// ---- 显示 ----

void 批量处理面板逻辑::刷新全部() {
  若有::显示(类型区, !分解中());
  收集命中();
  若有::设文本(预览文本, 预览());
  重建列表();
  若有::设可交互(确认按钮, !命中物品.empty());
  若有::设文本(确认按钮文字, 分解中() ? "确认分解" : "确认售出");
}

// A negative item value counts as 0 before the talent adjustment.
static int 售价(const 物品实例& 物) { return 天赋工具::售卖金币(std::max(物.物品价值, 0)); }

std::string 批量处理面板逻辑::预览() const {
  std::string 来处 = _来源仓库 ? "（背包+" + 背包面板逻辑::仓库显示名(_来源仓库.get()) + "）" : "";
  if (命中物品.empty()) return "<color=#9aa3b2>没有符合条件的物品</color>" + 来处;
  // Summed in 64 bits, as many int amounts could overflow an int; 执行 narrows them again when
  // paying.
  int64_t 金币 = 0, 余烬 = 0, 神辉 = 0;
  bool 也许有神辉 = false;
  for (auto& 物 : 命中物品) {
    if (!分解中()) {
      金币 += 售价(*物);
      continue;
    }
    auto 产出 = 静态工具::获取分解产出(物.get());
    余烬 += 产出.余烬;
    神辉 += 产出.神辉;
    // Only grades up to 4 with a real chance set this flag; it matters when the guaranteed 神辉
    // comes to 0.
    也许有神辉 |= 物->品阶 <= 4 && 静态工具::获取分解神辉概率(物->品阶) > 0;
  }
  if (!分解中())
    return 文本::格式("将售出 <color=#ffd980>{0}</color> 件物品{1}：<color=#ffd980>金币×{2}</color>", 命中物品.size(), 来处,
                  静态工具::格式化大数(金币));
  auto 说 = 文本::格式("将分解 <color=#ffd980>{0}</color> 件装备{1}：<color=#ffd980>余烬×{2}</color>", 命中物品.size(), 来处, 余烬);
  // A guaranteed amount takes precedence over the looser "perhaps" wording below.
  if (神辉 > 0) return 说 + 文本::格式("  <color=#c9a6ff>神辉保底×{0}，另有概率额外获得</color>", 神辉);
  return 也许有神辉 ? 说 + "  <color=#c9a6ff>有概率额外获得神辉</color>" : 说;
}

static std::string 显示名(const 物品实例& 物) {
  if (物.数据->物品类型 != 物品类型::装备) return 物.数据->物品名;
  auto 名 = 静态工具::获取装备显示名(&物);
  // The tier shows from 2 upward and the level from 1, so a first-tier, unenhanced piece keeps its
  // plain name. Level 5 appends " +5".
  if (物.境界 >= 2) 名 += " " + 静态工具::中文数字(物.境界) + "阶";
  if (物.强化层 > 0) 名 += 文本::格式(" +{0}", 物.强化层);
  return 名;
}

static std::string 分解所得(const 物品实例& 物) {
  auto 产出 = 静态工具::获取分解产出(&物);
  auto 文 = 文本::格式("<color=#ffd980>余烬×{0}</color>", 产出.余烬);
  // A guaranteed yield is shown as a fixed range, and the percentage is used only without one: a
  // chance of 0.25 reads 25%.
  if (产出.神辉 > 0) return 文 + "  <color=#c9a6ff>神辉1~2</color>";
  float 概率 = 静态工具::获取分解神辉概率(物.品阶);
  return 概率 > 0 ? 文 + 文本::格式("  <color=#c9a6ff>神辉{0}%</color>", 数值::取整(概率 * 100)) : 文;
}

void 批量处理面板逻辑::重建列表() {
  行列表::清空(列表内容, 物品行模板);
  // With 55 hits, 40 rows are listed and the other 15 are summed up in one closing row. The limit
  // affects the display only; 执行 still handles all 55.
  int 列出 = std::min(int(命中物品.size()), 列表显示上限), 其余 = int(命中物品.size()) - 列出;
  for (int 位 = 0; 位 < 列出; ++位) {
    auto& 物 = *命中物品[size_t(位)];
    auto* 行 = 行列表::加行(列表内容, 物品行模板);
    if (!行) return;
    行->初始化(物.显示图标(), 静态工具::获取带品质颜色名称(显示名(物), 物.品阶),
            分解中() ? 分解所得(物) : "<color=#ffd980>金币×" + 静态工具::格式化大数(售价(物)) + "</color>");
  }
  if (其余 > 0)
    if (auto* 行 = 行列表::加行(列表内容, 物品行模板))
      行->初始化(nullptr, 文本::格式("<color=#9aa3b2>…还有 {0} 件未列出</color>", 其余), "");
  行列表::回到顶上(列表内容);
}

// ---- 执行 ----

std::string 批量处理面板逻辑::贵重的() const {
  auto 数 = [&](auto 是) { return int(std::count_if(命中物品.begin(), 命中物品.end(), 是)); };
  std::vector<std::string> 各项;
  auto 加 = [&](int 件数, const std::string& 名) {
    if (件数 > 0) 各项.push_back(文本::格式("{0} 件{1}", 件数, 名));
  };
  // Grade 5 is named before grade 4, each only when its count is above 0.
  for (int 品阶 : {5, 4}) 加(数([&](auto& 物) { return 物->品阶 == 品阶; }), 静态工具::获取带品质颜色名称(静态工具::获取品阶名称(品阶), 品阶));
  加(数([](auto& 物) { return 物->强化层 > 0; }), "强化过的装备");
  // The set merges identical sentences, so three copies of one liked gift give a single line.
  std::set<std::string> 礼物;
  for (auto& 物 : 命中物品)
    if (auto* 客人 = NPC介绍面板逻辑::盼着它的客人(物->数据)) 礼物.insert(客人->NPC名称 + "喜欢的「" + 物->数据->物品名 + "」");
  std::vector<std::string> 各行(礼物.begin(), 礼物.end());  // 一样礼物一行
  // The counts go in front as one line, ahead of the gifts.
  if (!各项.empty()) 各行.insert(各行.begin(), " " + 文本::连接(各项, "、"));
  return 文本::连接(各行, "，\n");
}

void 批量处理面板逻辑::确认执行() {
  if (命中物品.empty() || !玩家数据::Instance()) return;
  auto 贵重 = 贵重的();
  // Nothing valuable means no question is asked.
  if (贵重.empty()) return 执行();
  std::string 做 = 分解中() ? "分解" : "售出";
  确认弹窗逻辑::弹出("确认" + 做, 文本::格式("这 {0} 件里有{1}。\n全部{2}？", 命中物品.size(), 贵重, 做),
                [窗 = 句柄(this)] {
                  // The dialog may outlive this panel, so the handle is checked before running.
                  if (窗) 窗->执行();
                },
                做);
}

// 列出之后物品也许换了地方、上了锁：真的拿走了的才算。
void 批量处理面板逻辑::执行() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return;
  int 件数 = 0;
  int64_t 金币 = 0, 余烬 = 0, 神辉 = 0;
  // Walks a copy, so that a rebuild of 命中物品 while items are being removed can't invalidate the
  // loop.
  for (auto& 物 : std::vector(命中物品)) {
    // The filters are tested again, and an item that can't be removed is skipped. Yield is counted
    // only after removal, so nothing is paid for an item that stayed.
    if (!相符(物) || !删除一件(物)) continue;
    ++件数;
    if (!分解中()) {
      金币 += 售价(*物);
      continue;
    }
    // Settles the actual yield, where the preview used 获取分解产出; the two calls are kept apart so
    // that previewing settles nothing.
    auto 产出 = 静态工具::结算分解产出(物.get());
    余烬 += 产出.余烬;
    神辉 += 产出.神辉;
  }
  // The 64-bit sum is brought into int range by saturation before it is paid.
  if (金币 > 0) 玩家->获得金币(数值::饱和(金币), true);
  玩家->余烬 = 数值::相加(玩家->余烬, 数值::饱和(余烬));
  玩家->神辉 = 数值::相加(玩家->神辉, 数值::饱和(神辉));
  成就管理器::对账全部();
  if (来源背包) {
    来源背包->刷新全部背包容器();
    来源背包->刷新仓库页显示();
  }
  仓库面板逻辑::物品变动之后();
  auto 说 = 分解中() ? 文本::格式("批量分解完成：{0} 件装备 → 余烬×{1}", 件数, 余烬)
                  : 文本::格式("批量售出完成：{0} 件物品 → 金币×{1}", 件数, 金币);
  UI管理器::提示(神辉 > 0 ? 说 + 文本::格式("，神辉×{0}", 神辉) : 说);
  // Collects again, so removed items leave the list and a second confirmation can't act on the old
  // one.
  刷新全部();
}

bool 批量处理面板逻辑::删除一件(const 物品& 物) {
  // The item's container is used only if it really still holds the item; otherwise the search goes
  // on through the four bags.
  if (容器类* 格子 = 物->所属容器; 格子 && 格子->容器内物品.含有(物)) return 格子->删除物品(物);
  for (auto 袋 : 玩家数据::Instance()->背包物品->四袋())
    if (袋.移除(物)) return true;
  // The warehouse page chosen at the last collection comes last. False means the item was found
  // nowhere, and 执行 then skips it.
  return _来源仓库 && _来源仓库->物品列表.移除(物);
}
