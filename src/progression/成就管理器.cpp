/*
 * Counts achievement progress, marks achievements as reached and pays out claimed rewards. Reports
 * from the event bus or direct calls enter one queue through 上报; 泵队列 drains it into 累计进度, which
 * calls 标记达成 once the target is met. 对账全部 feeds totals recomputed from the player into the same
 * queue and reissues missing class rewards. The definitions, event index, queue and guard flags
 * are shared by the whole file, so 初始化 has to load them before reports can find a listener.
 */
#include "成就管理器.hpp"
#include "../data/人物数据.hpp"
#include "../data/成就配置.hpp"
#include "../data/技能配置.hpp"
#include "../data/物品数据管理器.hpp"
#include "../data/称号数据.hpp"
#include "../data/职业配置.hpp"
#include "../data/转职需求工具.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "../ui/事件系统.hpp"
#include "成就事件.hpp"
#include <deque>
#include <map>
#include <set>

namespace {
std::vector<const 成就配置*> 全部成就;
// The transparent comparator lets a string_view be looked up without building a string. The
// pointers refer to the same definitions as 全部成就, so both are rebuilt together.
std::map<std::string, std::vector<const 成就配置*>, std::less<>> 事件成就表;
std::deque<std::pair<std::string, int>> 待处理队列;
bool 已初始化 = false, 处理中 = false, 对账中 = false;

const std::vector<const 成就配置*>* 听者(std::string_view 事件名) {
  auto 有 = 事件成就表.find(事件名);
  return 有 == 事件成就表.end() ? nullptr : &有->second;
}
}  // namespace

多播<> 成就管理器::成就状态变化;

[[maybe_unused]] static const bool 已登记启动 =
    引擎::登记启动(引擎::启动时机::首个场景之前, "成就", 成就管理器::初始化);
[[maybe_unused]] static const bool 已登记复位 = 引擎::登记复位([] {
  全部成就.clear();
  事件成就表.clear();
  待处理队列.clear();
  已初始化 = 处理中 = 对账中 = false;
  成就管理器::成就状态变化.清空();
});

// ---- 读入 ----

void 成就管理器::初始化() {
  // The flag is set as it is tested. A second run would subscribe every event again and count each
  // one twice.
  if (std::exchange(已初始化, true)) return;
  重新加载();
  // The handler keeps its own copy of the name, because 重新加载 clears the map that owns the key.
  // Reloading does not subscribe, so an event name that first appears then is not heard from the
  // bus.
  for (auto& [事件名, 各成就] : 事件成就表)
    事件系统::订阅事件<int>(事件名, nullptr, [名 = 事件名](const int& 数值) { 上报(名, 数值); });
}

void 成就管理器::重新加载() {
  全部成就 = 资源::加载全部<成就配置>("配置/SO/成就");
  std::erase_if(全部成就, [](auto* 配置) { return 配置->成就名称.empty(); });
  std::stable_sort(全部成就.begin(), 全部成就.end(), [](auto* 甲, auto* 乙) {
    return std::tie(甲->排序, 甲->成就名称) < std::tie(乙->排序, 乙->成就名称);
  });
  事件成就表.clear();
  for (auto* 配置 : 全部成就)
    if (!配置->事件名称.empty()) 事件成就表[配置->事件名称].push_back(配置);
}

const std::vector<const 成就配置*>& 成就管理器::获取全部成就() { return 全部成就; }

// ---- 计数 ----

void 成就管理器::上报(std::string_view 事件名, int 数值) {
  // Zero and negative amounts are dropped, so queued reports can only raise progress.
  if (数值 <= 0 || 事件名.empty()) return;
  待处理队列.emplace_back(事件名, 数值);
  泵队列();
}

void 成就管理器::泵队列() {
  // A report made while another is being handled just stays in the queue; the outer loop picks it
  // up, so handling never nests.
  if (处理中) return;
  暂设 标记(处理中, true);
  while (!待处理队列.empty()) {
    // The entry is taken out before it is handled, since handling may append to the queue.
    auto [事件名, 数值] = std::move(待处理队列.front());
    待处理队列.pop_front();
    累计进度(事件名, 数值);
  }
}

void 成就管理器::累计进度(std::string_view 事件名, int 数值) {
  auto* 玩家 = 玩家数据::Instance();
  auto* 各成就 = 听者(事件名);
  if (!玩家 || !各成就) return;
  for (auto* 配置 : *各成就) {
    auto 记 = 玩家->确保成就记录(配置);
    // Progress freezes once the achievement is reached.
    if (记->已完成) continue;
    // 累计的数目可以很大：收在上限，不绕回负数。
    记->当前进度 = 配置->统计方式 == 成就统计方式::取最大值 ? std::max(记->当前进度, 数值) : 数值::相加(记->当前进度, 数值);
    // With progress 7, report 5 and target 10, taking the maximum keeps 7, while adding gives 12
    // and reaches the target.
    if (记->当前进度 >= 配置->目标数值) 标记达成(配置, 记);
  }
}

void 成就管理器::标记达成(const 成就配置* 配置, const 记录& 记) {
  // Set before the prompt and the signal, so anything they trigger already sees the achievement as
  // reached and cannot announce it twice.
  if (std::exchange(记->已完成, true)) return;
  UI管理器::提示("成就达成【" + 配置->成就名称 + "】，奖励 " + 奖励摘要(配置) + "（请到成就面板领取）");
  成就状态变化();
}

void 成就管理器::直接达成(const 成就配置* 配置) {
  // The caller must have checked that the player exists.
  auto 记 = 玩家数据::Instance()->确保成就记录(配置);
  if (记->已完成) return;
  记->当前进度 = 配置->目标数值;
  标记达成(配置, 记);
}

void 成就管理器::上报通关副本(const std::string& 副本名, bool 单人) {
  if (!玩家数据::Instance()) return;
  if (!副本名.empty())
    for (auto* 配置 : 全部成就)
      if (配置->关联副本名 == 副本名 && !配置->需要隐藏BOSS && (单人 || !配置->需要单人)) 直接达成(配置);
  对账全部();
}

void 成就管理器::上报隐藏BOSS击杀(const std::string& 副本名) {
  if (!玩家数据::Instance() || 副本名.empty()) return;
  for (auto* 配置 : 全部成就)
    if (配置->需要隐藏BOSS && 配置->关联副本名 == 副本名) 直接达成(配置);
  对账全部();
}

// ---- 对账 ----

// 去掉已经不存在的成就留下的记录；一个定义也没读到时不动玩家的进度。
static void 清理失效记录(玩家数据& 玩家) {
  if (全部成就.empty() || 玩家.成就列表.空()) return;
  // Views into the definitions' names, which outlive this call.
  std::set<std::string_view> 有效名;
  for (auto* 配置 : 全部成就) 有效名.insert(配置->成就名称);
  玩家.成就列表.移除所有([&](auto& 记) { return !有效名.contains(记->成就名称); });
}

void 成就管理器::对账全部() {
  using namespace 成就事件;
  // These keys can be recomputed from the player. Each report carries a whole total, so repeated
  // runs leave 取最大值 achievements unchanged, whereas a summing one would add the total again.
  static constexpr std::array 快照键表{
      金币, 属性_体质, 属性_力量, 属性_敏捷, 属性_魔力, 属性_精神, 累计进入迷宫, 累计击杀怪物, 累计击杀BOSS,
      累计带出物品, 累计获得传说物品, 累计锻造次数, 累计钓鱼次数, 累计烹饪次数, 累计赌博次数, 累计开启容器,
      累计使用帐篷, 累计钓上大鱼, 鱼图鉴全解锁, 钓鱼全大鱼, 品尝BOSS食材, 习得技能数, 习得一转职业数,
      习得二转职业数, 满级一转职业数, 满级二转职业数, 勇者之路完成数, 究极属性完成数};
  auto* 玩家 = 玩家数据::Instance();
  if (对账中 || !玩家) return;
  清理失效记录(*玩家);
  暂设 标记(对账中, true);
  玩家->回填传说物品计数();

  for (auto 键 : 快照键表)
    if (听者(键)) 上报(键, 读取快照值(键));

  // 由队列里的达成引起对账时，上面的上报还在排队；数成就的成就不等它们。
  if (auto* 各成就 = 听者(勇者之路完成数)) {
    int 完成数 = 统计勇者之路完成数(玩家);
    for (auto* 配置 : *各成就)
      if (完成数 >= 配置->目标数值) 直接达成(配置);
  }

  // Claimed achievements whose class or skill the main character still lacks are made good here;
  // when nothing new is given there is no prompt.
  for (auto* 配置 : 全部成就) {
    if (配置->奖励职业名称.empty()) continue;
    auto 记 = 查找成就记录(玩家, 配置->成就名称);
    if (记 && 记->已领取 && 发放职业奖励(配置)) UI管理器::提示("已补发成就【" + 配置->成就名称 + "】奖励：" + 奖励摘要(配置));
  }
}

// ---- 领奖 ----

bool 成就管理器::发放职业奖励(const 成就配置* 配置) {
  人物数据* 主角 = 玩家数据::Instance()->主控角色;
  if (配置->奖励职业名称.empty() || !主角) return false;
  auto* 职业 = 物品数据管理器::获取职业数据(配置->奖励职业名称);
  if (!职业) {
    日志::警告("[成就] 找不到奖励职业配置：" + 配置->奖励职业名称);
    return false;
  }
  // Asked before unlocking, because afterwards the class could no longer be told apart from one
  // already owned.
  bool 新职业 = !转职需求工具::查找职业实例(主角, 职业);
  主角->解锁职业(职业);
  bool 新技能 = 职业->解锁自带技能 && 主角->习得技能(职业->解锁自带技能);
  if (!新职业 && !新技能) return false;
  主角->重新计算战斗属性();
  return true;
}

bool 成就管理器::领取奖励(const 成就配置* 配置, const 记录& 记录) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !配置 || !记录 || !记录->已完成 || 记录->已领取) return false;
  // Marked before anything is given, so a nested claim on the same record is refused.
  记录->已领取 = true;
  发放职业奖励(配置);  // 先给：下面的提示会对账，领了却还没有的算作补发
  玩家->增加贤者之石碎片(配置->奖励贤者之石);
  玩家->获得称号(配置->奖励称号名称);
  UI管理器::提示("已领取成就【" + 配置->成就名称 + "】奖励：" + 奖励摘要(配置));
  成就状态变化();
  return true;
}

std::string 成就管理器::奖励摘要(const 成就配置* 配置) {
  std::vector<std::string> 各项;
  if (!配置->奖励职业名称.empty()) {
    各项.push_back("解锁职业【" + 配置->奖励职业名称 + "】");
    auto* 职业 = 物品数据管理器::获取职业数据(配置->奖励职业名称);
    if (职业 && 职业->解锁自带技能) 各项.push_back("自动习得奥义【" + 职业->解锁自带技能->技能名称 + "】");
  }
  if (!配置->奖励称号名称.empty()) 各项.push_back("解锁称号【" + 配置->奖励称号名称 + "】");
  if (配置->奖励贤者之石 > 0) 各项.push_back(文本::格式("贤者之石碎片 ×{0}", 配置->奖励贤者之石));
  return 各项.empty() ? "无额外奖励" : 文本::连接(各项, "、");
}

// ---- 查询 ----

成就管理器::记录 成就管理器::查找成就记录(const 玩家数据* pd, std::string_view 成就名称) {
  if (pd)
    for (auto& 记 : pd->成就列表)
      if (记->成就名称 == 成就名称) return 记;
  return nullptr;
}

std::string 成就管理器::查询称号来源成就(std::string_view 称号名) {
  if (!称号名.empty())
    for (auto* 配置 : 全部成就)
      if (配置->奖励称号名称 == 称号名) return 配置->成就名称;
  return "";
}
