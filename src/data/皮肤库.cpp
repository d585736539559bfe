/*
 * Finds the skins that belong to a character, decides which are owned, and sells or puts them on.
 * What a character wears is recorded only as the portrait pointer, so lookups go from the picture
 * back to the skin and from there to its battle faces. Both ways of buying end in 购买, which relies
 * on its callers having checked the player.
 */
#include "皮肤库.hpp"
#include "../player/玩家数据.hpp"
#include "人物数据.hpp"
#include <algorithm>

const 战斗表情组* 皮肤项::取表情组() const {
  if (!立绘) return nullptr;
  // The group is rebuilt only when the portrait differs from the cached one. Without an idle
  // picture the portrait itself serves.
  if (_表情组缓存.基准立绘 != 立绘) _表情组缓存 = {皮肤名, 立绘, 待机 ? 待机 : 立绘, 攻击, 受击, 痛苦};
  return &_表情组缓存;
}

const 皮肤库* 皮肤库::实例() { return 资源::加载<皮肤库>(资源路径); }

std::string 皮肤库::角色键(const 人物数据* 人物) const {
  if (!人物) return "";
  // The worn portrait decides first; the name is tried only when no skin has that picture.
  if (auto* 穿着 = 按立绘找(人物->立绘)) return 穿着->角色标识;
  bool 有皮肤 = std::any_of(皮肤列表.begin(), 皮肤列表.end(), [&](auto& 项) { return 项.角色标识 == 人物->名称; });
  return 有皮肤 ? 人物->名称 : "";
}

std::vector<const 皮肤项*> 皮肤库::取角色皮肤(const 人物数据* 人物) const {
  std::string 键 = 角色键(人物);
  std::vector<const 皮肤项*> 出;
  if (键.empty()) return 出;
  for (auto& 项 : 皮肤列表)
    if (项.角色标识 == 键 && 项.立绘) 出.push_back(&项);
  return 出;
}

const 皮肤项* 皮肤库::按立绘找(const 精灵* 图) const {
  // Without this test a null picture would match an entry that has no portrait.
  if (!图) return nullptr;
  for (auto& 项 : 皮肤列表)
    if (项.立绘 == 图) return &项;
  return nullptr;
}

const 战斗表情组* 皮肤库::按立绘查表情组(const 精灵* 图) const {
  auto* 项 = 按立绘找(图);
  return 项 ? 项->取表情组() : nullptr;
}

// ---- 拥有与购买 ----
bool 皮肤库::是玩家角色皮肤(const 皮肤项* 项) { return 项 && 项->角色标识.starts_with("玩家"); }

bool 皮肤库::已拥有(const 皮肤项* 项) {
  if (!项) return false;
  // Free skins count as owned even when there is no player data.
  if (项->免费()) return true;
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return false;
  // 免广卡 opens every skin, whereas 50 watched adverts open companion skins only.
  return 玩家->已解锁皮肤.含有(项->键()) || 玩家->免广卡 || (!是玩家角色皮肤(项) && 玩家->观看广告次数 >= 广告解锁所需次数);
}

static bool 购买(const 皮肤项& 项, int& 钱, int 价) {
  // An owned skin is refused before any money is taken, so nobody pays twice.
  if (皮肤库::已拥有(&项) || 钱 < 价) return false;
  钱 -= 价;
  玩家数据::Instance()->已解锁皮肤.添加(项.键());
  return true;
}

bool 皮肤库::解锁(const 皮肤项* 项) {
  auto* 玩家 = 玩家数据::Instance();
  // The test for a protagonist skin also rejects null, so it must come before the dereference.
  return 玩家 && 是玩家角色皮肤(项) && 购买(*项, 玩家->金币, 项->价格);
}

bool 皮肤库::碎片解锁(const 皮肤项* 项) {
  auto* 玩家 = 玩家数据::Instance();
  // Here the null test has to be written out, because the negated protagonist test is true for
  // null.
  return 玩家 && 项 && !是玩家角色皮肤(项) && 购买(*项, 玩家->贤者之石碎片, 碎片解锁所需);
}

bool 皮肤库::穿上(人物数据* 人物, const 皮肤项* 项) {
  if (!人物 || !项 || !项->立绘) return false;
  人物->立绘 = 项->立绘;
  return true;
}
