/*
 * Queues nodes whose layout or size changed, held to one entry each by a flag on the node, until
 * the frame collects them.
 */
#include "布局记录.hpp"
#include "节点.hpp"
#include "生命周期.hpp"

bool 布局记录::重排中 = false;

namespace {
std::vector<句柄<节点>> 待布局;
std::vector<句柄<节点>> 待通知;
}  // namespace

void 节点::标记布局() {
  if (待布局_ || 布局记录::重排中) return;
  待布局_ = true;
  待布局.emplace_back(this);
}

std::vector<句柄<节点>> 布局记录::取走() {
  auto 出 = std::exchange(待布局, {});
  std::erase_if(出, [](auto& 谁) { return !谁; });
  for (auto& 谁 : 出) 谁->待布局_ = false;
  return 出;
}

void 布局记录::尺寸变了(节点& 谁) {
  if (谁.待通知_ || 谁.组件_.empty()) return;
  谁.待通知_ = true;
  待通知.emplace_back(&谁);
}

void 布局记录::送出矩形变化() {
  // The list is swapped out first, so changes made by the callbacks go into a fresh one and wait
  // for the next call.
  for (auto& 谁 : std::exchange(待通知, {})) {
    if (!谁) continue;
    谁->待通知_ = false;
    // A copy, since a callback may add or remove components.
    auto 各件 = 谁->组件_;
    for (组件* 件 : 各件)
      if (件->创建过_ && !件->免矩形_ && !件->销毁中_) 生命周期::跑(*件, &组件::矩形变化, "矩形变化");
  }
}
