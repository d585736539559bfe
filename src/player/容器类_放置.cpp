/*
 * Decides where items fit and carries out placing, removing, transferring and drag checks.
 * Footprints come from the item's definition and rotation, not from the stored size. Placing
 * writes the position, then the cells, then the list. Rebuilding goes the other way and derives
 * the cells from the list, while the drag checks only read or work on a copy.
 */
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/节点.hpp"
#include "占用网格.hpp"
#include "容器类.hpp"
#include "格子.hpp"
#include "物品逻辑.hpp"
#include "玩家数据.hpp"
#include "静态工具.hpp"

static 格区 占着的(const 物品实例& 物) { return {{物.起始行, 物.起始列}, 占用网格::所占(物)}; }

// ---- 哪里放得下 ----

bool 容器类::放得下(const 格区& 片, const 物品& 物) const {
  return 片.都([&](格位 处) {
    auto* 格 = 取格(处);
    // Cells the item itself holds count as free, so it can shift to a spot overlapping its old
    // one.
    return 格 && (!格->是否被占用() || 格->所含物品 == 物);
  });
}
bool 容器类::检查是否可放置(格位 处, const 物品& 物) const { return 放得下({处, 占着的(*物).地}, 物); }
bool 容器类::检查是否可旋转放置(格位 处, const 物品& 物) const { return 放得下({处, 占着的(*物).地.转()}, 物); }

// 从左上角起逐格看：当前朝向放得下就放，否则看转过来行不行，都不行才看下一格。
template <class 判断> std::optional<格区> 容器类::先到先得(占地 地, const 判断& 空着) const {
  std::optional<格区> 得;
  全部格子().都([&](格位 处) {
    if (空着(处))
      for (格区 片 : {格区{处, 地}, 格区{处, 地.转()}})
        if (!得 && 片.都(空着)) 得 = 片;
    return !得;
  });
  return 得;
}

std::optional<格区> 容器类::找位(const 物品& 物) const {
  return 先到先得(占着的(*物).地, [&](格位 处) {
    auto* 格 = 取格(处);
    return 格 && !格->是否被占用();
  });
}

bool 容器类::能否放入物品(const 物品& 物) const { return 物 && 找位(物); }

bool 容器类::容器类型检查(const 物品& 物) const { return 物 && 物->数据 && 是否允许物品类型(int(物->数据->物品类型)); }

bool 容器类::是否允许物品类型(int 物品类型) const {
  auto 列着 = [&](int 类型) { return std::find(限制类型.begin(), 限制类型.end(), 类型) != 限制类型.end(); };
  if (!限制类型.empty()) return 列着(0) || 列着(物品类型);
  return 容器类型 == 0 || 容器类型 == 物品类型;
}

// ---- 放与取 ----

void 容器类::还原物品(const 物品& 物) {
  if (!物->已放置()) return;
  auto 片 = 占着的(*物);
  // Renews the stored size from the definition, because drawing and sorting read it.
  物->当前宽度 = 片.地.宽;
  物->当前高度 = 片.地.高;
  片.都([&](格位 处) {
    // Positions without a cell are passed over, and the walk continues so that the rest is still
    // marked.
    if (取格(处)) 网格单元格数组[位于(处)].所含物品 = 物;
    return true;
  });
}

void 容器类::重放物品(格位 处, const 物品& 物) {
  物->起始行 = 处.行;
  物->起始列 = 处.列;
  还原物品(物);
}

void 容器类::放置物品(格位 处, const 物品& 物) {
  重放物品(处, 物);
  // Moving within the same list must not enter the item twice.
  if (!容器内物品.含有(物)) 容器内物品.添加(物);
  auto* 玩家 = 玩家数据::Instance();
  if (玩家 && 玩家->是玩家持有列表(容器内物品)) 玩家->计入传说物品(物.get());
}

// Taken by value: the caller may pass a reference to one of the very entries cleared here, and the
// item must last until the end.
bool 容器类::删除物品(物品 物) {
  for (auto& 格 : 网格单元格数组)
    if (格.所含物品 == 物) 格.所含物品 = nullptr;
  for (auto& 图标 : 物品图标组)
    if (图标 && 图标->wp == 物) 图标->本节点()->销毁();
  遮住盖着的格子();
  if (揭示中 == 物) 结束揭示();
  return 容器内物品.移除(物);
}

void 容器类::留在表里(const 物品& 物) {
  物->离开格子();
  物->所属容器 = this;
  if (!容器内物品.含有(物)) 容器内物品.添加(物);
}

bool 容器类::尝试放置物品(const 物品& 物) {
  auto 片 = 物 ? 找位(物) : std::nullopt;
  if (!片) return false;
  // A footprint that differs from the current one means the turned orientation was chosen, so the
  // item is turned before its position is written.
  if (片->地 != 占着的(*物).地) 物->旋转();
  放置物品(片->处, 物);
  return true;
}

void 容器类::放入物品(const 物品& 物) {
  if (物 && !尝试放置物品(物) && !静态工具::放入仓库(物)) 留在表里(物);
}

void 容器类::转移物品(物品 物, 容器类* 目标) {
  // The order of these tests matters: room is confirmed before removal, or a full target would
  // leave the item nowhere. If the list no longer held it, nothing is placed, which avoids a
  // duplicate.
  if (!目标 || !目标->能否放入物品(物) || !删除物品(物)) return;
  目标->尝试放置物品(物);
  // 放置物品 does not set the owning container, so it is set here.
  物->所属容器 = 目标;
  目标->刷新容器();
}

// ---- 由表得出哪些格子占着 ----

// 坏掉的存档里会有空项与没有定义的东西：不画，也不丢。
std::vector<容器类::物品> 容器类::认得的() const {
  // Works on a copy; dropping entries here leaves the real list complete, and callers can change
  // that list while they loop.
  auto 各件 = 容器内物品.全部();
  std::erase_if(各件, [](auto& 物) { return !物 || !物->数据; });
  return 各件;
}

bool 容器类::物品位置有效(const 物品& 物) const {
  auto 片 = 占着的(*物);
  // Checked against cells filled so far, so of two overlapping items the earlier in the list keeps
  // its place.
  return 物->已放置() && 片.地.宽 > 0 && 片.地.高 > 0 && 放得下(片, 物);
}

// 先来的留在原处；位置不作数的最后再找地方。
void 容器类::摆好物品() {
  for (auto& 格 : 网格单元格数组) 格.所含物品 = nullptr;
  std::vector<物品> 无处;
  for (auto& 物 : 认得的()) {
    if (物品位置有效(物)) {
      物->所属容器 = this;
      还原物品(物);
    } else {
      // Clears the unusable position so that the second pass can tell who still needs a place.
      物->起始行 = 物->起始列 = -1;
      无处.push_back(物);
    }
  }
  // Runs after all valid positions are claimed, so a homeless item cannot take a cell that belongs
  // to a later one. The check skips an item listed twice that was placed the first time.
  for (auto& 物 : 无处)
    if (!物->已放置()) 整理物品(物);
}

// 先是这里，再是仓库；都没有地方就留在表里，不占格子。
void 容器类::整理物品(const 物品& 物) {
  if (尝试放置物品(物))
    物->所属容器 = this;
  else if (静态工具::放入仓库(物))
    容器内物品.移除(物);
}

// ---- 拖放 ----

bool 容器类::检查是否可拖拽放置(格位 处, const 物品& 拖的, int 当前容器类型, bool 是否旋转) const {
  if (!容器类型检查(拖的)) return false;
  占地 地 = 占着的(*拖的).地;
  格区 片{处, 是否旋转 ? 地.转() : 地};
  return 片.都([&](格位 一格) {
    auto* 格 = 取格(一格);
    if (!格) return false;
    if (!格->是否被占用() || 格->所含物品 == 拖的) return true;
    auto& 被盖 = *格->所含物品;
    // A covered item must suit the given container type, where 0 accepts everything, and lie
    // wholly under the dragged one. A 2 × 2 item may push out a 1 × 1 beneath it, but not a 1 × 3
    // that sticks out.
    return (当前容器类型 == 0 || int(被盖.数据->物品类型) == 当前容器类型) && 片.包含(占着的(被盖));
  });
}

std::vector<容器类::物品> 容器类::盖住的物品(const 格区& 片, const 物品& 除外) const {
  std::vector<物品> 出;
  片.都([&](格位 处) {
    auto* 格 = 取格(处);
    auto 物 = 格 ? 格->所含物品 : nullptr;
    // An item covering several cells is met several times but listed once, in the order first met.
    if (容器内物品.含有(物) && 物 != 除外 && std::find(出.begin(), 出.end(), 物) == 出.end()) 出.push_back(物);
    return true;
  });
  return 出;
}

bool 容器类::能否依次放回(const std::vector<物品>& 待放, const 物品& 移走的, const std::optional<格区>& 预先占住, 物品& 放不下的) const {
  放不下的 = nullptr;
  if (待放.empty()) return true;
  std::vector<char> 占着;
  // Copies the occupancy in cell order, counting the moved item and those waiting to return as
  // already gone.
  for (auto& 格 : 网格单元格数组)
    占着.push_back(格.是否被占用() && 格.所含物品 != 移走的 && std::find(待放.begin(), 待放.end(), 格.所含物品) == 待放.end());
  // Marks a cell and answers true, or answers false where no cell exists; the assignment inside
  // the condition is intended.
  auto 占住 = [&](格位 处) { return 取格(处) && (占着[位于(处)] = true); };

  // If the reserved area reaches outside the grid, the first waiting item is the one named as not
  // fitting.
  放不下的 = 待放[0];
  if (预先占住 && !预先占住->都(占住)) return false;
  // Each item takes the first free spot and blocks it for the next, so the order of the batch can
  // decide the result.
  for (auto& 物 : 待放) {
    放不下的 = 物;
    auto 片 = 先到先得(占着的(*物).地, [&](格位 处) { return 取格(处) && !占着[位于(处)]; });
    if (!片) return false;
    片->都(占住);
  }
  放不下的 = nullptr;
  return true;
}
