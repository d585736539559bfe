/*
 * Reads and changes one dungeon cell on behalf of the exploration rules, and turns a 问法 into a
 * question for the expedition. Grid values are written first and 格子变化时 fires after, so listeners
 * see the new state. The grids do not check bounds, so a 现场 has to be valid before it is written
 * through.
 */
#include "探险现场.hpp"
#include "../../data/物品实例.hpp"
#include "../副本层数据.hpp"
#include "副本探险控制.hpp"

探险现场::operator bool() const { return 探险 && 层 && 层->是否在界内(格); }
节点类型 探险现场::类型() const { return 层 ? 层->获取节点(格) : 节点类型::空; }
bool 探险现场::已触发() const { return 层->已触发网格[格]; }
bool 探险现场::正在搭门() const {
  return std::ranges::any_of(探险->归域建造列表.全部(), [&](auto& 建造) { return 建造.层号 == 层->层号 && 建造.坐标 == 格; });
}
bool 探险现场::空着() const { return 类型() == 节点类型::空 && !正在搭门(); }
std::shared_ptr<容器节点状态> 探险现场::容器() const { return 层 ? 层->获取容器状态(格) : nullptr; }

bool 探险现场::探明单格() const {
  // A second call finds the flag set, returns false and causes no redraw.
  if (std::exchange(层->已探明网格[格], true)) return false;
  层->格子变化时(格);
  return true;
}
void 探险现场::触发(bool 已触发) const {
  层->已触发网格[格] = 已触发;
  层->格子变化时(格);
}
void 探险现场::设类型(节点类型 新类型, bool 已触发) const {
  层->节点网格[格] = 新类型;
  触发(已触发);
}
void 探险现场::转类型(节点类型 新类型) const {
  层->清除记录(格);
  设类型(新类型);
}
void 探险现场::节点熄灭() const {
  层->清除记录(格);
  设类型(节点类型::空, true);
}

void 探险现场::放容器(容器等级 等级, const 物品表& 物品) const {
  转类型(节点类型::容器);
  层->设置容器状态(格, std::make_shared<容器节点状态>(容器节点状态{等级, true, true, false, true, 物品}));
  // 转类型 has already notified, but before the container state was stored; this second call lets
  // listeners see the container.
  层->格子变化时(格);
}
void 探险现场::留下(const 物品表& 自己的) const {
  for (auto& 物 : 自己的) 物->自己的 = true;
  if (!容器()) return 放容器(容器等级::普通容器, 自己的);
  物品表(容器()->物品列表).追加(自己的);
}
void 探险现场::奖励容器留在节点(const std::string& 标题, const 物品表& 物品, std::function<void()> 关闭后) const {
  int 最高 = 0;
  for (auto& 物 : 物品) {
    最高 = std::max(最高, 物->品阶);
    物->自己的 = true;
  }
  // The best item decides: a highest tier of 4 gives 普通宝箱, while an empty list stays at 0 and
  // gives 普通容器.
  放容器(最高 >= 5 ? 容器等级::华丽宝箱 : 最高 >= 3 ? 容器等级::普通宝箱 : 容器等级::普通容器, 物品);
  探险->展示容器(*this, 标题, std::move(关闭后));
}

void 问法::问(探险现场 处) const {
  探险询问 询问{处, 窗, 名称, 内容, 选项们};
  询问.必答 = std::string_view(窗) == "随机事件弹窗";  // 事件遇上了就要选
  if (改) 改(询问);
  if (询问.开着()) 处.探险->问(std::move(询问));
}
