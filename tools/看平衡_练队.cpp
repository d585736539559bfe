#include "data/人物数据.hpp"
#include "data/战力计算.hpp"
#include "data/物品实例.hpp"
#include "data/装备配置.hpp"
#include "panels/town/装备格子逻辑.hpp"
#include "看平衡.hpp"
#include <array>

bool 练队::是法师(const 人物数据& 人) { return 人.魔力 > 人.力量 + 3; }

void 练队::加点(人物数据& 人) {
  static constexpr std::array 挥剑{"力量", "体质", "力量", "力量", "体质"}, 施法{"魔力", "体质", "魔力", "魔力", "精神"};
  auto& 次序 = 是法师(人) ? 施法 : 挥剑;
  for (int 第几点 = 0; 人.自由属性点 > 0; ++第几点) 人.使用自由点加属性(次序[size_t(第几点) % 次序.size()]);
}

std::vector<练队::物品> 练队::穿上(人物数据& 人, const 物品& 件) {
  auto 部位 = dynamic_cast<const 装备配置&>(*件->数据).装备部位;
  std::vector<物品> 换下;
  auto 脱下 = [&](const 物品& 一件) {
    if (一件 && 人.卸下装备(一件.get())) 换下.push_back(一件);
  };
  auto 武器 = 人.获取部位装备(装备部位::武器, 0);
  if (装备格子逻辑::是双手武器(件.get())) 脱下(人.获取部位装备(装备部位::副手, 0));
  if (部位 == 装备部位::副手 && 装备格子逻辑::是双手武器(武器.get())) 脱下(武器);
  int 槽 = 部位 == 装备部位::戒指 && 人.获取部位装备(部位, 0) ? 1 : 0;
  if (auto 原有 = 人.替换部位装备(件, 部位, 槽)) 换下.push_back(原有);
  return 换下;
}

// 战力不分物理与魔法，各人只有一样用得上。
static int 出手的本事(const 人物数据& 人) { return 战力计算::人物战力(&人) - 3 * (练队::是法师(人) ? 人.物理攻击力 : 人.魔法攻击力); }

人物数据* 练队::谁最合适(const 队伍& 队, const 物品& 件) {
  人物数据* 归谁 = nullptr;
  int 最多 = 0;
  for (auto* 人 : 队) {
    auto 原样 = 人->装备.副本();
    int 原先 = 出手的本事(*人);
    穿上(*人, 件);
    if (int 长 = 出手的本事(*人) - 原先; 长 > 最多) 最多 = 长, 归谁 = 人;
    人->装备.换成(原样);
    人->重新计算战斗属性();
  }
  return 归谁;
}
