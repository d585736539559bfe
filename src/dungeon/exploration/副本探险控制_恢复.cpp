/*
 * Uses a healing skill outside battle by playing it on temporary battle units. 恢复结算 makes one unit
 * for each character involved, the skill acts on the units, and 写回 copies life and mana back
 * within their limits and words the changes. A skill for a single teammate first opens a panel,
 * whose choice returns through 行动; the others go straight to 结算恢复技能.
 */
#include "副本探险控制.hpp"
#include "../../battle/战斗属性.hpp"
#include "../../data/人物数据.hpp"
#include "../../data/技能实例.hpp"
#include "../../data/技能配置.hpp"
#include "../../panels/character/人物选择面板逻辑.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/节点.hpp"

using 探险控制 = 副本探险控制;
using 条目 = 探险控制::探险技能条目;

// 恢复技能：每人造一个战斗单位，照战斗的规则施展，再把生命与魔力抄回来。
class 恢复结算 {
public:
  // The nodes are owned here, so an early return in 结算恢复技能 removes them too, with nothing written
  // back.
  ~恢复结算() {
    for (auto& [人, 单位] : 各人) 单位->本节点()->销毁();
  }
  战斗属性* 单位(人物数据* 人) {
    // One unit per person: a caster who heals himself pays and gains on the same one.
    for (auto& [已有, 单位] : 各人)
      if (已有 == 人) return 单位;
    auto* 新 = 节点::创建("副本恢复结算快照_" + 人->名称)->添加<战斗属性>();
    新->初始化自人物(人);
    各人.emplace_back(人, 新);
    return 新;
  }
  // 答各个目标变了多少。施法者付出生命也不会倒下。
  std::vector<std::string> 写回(const 人物数据* 施法者, const std::vector<人物数据*>& 目标) {
    std::vector<std::string> 各句;
    for (auto& [人, 单位] : 各人) {
      std::vector<std::string> 变化;
      auto 写 = [&](const char* 名, int& 值, int 新) {
        if (int 原本 = std::exchange(值, 新); 原本 != 新) 变化.push_back(文本::格式("{0} {1}→{2}", 名, 原本, 新));
      };
      // A unit at -5 leaves the caster with 1 life and anyone else with 0. The inner max keeps the
      // upper bound from falling below the lower when 生命上限 is 0.
      写("生命", 人->生命值, 数值::夹(单位->生命值, 人 == 施法者 ? 1 : 0, std::max(人->生命上限, 1)));
      写("魔力", 人->魔力值, 数值::夹(单位->魔力值, 0, std::max(人->魔力上限, 0)));
      // The caster's cost is written back in any case, but told only if he is also a target.
      if (!变化.empty() && std::ranges::find(目标, 人) != 目标.end()) 各句.push_back(人->名称 + "：" + 文本::连接(变化, "，"));
    }
    return 各句;
  }

private:
  std::vector<std::pair<人物数据*, 战斗属性*>> 各人;
};

static std::vector<人物数据*> 选恢复目标(const 探险控制& 探险, 技能目标 目标, 人物数据* 施法者) {
  if (目标 == 技能目标::自身) return {施法者};
  std::vector<人物数据*> 各人;
  // A skill for the whole party takes the fallen as well; a single target is sought among those
  // with life left.
  for (人物数据* 人 : 探险.出战角色)
    if (人 && (目标 == 技能目标::全体队友 || 人->生命值 > 0)) 各人.push_back(人);
  // Also guards the next line, as min_element on an empty list gives nothing to dereference.
  if (目标 == 技能目标::全体队友 || 各人.empty()) return 各人;
  // Compares shares, not amounts: 40 of 200 (0.2) comes before 30 of 60 (0.5). Whole-number
  // division would make both 0.
  return {*std::ranges::min_element(各人, {}, [](auto* 人) { return float(人->生命值) / float(人->生命上限); })};
}
static void 结算恢复技能(探险控制& 探险, const 条目& 条, 人物数据* 选定) {
  auto& 配置 = *条.技能->数据;
  人物数据* 施法者 = 条.施法者;
  恢复结算 结算;
  auto* 自己 = 结算.单位(施法者);
  // Asked of the unit, which was filled from the caster a moment ago.
  if (!自己->可支付消耗(条.技能.get())) return 探险.提示(文本::格式("无法使用 {0}：生命/魔力不足", 配置.技能名称));
  auto 目标 = 选定 ? std::vector{选定} : 选恢复目标(探险, 配置.目标, 施法者);
  if (目标.empty()) return 探险.提示("没有可选的目标");
  战斗属性::单位表 单位们;
  for (auto* 人 : 目标) 单位们.添加(结算.单位(人));
  if (!自己->释放技能(条.技能.get(), 单位们)) return 探险.提示(文本::格式("使用 {0} 失败", 配置.技能名称));
  std::vector<std::string> 各句{施法者->名称 + " 使用 " + 配置.技能名称};
  // Reached only after the skill has worked, so a failed one does not touch the miasma.
  if (auto 压制 = 探险.压制瘴气(); !压制.empty()) 各句.push_back(压制);
  for (auto& 句 : 结算.写回(施法者, 目标)) 各句.push_back(句);
  探险.提示(文本::连接(各句, "  "));
}

static std::string 恢复目标校验(const 探险控制& 探险, 人物数据* 人) {
  if (!人) return "请选择使用对象";
  if (!探险.出战角色.含有(人)) return 人->名称 + " 不在本次出战队伍中";
  return 人->是否死亡() ? 人->名称 + " 已倒下，无法治疗" : "";
}
void 探险控制::使用恢复技能(const 条目& 条) {
  auto 选人 = [&] {
    return 人物选择面板逻辑::打开面板(
        "选择" + 条.技能->数据->技能名称 + "使用对象",
        [条, 探险 = 句柄(this)](人物数据* 人) {
          // The inner lambda borrows its values by reference, so 行动 has to run it before
          // returning.
          if (探险) 探险->行动("", [&] { 结算恢复技能(*探险, 条, 人); });
        },
        [探险 = 句柄(this)](人物数据* 人) { return 探险 ? 恢复目标校验(*探险, 人) : ""; });
  };
  // If 打开面板 answers false, the skill still goes ahead without a choice, and 选恢复目标 takes the living
  // member with the lowest share of life.
  if (条.技能->数据->目标 != 技能目标::单个队友 || !选人()) 结算恢复技能(*this, 条, nullptr);
}
