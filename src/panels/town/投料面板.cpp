/*
 * Runs a feeding panel: 打开 binds the caller's table to the grid, and 确认 hands the contents to the
 * callback.
 */
#include "投料面板.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../player/容器类.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/唯一面板.hpp"
#include "../../ui/音频管理器.hpp"
#include "../character/物品简介框逻辑.hpp"

void 投料面板::打开(const std::string& 标题, const std::string& 介绍, const 物品表& 内容, 动作 确认时) {
  确认回调 = std::move(确认时);
  本节点()->显示();
  本节点()->置顶();
  若有::设文本(标题文本, 标题);
  若有::设文本(介绍文本, 介绍);
  if (格子()) 格子()->认表(内容);
}

void 投料面板::确认(const std::string& 空提示, const char* 音效) {
  if (!格子() || 格子()->容器内物品.空()) return UI管理器::提示(空提示);
  物品表 投料 = 格子()->容器内物品;  // 就是打开时给的那一张
  // One locked item stops the whole confirmation before anything is handed over.
  if (std::ranges::any_of(投料.全部(), [](auto& 物) { return 物品简介框逻辑::拦截已锁定(物.get(), "投入"); })) return;
  音频管理器::音效(音效);
  // Moved out first, because 放手 clears the member.
  auto 回调 = std::exchange(确认回调, {});
  放手();  // 交出去了：退场还要一会儿，其间不能再动那张表
  关闭();
  // Called last, once the panel has let go of the table.
  if (回调) 回调(投料);
}

void 投料面板::关闭() { 收起面板(*本节点()); }

void 投料面板::放手() {
  确认回调 = {};
  if (格子()) 格子()->放手();
}
