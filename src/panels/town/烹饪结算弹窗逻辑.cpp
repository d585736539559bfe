/*
 * Shows a cooking result in a small window, one at a time.
 */
#include "烹饪结算弹窗逻辑.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"
#include "../../ui/小窗.hpp"

登记组件(烹饪结算弹窗逻辑)

bool 烹饪结算弹窗逻辑::弹出(const std::string& 标题, const std::string& 内容, const std::string& 确定文字) {
  if (当前) return true;
  auto* 窗 = 小窗::弹出<烹饪结算弹窗逻辑>("预制体/烹饪结算弹窗", "烹饪结算弹窗：UI管理器未就绪，退回消息提示", "缺少 UI/烹饪结算弹窗 预制体");
  if (!窗) return false;
  若有::设文本(窗->标题文本, 标题);
  若有::设文本(窗->内容文本, 内容);
  若有::设文本(窗->确定按钮文字, 确定文字.empty() ? "确定" : 确定文字);
  return true;
}

void 烹饪结算弹窗逻辑::确定点击() {
  if (当前 != this) return;
  // Cleared before the exit, so a second click does nothing and a new window may open meanwhile.
  当前 = nullptr;
  auto* 窗 = 本节点()->取<小窗>();
  窗 ? 窗->收起并销毁() : 本节点()->销毁();
}
