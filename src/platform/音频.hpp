/*
 * Sound for one node goes through a component that keeps a long-lived main voice apart from a list
 * of one-shot voices, and disabling it stops both through the same call. A separate device object
 * governs whether anything is heard, while playback timing runs without it.
 */
#pragma once
#include "组件.hpp"
#include <memory>
#include <vector>

struct 音频片段;
struct 播音;

// 一处发声：一段主音（可以循环，随时改音量），另有互相重叠的一次性声音。
// 没有声音设备时也照样计时：片段有长度，到时就算放完。隐藏时停下。
class 音源 : public 组件 {
public:
  const 音频片段* 片段 = nullptr;
  bool 循环 = false;
  float 音高 = 1;  // 下次播放时起效；2 = 快一倍、高八度

  void 播放();  // 从头放主音
  void 停止();  // 连同一次性的
  bool 播放中() const;
  void 播一次(const 音频片段* 一段, float 音量 = 1);
  float 音量() const { return 音量_; }
  void 设音量(float 值);  // 正在放的主音立刻跟着变

  // Visits the private volume field directly rather than through 设音量, so copying values this way
  // does not by itself adjust a voice that is already sounding.
  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    访("片段", 甲.片段, 乙.片段);
    访("循环", 甲.循环, 乙.循环);
    访("音高", 甲.音高, 乙.音高);
    访("音量", 甲.音量_, 乙.音量_);
  }

protected:
  void 停用时() override { 停止(); }

private:
  float 音量_ = 1;
  std::shared_ptr<播音> 主音;
  double 止时 = 0;
  std::vector<std::shared_ptr<播音>> 各次;
};

namespace 音频 {
// 在它活着的时候出声；演练与多数测试从不打开。没有设备时记一行，游戏照常无声地进行。
struct 设备 {
  设备();
  ~设备();
  设备(const 设备&) = delete;
};

// 这一段是否可以立刻出声；还不行就去合成。没有声音设备时总是可以。
bool 备好(const 音频片段& 片段);

// 测试用：记下此后放过的片段的名字，取回并清空。
void 捕获();
std::vector<std::string> 取出();
}  // namespace 音频
