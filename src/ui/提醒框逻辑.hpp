/*
 * Declares a single on-screen message. Its owner calls 初始化 once the text is known and keeps 后面还有
 * up to date, which shortens the pause while others wait.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../platform/补间.hpp"
#include <functional>
#include <optional>
#include <string>

class 文本标签;

// 一条提示：从上方滑入，停留，上升着淡出，然后请管理器播放下一条。走游戏时间，从不挡住指针。
// 后面有话等着时站在原处换成下一条，不再一出一进；等的多于一条就换得快些：玩家在等他刚才那一下的回答。
// 这时长的停得久一倍：大盗偷走了什么、丢在哪里，只说这一回。
class 提醒框逻辑 : public 组件 {
public:
  // 随场景消失的提示不再回调。
  void 初始化(const std::string& wb, std::function<void()> onComplete, bool 接着前一条 = false);
  void 定位动效(float 秒) { 序列.跳到(秒); }

  句柄<文本标签> 文本;
  float 滑入时长 = 0.28f;
  float 停留时长 = 1.7f;
  float 滑入距离 = 150;
  float 淡出时长 = 0.35f;
  字段表(文本, 滑入时长, 停留时长, 滑入距离, 淡出时长)

  int 后面还有 = 0;  // 几条等着说

protected:
  void 每帧() override;

private:
  void 播放结束();

  std::optional<向量2> 静止处;
  补间句柄 序列;
  // Seconds into the sequence, counted from the start of the slide even when that was skipped.
  float 已过 = 0;
  bool 长 = false;
  std::function<void()> 完成回调;
};
