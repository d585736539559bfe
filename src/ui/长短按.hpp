/*
 * Declares a press timer with two events, where 已长按 keeps the release after a long press from also
 * counting as a short one.
 */
#pragma once
#include "../platform/事件槽.hpp"
#include "../platform/指针.hpp"

// 分出点一下与按住不放，二者只有其一；滑开就都不算。
class 长短按 : public 组件, public 接按下, public 接抬起, public 接离开, public 接拖始, public 接拖动 {
public:
  // With 按住中 cleared, neither the release nor the frame check acts until the next press.
  void 取消() { 按住中 = 已长按 = false; }

  float 长按时长 = 0.5f;
  事件槽<> 短按事件, 长按事件;
  字段表(长按时长, 短按事件, 长按事件)

  void 指针按下(指针事件&) override;
  void 指针抬起(指针事件&) override;
  void 指针离开(指针事件&) override { 取消(); }
  void 开始拖动(指针事件&) override { 取消(); }
  void 拖动中(指针事件&) override {}  // 接得住拖动，才会收到它的开始

protected:
  void 每帧() override;
  void 停用时() override { 取消(); }

private:
  bool 按住中 = false, 已长按 = false;
  float 计时 = 0;
};
