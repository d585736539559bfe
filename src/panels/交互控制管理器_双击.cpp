/*
 * Moves a double-clicked item in one step: the equipment panel gets the first chance to wear it,
 * otherwise it goes to a container on the opposite side. That side is found by climbing from the
 * source until a layer holds containers across the 背包面板 boundary. Candidates are filtered by type
 * and room, and 执行双击转移 checks both again once the target is open.
 */
#include "../data/物品实例.hpp"
#include "../data/装备配置.hpp"
#include "../platform/图像.hpp"
#include "../platform/画布.hpp"
#include "../player/格子.hpp"
#include "../player/玩家数据.hpp"
#include "../player/背包类.hpp"
#include "../ui/UI管理器.hpp"
#include "character/物品简介框逻辑.hpp"
#include "town/装备面板逻辑.hpp"
#include "交互控制管理器.hpp"

void 交互控制管理器::双击快速拾取() {
  待显 = {};
  if (!来源.容器) return;
  if (!当前物品->是否揭示) return UI管理器::提示("东西还没揭示完，等一等再拿");
  // Passing a copy of the shared pointer keeps the reference valid even if 当前物品 is reset during
  // the call.
  if (!双击处理(*来源.容器, 物品(当前物品))) return;
  当前物品 = nullptr;
  来源 = {};
  if (物品简介框逻辑::当前) 物品简介框逻辑::当前->本节点()->销毁();
}

// 装备面板开着时穿上，其余送到对面的格子里去。
bool 交互控制管理器::双击处理(容器类& 源, const 物品& 物) {
  auto* 面板 = 装备面板逻辑::Instance();
  if (面板 && dynamic_cast<const 装备配置*>(物->数据) && 面板->尝试双击装备(物, &源)) return true;
  std::string 原因;
  if (auto* 靶 = 查找双击转移目标(源, 物, 原因)) return 执行双击转移(源, *靶, 物);
  if (!原因.empty()) UI管理器::提示(原因);
  return false;
}

// 四个袋子，或者换着看的那一页仓库。
static bool 在背包面板里(const 容器类& 容器) {
  // A node carrying a 画布 still has its name checked, then ends the climb.
  for (节点* 看 = 容器.本节点(); 看; 看 = 看->取<画布>() ? nullptr : 看->父())
    if (看->名() == "背包面板") return true;
  return false;
}

// 背包之外的格子与背包之间互送：从自己往外找，最先遇到的那一层里的就是对面。
static std::vector<容器类*> 对面的容器(容器类& 源) {
  auto* 界面 = UI管理器::Instance();
  bool 源在里面 = 在背包面板里(源);
  for (节点* 层 = 源.本节点(); 层 && !层->取<画布>() && !(界面 && 界面->面板层 == 层); 层 = 层->父()) {
    auto 各容器 = 层->向下全部<容器类>(true);
    // Drops containers on the source's own side, which includes the source itself.
    std::erase_if(各容器, [&](容器类* 容器) { return 在背包面板里(*容器) == 源在里面; });
    if (!各容器.empty()) return 各容器;
  }
  return {};
}

容器类* 交互控制管理器::查找双击转移目标(容器类& 源, const 物品& 物, std::string& 原因) const {
  auto 各容器 = 对面的容器(源);
  if (各容器.empty()) return nullptr;  // 这个面板上没有对面：不是放不下
  bool 看着仓库 = 各容器.front()->不参与四袋;
  std::erase_if(各容器, [&](容器类* 容器) { return !容器->容器类型检查(物) || !容器->能否放入物品(物); });
  if (在背包面板里(源)) {
    for (auto* 容器 : 各容器)
      if (!容器->只允许取出) return 容器;
    原因 = 各容器.empty() ? "目标容器放不下这件物品" : "临时仓库只能取出物品，不能放入";
    return nullptr;
  }
  原因 = 看着仓库 ? "目标容器放不下这件物品" : "背包放不下这件物品";
  // Order inside each group is kept: types 0, 2, 0, 3 become 2, 3, 0, 0.
  std::stable_partition(各容器.begin(), 各容器.end(), [](容器类* 容器) { return 容器->容器类型 != 0; });  // 专门的袋子优先
  return 各容器.empty() ? nullptr : 各容器.front();
}

bool 交互控制管理器::执行双击转移(容器类& 源, 容器类& 靶, const 物品& 物) {
  if (!靶.有格子()) 靶.打开容器();
  if (!靶.容器类型检查(物)) return UI管理器::提示("这个容器不能放入这种物品"), false;
  if (!靶.能否放入物品(物)) return UI管理器::提示("目标容器放不下这件物品"), false;
  // Removal comes before placement so that the item does not sit in both containers at once.
  if (!源.删除物品(物)) return false;  // 图标还在，东西已经被别处拿走
  物->离开格子();
  bool 放下了 = 靶.尝试放置物品(物);
  if (!放下了) 源.放入物品(物);
  源.打开容器();
  靶.打开容器();
  if (!放下了) UI管理器::提示("转移失败，物品已放回");
  return 放下了;
}
