/*
 * Declares a hold-to-repeat component. Pointer handlers start or end the hold, 每帧 counts the time,
 * and both lead to 执行动作, whose false answer ends the repeat.
 */
#pragma once
#include "../platform/指针.hpp"
#include "../platform/组件.hpp"
#include <concepts>
#include <functional>

// 按下就做一次，按住不放便一次接一次地做。松手、移开、拖动、隐藏都会停下。
// 在滚动的列表里写上 等松手：手指按下也许只是要滑动，松开或按住片刻才做第一次；再加一个 滚动拖拽拦截，滑动才到得了列表。
class 长按重复 : public 组件, public 接按下, public 接抬起, public 接离开, public 接拖始, public 接拖动 {
public:
  // 触发动作 答 假 时停下（买不起了）；不作答的一直做下去。触发条件 每次之前都问。
  template <std::invocable 函> void 设置动作(函 触发动作, std::function<bool()> 触发条件 = {}) {
    可否触发 = std::move(触发条件);
    // if constexpr drops the unused branch: a callable returning void cannot be stored as
    // function<bool()>, so it is wrapped to answer true.
    if constexpr (std::is_void_v<std::invoke_result_t<函&>>)
      动作 = [=]() mutable { return 触发动作(), true; };
    else
      动作 = std::move(触发动作);
  }
  void 停止();

  float 首次延迟 = 0.35f;
  float 间隔 = 0.08f;
  bool 等松手 = false;
  字段表(首次延迟, 间隔, 等松手)

  void 指针按下(指针事件&) override;
  void 指针抬起(指针事件&) override;
  void 指针离开(指针事件&) override { 停止(); }
  void 开始拖动(指针事件&) override { 停止(); }
  void 拖动中(指针事件&) override { 停止(); }

protected:
  void 每帧() override;
  // Clears the hold, so a button disabled while pressed does not go on repeating when enabled
  // again.
  void 停用时() override { 停止(); }

private:
  void 执行动作();
  bool 不许() const {
    auto 问 = 可否触发;  // 它可能重填这一行，换掉自己
    // Without a condition nothing is forbidden.
    return 问 && !问();
  }

  std::function<bool()> 动作, 可否触发;
  bool 按住中 = false, 连续中 = false, 按重了 = false;
  float 计时 = 0;
};
