/*
 * Sorts warehouses, and snapshots and restores item positions around removing a chip. Sorting is
 * done in two stages: every piece is first planned on empty grids, and the real lists change only
 * if all of them fit. For chips, the caller takes a snapshot, performs the removal, asks 校验晶片卸下结果
 * whether anything was lost or displaced, and can go back with 还原晶片卸下快照. 一次性清理插槽晶片 instead moves
 * slotted chips to the warehouses for good.
 */
#include "玩家数据.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/数值.hpp"
#include "../progression/魔导器晶片槽.hpp"
#include "../ui/UI管理器.hpp"
#include "仓库容器.hpp"
#include "占用网格.hpp"
#include "晶片卸下快照.hpp"
#include "背包容量工具.hpp"
#include "背包类.hpp"

// ---- 整理仓库：先在空网格上排好每一件，全都排得下才真的动 ----

namespace {
struct 仓库归档计划 {
  std::shared_ptr<仓库容器> 仓库;
  占用网格 网格;
  std::vector<玩家数据::物品> 结果列表;
  std::vector<std::pair<玩家数据::物品, 占用网格::空位>> 位置记录;

  bool 尝试规划放置(const 玩家数据::物品& item) {
    // Takes the cells in the planning grid, so later pieces see them as used; the item itself is
    // not touched until the commit.
    auto 空位 = 网格.占一处(*item->数据);
    if (!空位) return false;
    结果列表.push_back(item);
    位置记录.emplace_back(item, *空位);
    return true;
  }
};
struct 待归类 {
  玩家数据::物品 item;
  // An index rather than a pointer, because the vector of plans is still growing when this is
  // filled in.
  size_t 原处;  // 哪一份计划
};
}  // namespace

// 大的、品阶高的先放。
static bool 先放(const 待归类& 甲, const 待归类& 乙) {
  auto 键 = [](const 待归类& 件) {
    auto& 数据 = *件.item->数据;
    // Negated so that larger values sort first: a 2 by 3 piece gives -6 and comes before a 1 by 1
    // with -1. The name settles ties.
    return std::tuple(-数据.默认宽度 * 数据.默认高度, -件.item->品阶, std::string_view(数据.物品名));
  };
  return 键(甲) < 键(乙);
}

// 专收这一类的，空位多的在前；再是通用的；最后是它原来的仓库。
static std::vector<仓库归档计划*> 候选(std::vector<仓库归档计划>& 各计划, const 待归类& 件) {
  int 类型 = int(件.item->数据->物品类型);
  std::vector<仓库归档计划*> 出;
  for (auto& 计划 : 各计划)
    if (计划.仓库->是专用类型匹配(类型)) 出.push_back(&计划);
  // Worked out again for each piece, as free space shrinks with every placement.
  std::stable_sort(出.begin(), 出.end(), [](auto* 甲, auto* 乙) { return 甲->网格.剩余空位() > 乙->网格.剩余空位(); });
  for (auto& 计划 : 各计划)
    if (计划.仓库->是通用仓库()) 出.push_back(&计划);
  // Lets a piece stay where it is when its old warehouse does not accept its type.
  if (!各计划[件.原处].仓库->允许物品类型(类型)) 出.push_back(&各计划[件.原处]);
  return 出;
}

玩家数据::归类结果 玩家数据::归类整理仓库(const std::vector<std::shared_ptr<仓库容器>>& 选中仓库) {
  归类结果 结果;
  std::vector<仓库归档计划> 各计划;
  std::vector<待归类> 各件;
  for (auto& 仓库 : 选中仓库) {
    // A warehouse selected twice is planned once; otherwise its pieces would be placed twice.
    if (!仓库 || std::any_of(各计划.begin(), 各计划.end(), [&](auto& 已有) { return 已有.仓库 == 仓库; })) continue;
    auto& 计划 = 各计划.emplace_back(仓库, 占用网格(仓库页宽度, 仓库页宽度 * 仓库页高度));
    for (auto& item : 仓库->物品列表.全部()) {
      if (item && item->数据) {
        各件.push_back({item, 各计划.size() - 1});
        continue;
      }
      计划.结果列表.push_back(item);  // 认不出的东西留在原位
      // Its cells are blocked before planning begins, so no sorted piece is laid over it.
      if (item) 计划.网格.占住(*item);
    }
  }
  if (各计划.empty()) return 结果;
  结果.总件数 = int(各件.size());

  std::stable_sort(各件.begin(), 各件.end(), 先放);
  for (auto& 件 : 各件) {
    auto 各处 = 候选(各计划, 件);
    auto 处 = std::find_if(各处.begin(), 各处.end(), [&](auto* 计划) { return 计划->尝试规划放置(件.item); });
    if (处 == 各处.end()) {
      结果.失败物品名 = 件.item->数据->物品名;
      // Leaves before the commit below, so lists and positions are as they were.
      return 结果;
    }
    // Adds 1 when the chosen plan is not the one the piece came from; a new position in the same
    // warehouse does not count.
    结果.移动件数 += *处 != &各计划[件.原处];
  }

  for (auto& 计划 : 各计划) {
    for (auto& [item, 空位] : 计划.位置记录) 空位.安放(*item);
    计划.仓库->物品列表.换成(std::move(计划.结果列表));
  }
  结果.成功 = true;
  return 结果;
}

// ---- 晶片卸下快照 ----

static std::shared_ptr<魔导器晶片槽> 查槽(const 列表<std::shared_ptr<魔导器晶片槽>>& 各槽, 魔导器类型 类型, int 槽位) {
  for (auto& 槽 : 各槽)
    if (槽->魔导器 == 类型 && 槽->槽位 == 槽位) return 槽;
  return nullptr;
}

static void 记录摆放状态(晶片卸下快照& 快照, const 玩家数据::物品& item) {
  if (item)
    快照.摆放状态表.try_emplace(item, 物品摆放状态{item->起始行, item->起始列, item->当前宽度, item->当前高度, item->是否旋转,
                                           item->是否揭示, item->所属容器});
}

晶片卸下快照 玩家数据::创建晶片卸下快照(魔导器类型 类型, int 槽位) {
  确保魔导器数据();
  auto* 背包 = 确保背包物品存在();
  // 副本() makes separate lists; an ordinary copy would go on following the live ones and leave
  // nothing to return to.
  晶片卸下快照 快照{.通用袋 = 背包->通用袋.副本(),
                 .装备袋 = 背包->装备袋.副本(),
                 .消耗品袋 = 背包->消耗品袋.副本(),
                 .食材袋 = 背包->食材袋.副本(),
                 .临时仓库 = 临时仓库.副本(),
                 .在场件数 = 统计背包物品件数() + 统计仓库与临时件数(),
                 .仓库存量 = 统计仓库与临时件数(),
                 .槽记录 = 查槽(魔导器晶片列表, 类型, 槽位)};
  for (auto& 仓库 : 仓库列表) 快照.各仓库.push_back(仓库->物品列表.副本());
  for (auto& 表 : 行李表())
    for (auto& item : 表) 记录摆放状态(快照, item);
  // The chip is in no bag yet, so its placement has to be recorded from the slot.
  if (快照.槽记录) 记录摆放状态(快照, 快照.槽记录->晶片);
  return 快照;
}

晶片卸下快照 玩家数据::创建晶片卸下快照(魔导器类型 类型, int 槽位, 魔导器类型 附加类型, int 附加槽位) {
  auto 快照 = 创建晶片卸下快照(类型, 槽位);
  快照.附加槽记录 = 查槽(魔导器晶片列表, 附加类型, 附加槽位);
  if (快照.附加槽记录) 记录摆放状态(快照, 快照.附加槽记录->晶片);
  return 快照;
}

// 原来摆着的仍旧摆着，摆着的都在格数之内。
static bool 单袋摆放正常(const 晶片卸下快照& 快照, const 背包类::袋& 袋) {
  for (auto& item : 袋.物品) {
    auto 原来 = 快照.摆放状态表.find(item);
    if (!item->数据 || 原来 == 快照.摆放状态表.end()) continue;
    bool 原来摆着 = 原来->second.起始行 >= 0 && 原来->second.起始列 >= 0;
    // A placed piece must lie inside the bag's present cells. An unplaced one fails only if it was
    // placed before, so pieces already loose do not block the removal.
    if (item->已放置() ? 背包容量工具::物品越出容量(item.get(), 袋.格数, 袋.每行格数) : 原来摆着) return false;
  }
  return true;
}

std::string 玩家数据::校验晶片卸下结果(const 晶片卸下快照& 快照, bool 晶片已回到背包) const {
  if (!背包物品) return "";
  // The flag counts as 1: 40 pieces before and a chip returned must give exactly 41 now.
  if (快照.在场件数 + 晶片已回到背包 != 统计背包物品件数() + 统计仓库与临时件数()) return "背包与仓库空间不足，无法卸下晶片";
  // Growth here means a piece overflowed into storage that is not saved, so it is refused even
  // though the count matches.
  if (临时仓库.数量() > 快照.临时仓库.数量()) return "正式仓库已满，请先腾出仓库空间再卸下晶片";
  for (auto& 袋 : 背包物品->各袋())
    if (!单袋摆放正常(快照, 袋)) return "背包空间不足，无法卸下晶片";
  return "";
}

void 玩家数据::还原晶片卸下快照(const 晶片卸下快照& 快照) {
  auto* 背包 = 确保背包物品存在();
  背包->通用袋.换成(快照.通用袋);
  背包->装备袋.换成(快照.装备袋);
  背包->消耗品袋.换成(快照.消耗品袋);
  背包->食材袋.换成(快照.食材袋);
  临时仓库.换成(快照.临时仓库);
  // Warehouses are matched by position, and any created since the snapshot are left alone.
  int 仓库数 = std::min(int(快照.各仓库.size()), 仓库列表.数量());
  for (int i = 0; i < 仓库数; ++i) 仓库列表[i]->物品列表.换成(快照.各仓库[size_t(i)]);
  // Done after the lists are back, because list contents and the positions stored on the items are
  // separate state.
  for (auto& [item, 原来] : 快照.摆放状态表) {
    item->起始行 = 原来.起始行;
    item->起始列 = 原来.起始列;
    item->当前宽度 = 原来.当前宽度;
    item->当前高度 = 原来.当前高度;
    item->是否旋转 = 原来.是否旋转;
    item->是否揭示 = 原来.是否揭示;
    item->所属容器 = 原来.所属容器;
  }
  for (auto& 槽 : {快照.槽记录, 快照.附加槽记录})
    if (槽 && !魔导器晶片列表.含有(槽)) 魔导器晶片列表.添加(槽);
}

// ---- 旧存档的晶片一次性收进仓库 ----

int 玩家数据::一次性清理插槽晶片() {
  int 收走 = 0;
  for (auto& 槽 : 魔导器晶片列表) {
    if (槽->晶片 && !静默放入仓库(槽->晶片, nullptr)) continue;
    // Empty slots are removed too but are not counted as chips.
    收走 += 槽->晶片 != nullptr;
    魔导器晶片列表.移除(槽);
  }
  int 留下 = 魔导器晶片列表.数量();
  // Stays false while a chip is left in its slot.
  魔导器晶片清理已执行 = 留下 == 0;
  if (收走 > 0 && 留下 > 0)
    UI管理器::提示(文本::格式("魔导器晶片已卸下 {0} 块并放入仓库；仓库已满，剩余 {1} 块留在插槽", 收走, 留下));
  else if (收走 > 0)
    UI管理器::提示(文本::格式("魔导器晶片已全部卸下并放入仓库（共 {0} 块）", 收走));
  return 收走;
}
