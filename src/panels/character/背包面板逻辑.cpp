#include "背包面板逻辑.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/仓库容器.hpp"
#include "../../player/容器类.hpp"

登记组件(背包面板逻辑)

std::string 背包面板逻辑::仓库显示名(const 仓库容器* 页) {
  if (!页) return "无仓库";
  return 页->仓库显示名.empty() ? 文本::格式("{0}号仓库", 页->仓库Id) : 页->仓库显示名;
}

// 未写：四个袋子与仓库栏
void 背包面板逻辑::刷新全部背包容器() {}
void 背包面板逻辑::设置仓库栏模式(仓库栏模式) {}
背包面板逻辑::仓库 背包面板逻辑::当前选中仓库(const 玩家数据*) const { return {}; }
void 背包面板逻辑::刷新全部仓库栏下拉() {}
void 背包面板逻辑::刷新仓库页显示() {}
void 背包面板逻辑::同步仓库栏选中(const 仓库&) {}
bool 背包面板逻辑::放入背包(const std::shared_ptr<物品实例>&) { return false; }
void 背包面板逻辑::一键整理() {}
void 背包面板逻辑::批量入库() {}
void 背包面板逻辑::切换区域勾选(int) {}
void 背包面板逻辑::仓库栏变化(int) {}
void 背包面板逻辑::打开批量处理() {}
void 背包面板逻辑::关闭() {}
bool 背包面板逻辑::绑定袋(容器类&, const 背包类&) { return false; }
