/*
 * Opens the shared confirmation box and delivers the answer once. 当前 marks the open box and is
 * released before the answer is acted on.
 */
#include "确认弹窗逻辑.hpp"
#include "../platform/控件.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/若有.hpp"
#include "UI管理器.hpp"
#include "小窗.hpp"

登记组件(确认弹窗逻辑)

句柄<确认弹窗逻辑> 确认弹窗逻辑::当前;

void 确认弹窗逻辑::弹出(const std::string& 标题, const std::string& 内容, std::function<void()> 确认回调,
                        const std::string& 确认文字, std::function<void()> 取消回调, const std::string& 取消文字) {
  if (当前) return;
  if (auto* 弹窗 = 小窗::弹出<确认弹窗逻辑>("预制体/确认弹窗", "确认弹窗：UI管理器未就绪，直接执行确认逻辑", "缺少 UI/确认弹窗 预制体")) {
    当前 = 弹窗;
    弹窗->_确认回调 = std::move(确认回调);
    弹窗->_取消回调 = std::move(取消回调);
    若有::设文本(弹窗->标题文本, 标题);
    若有::设文本(弹窗->内容文本, 内容);
    若有::设文本(弹窗->确认按钮文字, 确认文字.empty() ? "确定" : 确认文字);
    若有::设文本(弹窗->取消按钮文字, 取消文字.empty() ? "取消" : 取消文字);
  } else if (确认回调) {
    // Reached when no box could be made: the action goes ahead, not the cancellation.
    确认回调();
  }
}

// 直接放在场景里的弹窗也算；随场景造出、随即藏起的不算。
void 确认弹窗逻辑::启用时() {
  if (!当前 && !UI管理器::预实例化中) 当前 = this;
}

void 确认弹窗逻辑::关闭(bool 确认) {
  // Stops a second click from answering again before the node is gone.
  if (std::exchange(_已关闭, true)) return;
  // Moved to a local because the callback is called after the node's destruction is requested; by
  // then 当前 is free and the callback may ask the next question.
  auto 回调 = std::move(确认 ? _确认回调 : _取消回调);
  if (当前 == this) 当前 = nullptr;
  本节点()->销毁();
  if (回调) 回调();
}
