/*
 * Unlocks jobs, switches between them and gives them experience. Combat stats are recalculated
 * when the equipped job is switched or gains levels; progress in other jobs leaves them alone.
 */
#include "人物数据.hpp"
#include "../progression/成就管理器.hpp"
#include "../ui/事件系统.hpp"
#include "职业实例.hpp"
#include "职业配置.hpp"

std::shared_ptr<职业实例> 人物数据::解锁职业(const 职业配置* 配置) {
  if (!配置) return nullptr;
  for (auto& 已有 : 拥有职业)
    if (已有->职业 == 配置) return 已有;
  auto 新 = std::make_shared<职业实例>(配置);
  拥有职业.添加(新);
  return 新;
}

// A null 配置 passes through 解锁职业 as null and is refused by the other overload.
bool 人物数据::切换职业(const 职业配置* 配置) { return 切换职业(解锁职业(配置)); }

bool 人物数据::切换职业(const std::shared_ptr<职业实例>& 目标职业) {
  if (!目标职业 || !拥有职业.含有(目标职业)) return false;
  装备职业 = 目标职业;
  重新计算战斗属性();
  成就管理器::对账全部();
  return true;
}

int 人物数据::职业获得经验(职业实例* 目标职业, int 数量) {
  if (!目标职业) return 0;
  int 升级 = 目标职业->获得经验(数量);
  if (升级 > 0 && 目标职业 == 装备职业.get()) 重新计算战斗属性();
  return 升级;
}

int 人物数据::直接提升职业等级(int 级数) {
  if (!装备职业) return 0;
  int 升级 = 0;
  // Stops at the job's full level: asking for 5 with 2 left raises it by 2 and answers 2.
  for (; 升级 < 级数 && !装备职业->是否满级(); ++升级) 装备职业->升一级();
  if (升级 > 0) 重新计算战斗属性();
  return 升级;
}

std::string 人物数据::职业手记加经验(职业实例* 目标职业, int 数量) {
  if (是否死亡()) return 名称 + "已倒下，无法使用";
  if (数量 <= 0) return "手记经验数值无效";
  if (拥有职业.空()) return 名称 + "还没有解锁任何职业";
  auto 是目标 = [&](auto& 职业) { return 职业.get() == 目标职业; };
  auto& 各职业 = 拥有职业.全部();
  if (!目标职业 || !目标职业->职业 || std::none_of(各职业.begin(), 各职业.end(), 是目标)) return 名称 + "未解锁该职业";
  if (目标职业->是否满级()) return "「" + 目标职业->职业->职业名称 + "」已满级";
  职业获得经验(目标职业, 数量);
  return "";
}
