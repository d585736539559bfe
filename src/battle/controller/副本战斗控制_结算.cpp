/*
 * Settles a finished fight: it waits for the death visuals, writes life and mana back to the
 * characters, pays experience, stores the summary and reports to 探险. 结算胜负 fixes the order.
 * Whatever depends on units or 管理器 is gathered before 结束并清理, and the report goes out last.
 */
#include "副本战斗控制.hpp"
#include "../../data/人物数据.hpp"
#include "../../data/敌人配置.hpp"
#include "../../dungeon/exploration/副本探险控制.hpp"
#include "../../platform/协程.hpp"
#include "../../platform/数值.hpp"
#include "../../player/玩家数据.hpp"
#include "../../progression/成就管理器.hpp"
#include "../战斗属性.hpp"
#include "../战斗管理器.hpp"
#include "战后结算数据.hpp"
#include "战斗格.hpp"

协程 副本战斗控制::等死亡表现后结算() {
  for (战斗属性* 敌人 : 敌方)
    if (敌人) 敌人->亡者复活倒计时 = 0;  // 不会再爬起来了：尸体也烧尽
  刷新界面();
  float 秒 = 0;
  // The slowest cell decides the wait: with 0.5 and 0.8 seconds left it is 0.8 + 0.12 = 0.92. At
  // 0.02 or less there is no wait.
  for (auto& 格 : 敌人格列表)
    if (格) 秒 = std::max(秒, 格->溶解剩余秒());
  if (秒 > 0.02f) co_await 等待真实秒(秒 + 0.12f);
  结算胜负();
}

void 副本战斗控制::结算胜负() {
  bool 胜利 = 管理器 && 管理器->胜利方() == "玩家" && !探险->环境请求战败();  // 船沉了，打赢了也没有用
  std::vector<std::string> 升级播报;
  if (胜利) {
    // Write back before paying experience, or battle values would overwrite what a level-up
    // changed.
    回写主控状态(true);
    升级播报 = 发放胜利经验();
    // Count the boss first so that the achievement check sees the new total.
    if (auto* 玩家 = 玩家数据::Instance(); 玩家 && 本场.是BOSS战) ++玩家->累计击杀BOSS数;
    if (本场.是BOSS战) 成就管理器::对账全部();
  }
  std::vector<std::pair<人物数据*, int>> 各人击杀;
  int 偷窃物品数 = 0;
  for (战斗属性* 单位 : 我方) {
    if (!单位) continue;
    if (单位->来源人物 && 单位->本场击杀数 >= 1) 各人击杀.emplace_back(单位->来源人物, 单位->本场击杀数);
    偷窃物品数 += 单位->偷窃物品数;
  }
  结算战后数据();
  结束并清理();
  if (!胜利) return 探险->报告战斗失败(探险->取环境战败说明());
  探险->报告战斗胜利(本场.是BOSS战, 各人击杀, 本场.人均经验, 本场.敌人模板, 偷窃物品数, 升级播报);
}

// 玩家手里的全队，不只主控角色。胜利之后，倒下的人满状态回来；撤退时他们还倒着。
void 副本战斗控制::回写主控状态(bool 复活倒下) {
  for (战斗属性* 单位 : 我方) {
    人物数据* 人物 = 单位 ? 单位->来源人物.取() : nullptr;
    if (!人物) continue;
    人物->同步技能冷却(单位->技能列表);
    bool 满状态 = !单位->是否存活() && 复活倒下;
    // After a retreat a fallen unit is written back with 0 life, since 复活倒下 is false.
    人物->生命值 = 满状态 ? 人物->生命上限 : 数值::夹(单位->生命值, 0, 人物->生命上限);
    人物->魔力值 = 满状态 ? 人物->魔力上限 : 数值::夹(单位->魔力值, 0, 人物->魔力上限);
  }
}

// ======== 经验 ========
// 每高出副本上限一级少 5%，至少一半。
float 副本战斗控制::经验衰减倍率(int 人物等级, int 副本上限) {
  if (副本上限 <= 0 || 人物等级 <= 副本上限) return 1;
  // With a cap of 20, level 23 gives 0.85; level 32 would give 0.4 and is raised to 0.5.
  return std::max(1 + float(人物等级 - 副本上限) * -0.05f, 0.5f);
}

std::vector<std::string> 副本战斗控制::发放胜利经验() {
  std::vector<人物数据*> 各人;
  // Characters at their level cap are left out of the divisor too, so the others get larger
  // shares.
  for (战斗属性* 单位 : 我方)
    if (单位 && 单位->来源人物 && 单位->来源人物->等级 < 单位->来源人物->等级上限) 各人.push_back(单位->来源人物);
  if (本场.经验值 <= 0 || 各人.empty()) return {};

  本场.人均经验 = std::max(数值::取整(float(本场.经验值) / float(各人.size())), 1);
  std::vector<std::string> 播报;
  float 最低倍率 = 1;
  for (auto* 人物 : 各人) {
    float 倍率 = 经验衰减倍率(人物->等级, 本场.副本等级上限);
    最低倍率 = std::min(最低倍率, 倍率);
    if (人物->获得经验(std::max(数值::取整(倍率 * float(本场.人均经验)), 1)) > 0) 播报.push_back(人物->升级说法());
  }
  if (最低倍率 < 1) 播报.push_back(文本::格式("等级高于副本上限，本场经验仅有 {0}%", 数值::取整(最低倍率 * 100)));
  return 播报;
}

// ======== 交给战后统计 ========
void 副本战斗控制::结算战后数据() {
  auto 日志 = 本场.日志;
  while (日志.ends_with('\n')) 日志.pop_back();
  战后结算数据::结算本场(生成本场敌人标题(), 日志);
}

// 甲×2、乙：依出现的先后。
std::string 副本战斗控制::生成本场敌人标题() const {
  std::vector<std::pair<std::string, int>> 各名;
  for (auto* 模板 : 本场.敌人模板) {
    if (!模板) continue;
    auto 名 = 模板->名称.empty() ? "敌人" : 模板->名称;
    auto 处 = std::ranges::find(各名, 名, &std::pair<std::string, int>::first);
    if (处 == 各名.end())
      各名.emplace_back(名, 1);
    else
      ++处->second;
  }
  std::vector<std::string> 段;
  for (auto& [名, 数] : 各名) 段.push_back(数 > 1 ? 文本::格式("{0}×{1}", 名, 数) : 名);
  return 段.empty() ? "未知敌人" : 文本::连接(段, "、");
}
