/*
 * Keeps the chips slotted into devices, adds up their effects and words them for display. The
 * devices share one flat list in the player's data, 魔导器晶片列表, which lookups filter by device and
 * slot. A slot counts as free when it has no entry or its entry holds no chip. 镶嵌 validates and
 * adds an entry, 拔下 removes one, and neither touches the bags.
 */
#include "../data/物品实例.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "魔导器管理器.hpp"

// ---- 槽 ----

列表<std::shared_ptr<魔导器晶片槽>> 魔导器管理器::获取镶嵌列表(魔导器类型 类型) {
  列表<std::shared_ptr<魔导器晶片槽>> 出;
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return 出;
  for (auto& 槽 : 玩家->魔导器晶片列表)
    if (槽->魔导器 == 类型 && 槽->晶片) 出.添加(槽);
  // The player's list is not kept in slot order, since 镶嵌 simply adds to it.
  出.稳定排序([](auto& 甲, auto& 乙) { return 甲->槽位 < 乙->槽位; });
  return 出;
}

static std::shared_ptr<魔导器晶片槽> 查槽(魔导器类型 类型, int 槽位) {
  if (auto* 玩家 = 玩家数据::Instance())
    for (auto& 槽 : 玩家->魔导器晶片列表)
      if (槽->魔导器 == 类型 && 槽->槽位 == 槽位) return 槽;
  return nullptr;
}

魔导器管理器::物品 魔导器管理器::获取槽位晶片(魔导器类型 类型, int 槽位) {
  auto 槽 = 查槽(类型, 槽位);
  return 槽 ? 槽->晶片 : nullptr;
}

static bool 对得上(晶片适用 适用, 魔导器类型 类型) {
  using enum 晶片适用;
  // The order must follow 魔导器类型, whose value is the index here. 适用 is a set of flags, so a chip
  // for 钓竿 and 背包 matches at indexes 1 and 3.
  static constexpr std::array 标志{烹饪, 钓竿, 帐篷, 背包, 魔导瓶, 魔导透镜};
  return size_t(类型) < 标志.size() && (适用 & 标志[size_t(类型)]) != 无;
}

bool 魔导器管理器::晶片是否适用(const 魔导晶片配置* 晶片, 魔导器类型 类型) { return 晶片 && 对得上(晶片->适用, 类型); }

bool 魔导器管理器::可以镶嵌或替换(魔导器类型 类型, int 槽位, const 物品& 晶片, std::string& 原因) {
  原因.clear();
  if (!晶片 || !晶片->数据) return 原因 = "没有晶片", false;
  // The cast gives null for an item whose configuration is not a chip's.
  auto* 配置 = dynamic_cast<const 魔导晶片配置*>(晶片->数据);
  if (!配置) return 原因 = "该物品不是魔导晶片", false;
  auto* 阶 = 获取等阶数据(类型);
  if (!阶) return 原因 = "魔导器数据缺失", false;
  // Slots count from 0, and 槽位数 comes from the device's current rank: with 2 slots, only 0 and 1
  // pass.
  if (槽位 < 0 || 槽位 >= 阶->槽位数) return 原因 = "该槽位尚未解锁：提升魔导器等阶可解锁更多槽位", false;
  if (!晶片是否适用(配置, 类型)) return 原因 = "「" + 配置->物品名 + "」不能镶嵌在" + 类型名称(类型) + "上", false;
  return true;
}

bool 魔导器管理器::可以镶嵌(魔导器类型 类型, int 槽位, const 物品& 晶片, std::string& 原因) {
  if (!可以镶嵌或替换(类型, 槽位, 晶片, 原因)) return false;
  if (获取槽位晶片(类型, 槽位)) return 原因 = "该槽位已经镶嵌了晶片", false;
  return true;
}

std::shared_ptr<魔导器晶片槽> 魔导器管理器::镶嵌(魔导器类型 类型, int 槽位, const 物品& 晶片) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return nullptr;
  std::string 原因;
  if (!可以镶嵌(类型, 槽位, 晶片, 原因)) return UI管理器::提示(原因), nullptr;
  auto 新 = std::make_shared<魔导器晶片槽>(魔导器晶片槽{类型, 槽位, 晶片});
  玩家->魔导器晶片列表.添加(新);
  return 新;
}

魔导器管理器::物品 魔导器管理器::拔下(魔导器类型 类型, int 槽位) {
  auto 槽 = 查槽(类型, 槽位);
  if (!槽) return nullptr;
  // 查槽 finds nothing without a player, so Instance() is not null here. The local 槽 keeps the entry
  // alive after its removal, so the chip can still be returned.
  玩家数据::Instance()->魔导器晶片列表.移除(槽);
  return 槽->晶片;
}

// ---- 加成 ----

float 魔导器管理器::晶片加成(魔导器类型 类型, 晶片效果类型 效果) {
  float 和 = 0;
  // 获取镶嵌列表 leaves out entries without a chip, so 槽->晶片 can be dereferenced.
  for (auto& 槽 : 获取镶嵌列表(类型))
    if (auto* 配置 = dynamic_cast<const 魔导晶片配置*>(槽->晶片->数据); 配置 && 配置->效果 == 效果) 和 += 配置->取品阶数值(槽->晶片->品阶);
  return 和;
}

int 魔导器管理器::晶片点数(魔导器类型 类型, 晶片效果类型 效果) { return 数值::取整(晶片加成(类型, 效果)); }
// A sum of 130 points comes out as 100.
int 魔导器管理器::烹饪奇迹加成() { return 数值::夹(晶片点数(魔导器类型::烹饪, 晶片效果类型::烹饪奇迹), 0, 100); }

// ---- 文字 ----

std::string 魔导器管理器::效果名称(晶片效果类型 效果) {
  if (效果 == 晶片效果类型::烹饪奇迹) return "概率类食材触发率";
  if (效果 == 晶片效果类型::开胃格子) return "锅的格子";
  return 枚举名(效果);
}

std::string 魔导器管理器::效果数值文字(晶片效果类型 效果, int 数值) {
  using enum 晶片效果类型;
  std::string 文 = 文本::格式("+{0}", 数值);
  switch (效果) {
    case 使用次数: return 文 + " 次";
    case 持续治愈:
    case 攻击强化: return 文 + " 回合";
    case 清除DEBUFF: return 文 + " 层";
    case 通用格子:
    case 消耗品格子:
    case 装备格子:
    case 食材格子:
    case 经验获取:
    case 精力旺盛:
    case 探查节点:
    case 揭示节点:
    case 敌人感知:
    case 宝箱感知:
    case 陷阱感知:
    case 烹饪奇迹:
    case 饱食缩短:
    case BUFF延长: return 文;
    // Effects not listed above are percentages, so 15 reads +15%; a value beyond the enum gets no
    // unit.
    default: return size_t(效果) < 项数(效果) ? 文 + "%" : 文;
  }
}

std::string 魔导器管理器::效果文字(晶片效果类型 效果, int 数值) { return 效果名称(效果) + " " + 效果数值文字(效果, 数值); }

std::string 魔导器管理器::晶片效果文字(const 魔导晶片配置* 晶片, int 品阶) {
  return 晶片 ? 效果文字(晶片->效果, 数值::取整(晶片->取品阶数值(品阶))) : "";
}

std::string 魔导器管理器::适用文字(const 魔导晶片配置* 晶片) {
  std::vector<std::string> 各名;
  for (int i = 0; i < 魔导器数量; ++i)
    if (晶片是否适用(晶片, 魔导器类型(i))) 各名.push_back(短名(魔导器类型(i)));
  // A null chip also gives 无, because 晶片是否适用 answers false for it.
  return 各名.empty() ? "无" : 文本::连接(各名, " / ");
}
