/*
 * Raises a team the way a player might, so that its strength can be judged. 练到 first brings each
 * member to the level through 长一级, sets skill levels and spends the free points. It then draws
 * random gear from 捡一件, asks 谁最合适 who gains most, and lets that member wear it through 穿上. Gear
 * comes last, so it is judged against final classes and attributes.
 */
#include "data/人物数据.hpp"
#include "data/技能实例.hpp"
#include "data/技能配置.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "data/职业实例.hpp"
#include "data/职业配置.hpp"
#include "data/装备配置.hpp"
#include "data/转职卷轴.hpp"
#include "panels/character/战力计算.hpp"
#include "panels/town/装备格子逻辑.hpp"
#include "platform/随机.hpp"
#include "看平衡.hpp"
#include <algorithm>
#include <array>

bool 练队::是法师(const 人物数据& 人) { return 人.装备职业->职业->普攻属性 == 普攻类型::魔法; }

void 练队::加点(人物数据& 人) {
  static constexpr std::array 挥剑{"力量", "体质", "力量"}, 施法{"魔力", "体质", "魔力"};
  auto 次序 = 是法师(人) ? 施法 : 挥剑;
  if (偏好.属性 == "平均")
    while (人.自由属性点 > 0) 人.使用自由点加属性(人物数据::属性名表[size_t(std::ranges::min_element(人.加点记录) - 人.加点记录.begin())]);
  // Overwrites the first entries of the three-point cycle: with 体质 and 1 point, a fighter's order
  // becomes 体质, 体质, 力量. More than 3 points count as 3.
  std::fill_n(次序.begin(), std::min(偏好.几点, 次序.size()), 偏好.属性 == "攻击" ? 次序[0] : 偏好.属性.c_str());
  for (int 第几点 = 0; 人.自由属性点 > 0; ++第几点) 人.使用自由点加属性(次序[size_t(第几点) % 次序.size()]);
}

std::vector<练队::物品> 练队::穿上(人物数据& 人, const 物品& 件) {
  // The cast to a reference throws if the item is not equipment.
  auto 部位 = dynamic_cast<const 装备配置&>(*件->数据).装备部位;
  std::vector<物品> 换下;
  auto 脱下 = [&](const 物品& 一件) {
    if (一件 && 人.卸下装备(一件.get())) 换下.push_back(一件);
  };
  auto 武器 = 人.获取部位装备(装备部位::武器, 0);
  // A two-handed weapon and an off-hand piece exclude each other, so putting on either one first
  // takes off the other.
  if (装备格子逻辑::是双手武器(件.get())) 脱下(人.获取部位装备(装备部位::副手, 0));
  if (部位 == 装备部位::副手 && 装备格子逻辑::是双手武器(武器.get())) 脱下(武器);
  // A ring goes to the second slot once the first is filled; with both filled, the second ring is
  // the one replaced.
  int 槽 = 部位 == 装备部位::戒指 && 人.获取部位装备(部位, 0) ? 1 : 0;
  if (auto 原有 = 人.替换部位装备(件, 部位, 槽)) 换下.push_back(原有);
  return 换下;
}

// 战力不分物理与魔法，各人只有一样用得上。
static int 出手的本事(const 人物数据& 人) {
  // Takes off three times the attack this person does not use: a mage with a power of 1000 and 50
  // physical attack counts as 850.
  return 战力计算::人物战力(&人) - 3 * (练队::是法师(人) ? 人.物理攻击力 : 人.魔法攻击力);
}

人物数据* 练队::谁最合适(const 队伍& 队, const 物品& 件) {
  人物数据* 归谁 = nullptr;
  int 最多 = 0;
  for (auto* 人 : 队) {
    // The item is really put on to measure the gain, so the old equipment is kept here and put
    // back afterwards.
    auto 原样 = 人->装备.副本();
    int 原先 = 出手的本事(*人);
    穿上(*人, 件);
    // Needs a gain above zero, and on a tie the earlier member keeps the claim.
    if (int 长 = 出手的本事(*人) - 原先; 长 > 最多) 最多 = 长, 归谁 = 人;
    人->装备.换成(原样);
    // Without recalculating, the stats would still include the item that was only tried on.
    人->重新计算战斗属性();
  }
  return 归谁;
}

// 几级时还在打哪个境界的副本，捡到的就是那个境界的。
static 练队::物品 捡一件(int 等级) {
  static constexpr int 各境界末级[]{20, 40, 55, 70, 84};
  // One more than the number of limits already passed: level 20 gives 1, level 21 gives 2 and
  // level 56 gives 4.
  int 境界 = 1 + int(std::ranges::count_if(各境界末级, [&](int 末) { return 等级 > 末; }));
  std::vector<const 物品配置*> 池;
  for (auto* 物 : 物品数据管理器::获取物品列表(物品类型::装备))
    if (物->境界 == 境界) 池.push_back(物);
  auto 件 = std::make_shared<物品实例>(池[size_t(随机::整数(0, int(池.size())))]);
  int 掷 = 随机::整数(0, 100);
  // Out of 100 rolls, about 50 give grade 1, 32 grade 2, 14 grade 3 and 4 grade 4.
  件->重设装备品阶(掷 < 50 ? 1 : 掷 < 82 ? 2 : 掷 < 96 ? 3 : 4);
  return 件;
}

// 职业练够了就转下一个，每五级学一个现职的技能。
static void 长一级(人物数据& 人) {
  人.获得经验(人.升级所需经验());
  for (auto* 物 : 物品数据管理器::获取物品列表(物品类型::转职晶石)) {
    auto& 水晶 = dynamic_cast<const 转职卷轴&>(*物);
    for (auto& 要求 : 水晶.转职条件)
      if (要求.所需职业 == 人.装备职业->职业 && 人.装备职业->等级 >= 要求.达成数值) return void(人.切换职业(水晶.职业));
  }
  // Reached only when no class change happened, so a level that brings a new class teaches no
  // skill.
  if (人.等级 % 5) return;
  for (auto* 技能 : 人.装备职业->职业->可习得技能)
    if (人.习得技能(技能)) return;
}

void 练队::练到(const 队伍& 队, int 等级) {
  for (auto* 人 : 队) {
    // The cap is raised first, or the loop below might never reach the wanted level.
    人->等级上限 = std::max(人->等级上限, 等级);
    while (人->等级 < 等级) 长一级(*人);
    // At level 40 this is 1 + 5 = 6, unless the skill's own limit is lower.
    for (auto& 技能 : 人->技能列表) 技能->等级 = std::min(1 + 等级 / 8, 技能->数据->经验等级上限());
    加点(*人);
  }
  constexpr int 每级捡到 = 3;
  for (int i = 0; i < (等级 - 1) * 每级捡到; ++i) {
    // Three items for each level from 2 up: a target of 10 gives 27 drops, the last of them at 2 +
    // 26 / 3 = 10.
    auto 件 = 捡一件(2 + i / 每级捡到);
    if (auto* 人 = 谁最合适(队, 件)) 穿上(*人, 件);
  }
}
