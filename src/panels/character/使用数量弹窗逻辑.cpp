/*
 * Asks how many uses to spend and passes the number to a callback. The four step buttons go
 * through 设数量, which keeps the number in range.
 */
#include "使用数量弹窗逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../ui/小窗.hpp"
#include "物品简介框逻辑.hpp"

登记组件(使用数量弹窗逻辑)

使用数量弹窗逻辑* 使用数量弹窗逻辑::打开(const std::shared_ptr<物品实例>& 物品, const std::string& 标题, std::function<void(int)> 确认回调) {
  if (!物品 || 当前) return nullptr;
  auto* 窗 = 小窗::弹出<使用数量弹窗逻辑>("预制体/使用数量弹窗", "使用数量弹窗：UI管理器未就绪，无法弹出选择数量", "缺少 预制体/使用数量弹窗");
  if (!窗) return nullptr;
  当前 = 窗;
  窗->_确认回调 = std::move(确认回调);
  // With 0 uses available the limit is still 1, so the range is never empty.
  窗->_最大数量 = std::max(1, 物品简介框逻辑::可用次数(物品));
  若有::设文本(窗->标题文本, !标题.empty() ? 标题 : 物品->数据 ? 物品->数据->物品名 : "选择使用数量");
  窗->设数量(1);
  return 窗;
}

void 使用数量弹窗逻辑::设数量(int 数) {
  // With a limit of 5, 点加一 at 5 asks for 6 and stays at 5.
  _数量 = 数值::夹(数, 1, _最大数量);
  若有::设文本(数量文本, 文本::格式("{0}/{1}", _数量, _最大数量));
}
void 使用数量弹窗逻辑::点最小() { 设数量(1); }
void 使用数量弹窗逻辑::点减一() { 设数量(_数量 - 1); }
void 使用数量弹窗逻辑::点加一() { 设数量(_数量 + 1); }
void 使用数量弹窗逻辑::点最大() { 设数量(_最大数量); }

void 使用数量弹窗逻辑::点使用() {
  // 关闭 clears the callback, so it is taken out first; called after closing, it finds 当前 free for
  // another popup.
  auto 回调 = std::exchange(_确认回调, {});
  int 数 = _数量;
  关闭();
  if (回调) 回调(数);
}

void 使用数量弹窗逻辑::关闭() {
  if (当前 == this) 当前 = nullptr;
  _确认回调 = {};
  本节点()->销毁();
}
