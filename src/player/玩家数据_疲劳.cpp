/*
 * Tracks fatigue and its cost. Walking gathers fractions in 累计前进疲劳值, whole points go through
 * 增加疲劳值, and points beyond the last threshold cost the leading character health. The tier then
 * decides which debuffs a battle unit receives.
 */
#include "玩家数据.hpp"
#include "../battle/战斗属性.hpp"
#include "../data/BUFF配置.hpp"
#include "../data/人物数据.hpp"
#include "../data/称号数据.hpp"
#include "../platform/数值.hpp"

int 玩家数据::疲劳档位() const {
  // Each reached threshold adds 1: 500 passes three of them and gives tier 3.
  return (疲劳值 >= 略感疲劳阈值) + (疲劳值 >= 身心倦怠阈值) + (疲劳值 >= 筋疲力竭阈值) + (疲劳值 >= 透支虚脱阈值);
}

std::string 玩家数据::疲劳档位名() const {
  static constexpr const char* 各档[]{"", "略感疲劳", "身心倦怠", "筋疲力竭", "透支虚脱"};
  return 各档[疲劳档位()];
}

std::vector<const BUFF配置*> 玩家数据::获取疲劳减益配置(int 档) {
  std::vector<const char*> 各路径;
  if (档 == 1) 各路径 = {"配置/SO/BUFF/疲劳-略感"};
  // Replaces the tier 1 debuff, while tier 3 adds to this one. Tier 4 has the same debuffs as tier
  // 3.
  if (档 >= 2) 各路径 = {"配置/SO/BUFF/疲劳-身心倦怠"};
  if (档 >= 3) 各路径.push_back("配置/SO/BUFF/疲劳-筋疲力竭");
  std::vector<const BUFF配置*> 减益;
  for (auto* 路径 : 各路径)
    if (auto* buff = 资源::加载<BUFF配置>(路径)) 减益.push_back(buff);
  return 减益;
}

void 玩家数据::应用疲劳减益到战斗单位(战斗属性* 单位) const {
  if (!单位) return;
  for (auto* buff : 获取疲劳减益配置(疲劳档位())) 单位->添加BUFF(buff, 单位);
}

int 玩家数据::增加疲劳值(int 点数) {
  if (点数 <= 0 || 精力旺盛生效中() || 踏歌行触发()) return 疲劳值;
  int 新值 = 数值::相加(疲劳值, 点数);
  // Charges just the part above 750: going from 745 to 755 costs 5 points, and from 760 to 770
  // costs 10.
  透支虚脱扣血(新值 - std::max(疲劳值, 透支虚脱阈值));
  return 疲劳值 = 新值;
}

int 玩家数据::减少疲劳值(int 点数) {
  if (点数 > 0) 疲劳值 = std::max(疲劳值 - 点数, 0);
  return 疲劳值;
}

// 疲劳不会致死，也不叫倒下的人站起来。
void 玩家数据::透支虚脱扣血(int 点数) {
  if (点数 <= 0 || !主控角色 || 主控角色->生命上限 <= 0 || 主控角色->生命值 <= 0) return;
  // Rounded up per point before multiplying: with 230 maximum health, 11.5 becomes 12, so 5 points
  // cost 60.
  int 每点 = 数值::向上取整(float(主控角色->生命上限) * 透支虚脱每点扣血百分比 / 100);
  主控角色->生命值 = std::max(数值::相加(主控角色->生命值, -数值::相乘(点数, 每点)), 1);
}

int 玩家数据::主控背包疲劳减免() const {
  int 减免 = 计算背包魔导器容量().移动疲劳减免百分比 + 队伍称号机制值(称号机制类型::移动疲劳减免);
  return 数值::夹(减免, 0, 100);
}

void 玩家数据::累计前进疲劳值() {
  if (精力旺盛生效中()) {
    前进疲劳累计千分余数 = 0;
    return;
  }
  // With a 25% reduction each step adds 750, so four steps yield 0, 1, 1 and 1 points and leave no
  // remainder.
  前进疲劳累计千分余数 += (100 - 主控背包疲劳减免()) * 10 * 移动疲劳点数;
  int 整点 = 前进疲劳累计千分余数 / 1000;
  前进疲劳累计千分余数 %= 1000;
  增加疲劳值(整点);
}
