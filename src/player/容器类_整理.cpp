/*
 * Sorting empties the cells and puts the items back one by one in a computed order, with a second
 * order as fallback. Positions and rotations are saved first, and both failure and exceptions end
 * in restoring them. The methods return a reason as text, and an empty one means success.
 */
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/日志.hpp"
#include "../ui/UI管理器.hpp"
#include "容器类.hpp"
#include <numeric>

// 先摆好或恢复、再说话：提示会牵动成就与奖励，那时格子必须已经是对的。
void 容器类::整理容器() {
  auto 没成 = 试着整理();
  UI管理器::提示(没成.empty() ? "背包整理完成" : 没成);
}

std::string 容器类::试着整理() {
  std::vector<摆放记录> 备份;
  // Saved before anything is moved, as the attempts below overwrite positions and may turn items.
  for (auto& 物 : 认得的()) 备份.push_back({物, {物->起始行, 物->起始列}, 物->是否旋转});
  std::string 结果;
  try {
    初始化();
    结果 = 整理前空间校验();
    for (bool 大的在先 : {false, true}) {  // 快满的，先放小的会把大的挤没了地方
      if (!结果.empty()) break;
      初始化();
      auto 各件 = 排序物品(大的在先);
      // Stops at the first item that finds no place; the next round rebuilds the cells and starts
      // over with the other order.
      if (std::all_of(各件.begin(), 各件.end(), [&](auto& 物) { return 尝试摆放物品(物); })) {
        刷新容器();
        return "";
      }
    }
    if (结果.empty()) 结果 = "整理异常，已恢复到原状态";
  } catch (const std::exception& 错) {
    日志::错误(std::string("整理容器失败（已恢复到原状态）：") + 错.what());
    结果 = "整理失败，已恢复到原状态";
  }
  恢复整理前状态(备份);
  return 结果;
}

void 容器类::恢复整理前状态(const std::vector<摆放记录>& 备份) {
  for (auto& [物, 处, 旋转] : 备份) {
    // 旋转 toggles, so it is called only when the orientation differs from the saved one.
    if (物->是否旋转 != 旋转) 物->旋转();
    物->起始行 = 处.行;
    物->起始列 = 处.列;
  }
  // Redrawing derives the cells from the positions, so it has to come after all of them are back.
  刷新容器();
}

static int 面积(const 容器类::物品& 物) { return 物->当前宽度 * 物->当前高度; }

std::string 容器类::整理前空间校验() const {
  auto 各件 = 认得的();
  if (各件.empty()) return "";
  int 总面积 = std::accumulate(各件.begin(), 各件.end(), 0, [](int 和, auto& 物) { return 和 + 面积(物); });
  // A quick refusal only: the full rectangle also counts places missing from a short last row, and
  // enough area does not prove that the shapes fit.
  if (总面积 > 容器格子宽 * 容器格子高) return "背包空间不足，无法完成整理";
  // On the emptied grid, a largest item that fits in neither orientation rules out every order.
  auto& 最大 = *std::max_element(各件.begin(), 各件.end(), [](auto& 甲, auto& 乙) { return 面积(甲) < 面积(乙); });
  占地 地{最大->当前宽度, 最大->当前高度};
  if (检查是否有连续空间(地) || 检查是否有连续空间(地.转())) return "";
  return "【" + 最大->数据->物品名 + "】放不下，请清理空间";
}

bool 容器类::检查是否有连续空间(占地 地) const {
  // The walk goes on while nothing fits, so stopping early means a spot was found; hence the outer
  // negation. The null item owns no cells, so only free ones pass.
  return !全部格子().都([&](格位 处) { return !放得下({处, 地}, nullptr); });
}

// 品阶最要紧，其次是类别与大小；都一样时按名字。
std::vector<容器类::物品> 容器类::排序物品(bool 大的在先) const {
  static constexpr int 类型权重[]{0, 0, 90000, 60000, 40000, 30000, 10000, 10000, 70000};
  // The weights are indexed by item type; a new type will not compile until it has a weight.
  static_assert(std::size(类型权重) == 项数(物品类型{}));
  // Grade 3, weight 90000 and area 4 score 3000000 + 90000 + 400 = 3090400.
  auto 分 = [](const 物品& 物) { return 物->品阶 * 1000000 + 类型权重[int(物->数据->物品类型)] + 面积(物) * 100; };
  auto 各件 = 认得的();
  // Items equal in every respect keep their order from the list.
  std::stable_sort(各件.begin(), 各件.end(), [&](auto& 甲, auto& 乙) {
    if (大的在先 && 面积(甲) != 面积(乙)) return 面积(甲) > 面积(乙);
    return 分(甲) != 分(乙) ? 分(甲) > 分(乙) : 甲->数据->物品名 < 乙->数据->物品名;
  });
  return 各件;
}

// 整片找过当前朝向，才试转过来的；都不行就转回原样。
bool 容器类::尝试摆放物品(const 物品& 物) {
  for (int 朝向 = 0; 朝向 < 2; ++朝向) {
    // The inner callback answers false once the item is placed, which stops the walk; a completed
    // walk means this orientation fits nowhere.
    bool 没放下 = 全部格子().都([&](格位 处) {
      if (!检查是否可放置(处, 物)) return true;
      重放物品(处, 物);
      return false;
    });
    if (!没放下) return true;
    物->旋转();
  }
  return false;
}
