/*
 * Carries out wearing an item. 尝试装备 runs all its refusals before it touches anything, then takes
 * the item from its source, removes a conflicting piece, swaps the slot and puts the displaced
 * pieces away. 尝试双击装备 picks a slot and goes down the same path.
 */
#include "../../data/人物数据.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../data/装备配置.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../ui/UI管理器.hpp"
#include "装备格子逻辑.hpp"
#include "装备面板逻辑.hpp"

// 穿上一件：先看行不行，再脱下冲突的，最后安置脱下来的。

static 装备部位 部位(const 物品实例& 物) { return static_cast<const 装备配置*>(物.数据)->装备部位; }

// 双手武器与副手不能并存：穿上 物 时要让开的那一件。
static std::shared_ptr<物品实例> 冲突的(const 人物数据& 人, const 物品实例& 物) {
  if (部位(物) == 装备部位::副手) {
    auto 武器 = 人.获取部位装备(装备部位::武器, 0);
    return 装备格子逻辑::是双手武器(武器.get()) ? 武器 : nullptr;
  }
  return 装备格子逻辑::是双手武器(&物) ? 人.获取部位装备(装备部位::副手, 0) : nullptr;
}

// Predicts without changing anything what 尝试装备 will displace: a two-handed weapon going into an
// occupied weapon slot yields the off-hand piece and the old weapon.
std::vector<装备面板逻辑::物品> 装备面板逻辑::收集换下装备(const 物品& 物, const 装备格子逻辑& 格子) const {
  std::vector<物品> 出;
  if (!当前人物 || !格子.能否装备(物.get())) return 出;
  if (auto 一件 = 冲突的(*当前人物, *物)) 出.push_back(一件);
  auto 原有 = 当前人物->获取部位装备(格子.部位, 格子.部位槽序号);
  if (原有 && std::find(出.begin(), 出.end(), 原有) == 出.end()) 出.push_back(原有);
  return 出;
}

bool 装备面板逻辑::放得下换下的(const 物品& 物, const 装备格子逻辑& 格子) const {
  auto 换下 = 收集换下装备(物, 格子);
  // In town the pieces go back to the source container, so backpack room is checked in the dungeon
  // alone.
  if (!在副本场景() || 换下.empty()) return true;
  auto* 玩家 = 玩家数据::Instance();
  物品 放不下的;
  if (玩家 && 玩家->背包能否依次放下(换下, 物.get(), 放不下的)) return true;
  UI管理器::提示("背包空间不足，放不下换下的「" + (放不下的 && 放不下的->数据 ? 放不下的->数据->物品名 : "换下的装备") + "」，请先腾出空间");
  return false;
}

std::vector<装备面板逻辑::物品> 装备面板逻辑::脱下冲突的(const 物品& 物) {
  auto 一件 = 冲突的(*当前人物, *物);
  // If the person doesn't release the piece, an empty list is returned and no message appears.
  if (!一件 || !当前人物->卸下装备(一件.get())) return {};
  UI管理器::提示((部位(*物) == 装备部位::副手 ? "已自动卸下双手武器「" : "已自动卸下副手「") + 一件->数据->物品名 + "」");
  return {一件};
}

// 城里放回它来的那片格子；探索途中先进背包。
void 装备面板逻辑::安置换下的(const std::vector<物品>& 换下, 容器类& 来源) {
  auto* 玩家 = 在副本场景() ? 玩家数据::Instance() : nullptr;
  for (auto& 一件 : 换下)
    if (!玩家 || !玩家->后台放入背包(一件)) 来源.留在表里(一件);
  来源.打开容器();
}

bool 装备面板逻辑::尝试装备(const 物品& 物, 容器类* 来源容器, 装备格子逻辑* 目标装备格子) {
  if (!物 || !物->数据 || !来源容器 || !目标装备格子) return false;
  if (!来源容器->容器内物品.含有(物)) return false;  // 连点两下、别的手指先动了：再穿一次就多出一件
  auto 不行 = [](const std::string& 理由) { return UI管理器::提示(理由), false; };
  if (!当前人物) return 不行("没有可装备的人物");
  if (!副本中可操作(当前人物)) return 不行("副本中只能调整出战队员的装备");
  if (!目标装备格子->能否装备(物.get())) return 不行(物->数据->物品名 + "无法装备到该部位");
  // Last refusal. From the next statement on, state changes and there is no way back.
  if (!放得下换下的(物, *目标装备格子)) return false;

  来源容器->删除物品(物);
  auto 换下 = 脱下冲突的(物);
  auto 原有 = 当前人物->替换部位装备(物, 目标装备格子->部位, 目标装备格子->部位槽序号);
  if (原有 && std::find(换下.begin(), 换下.end(), 原有) == 换下.end()) 换下.push_back(原有);
  物->离开格子();
  物->是否揭示 = true;
  安置换下的(换下, *来源容器);
  auto* 玩家 = 玩家数据::Instance();
  if (玩家 && 当前人物 == 玩家->主控角色) 刷新背包容量UI();
  刷新();
  UI管理器::提示(静态工具::获取带品质颜色名称(物->数据->物品名, 物->品阶) + "已装备");
  return true;
}

装备格子逻辑* 装备面板逻辑::查找双击装备格子(const 物品& 物) const {
  装备格子逻辑* 选中 = nullptr;
  // Pairs compare left to right and false sorts before true: empty slot 1 beats occupied slot 0,
  // but with both occupied slot 0 wins.
  auto 次序 = [](const 装备格子逻辑& 格) { return std::pair(格._装备 != nullptr, 格.部位槽序号); };  // 空着的在前
  for (auto& 格 : 装备格子组)
    if (格 && 格->能否装备(物.get()) && (!选中 || 次序(*格) < 次序(*选中))) 选中 = 格;
  return 选中;
}

bool 装备面板逻辑::尝试双击装备(const 物品& 物, 容器类* 来源容器) {
  if (!物 || !来源容器 || !dynamic_cast<const 装备配置*>(物->数据)) return false;
  auto* 格 = 查找双击装备格子(物);
  if (!当前人物)
    UI管理器::提示("没有可装备的人物");
  else if (!格)
    UI管理器::提示(物->数据->物品名 + "没有可装备的槽位");
  else
    尝试装备(物, 来源容器, 格);
  // True even when wearing failed, because the player has already been told why and the
  // double-click is used up.
  return true;
}
