/*
 * Declares one component for music, pooled effects and a single long sound, reached through a
 * static handle. Music changes are coroutines tracked by one handle, while effects use a list of
 * sources and an index into it.
 */
#pragma once
#include "../platform/协程.hpp"
#include "../platform/组件.hpp"
#include <map>
#include <string>
#include <vector>

class 音效库配置;
class 音源;
struct 音频片段;

// 音乐（单曲或轮换的一组，先淡出再淡入）、音效（同名限流）、一条长音效，以及玩家存下的两个音量。
// 跟着首个场景来，从此常驻。名字不在库里、没有管理器：都静静略过。
class 音频管理器 : public 组件 {
public:
  // Can be null, so test the result before using it.
  static 音频管理器* 实例() { return _实例; }
  // 没有管理器时什么也不做；规则与面板用这个。
  static void 音效(const std::string& 音效名);
  static void 音效(const 音频片段* 片段);  // 物品自己的声音；没有时为空

  void 播放音乐组(const std::string& 组名, float 淡入秒 = 1.2f);
  void 播放音乐(const std::string& 音乐名, float 淡入秒 = 1.2f, bool 循环 = true);
  void 播放音乐(const 音频片段* 音乐, float 音量 = -1);
  void 停止音乐(float 淡出秒 = 0.8f);
  // 音量是负数时用玩家设定的。
  void 播放音效(const std::string& 音效名, float 音量 = -1, float 音高 = 1);
  void 播放音效(const 音频片段* 音效, float 音量 = -1, float 音高 = 1);  // 不限流
  void 播放长音效(const std::string& 音效名, float 音量 = -1, bool 循环 = true);
  void 停止长音效();
  void 设置音乐音量(float 音量);
  void 设置音效音量(float 音量);

  // Null until it is assigned.
  const 音效库配置* 音效库 = nullptr;
  float 音乐音量 = 0.5f;
  float 音效音量 = 1.0f;
  int 音效池大小 = 8;
  float 重名限流间隔 = 0.04f;
  float 音乐淡出秒 = 0.6f;
  std::string 启动音乐组名 = "城镇";
  字段表(音效库, 音乐音量, 音效音量, 音效池大小, 重名限流间隔, 音乐淡出秒, 启动音乐组名)

protected:
  void 创建时() override;

private:
  void 加载音量设置();
  void 保存音量设置();
  void 停止音乐过程();
  void 开始音乐(const 音频片段* 曲, bool 循环);
  协程 切换音乐(const 音频片段* 曲, float 淡入秒, bool 循环);
  // The track list is taken by value: a coroutine can outlive the call that started it, and a
  // reference might dangle after a suspension.
  协程 轮换(std::vector<const 音频片段*> 曲目, float 淡入秒);
  协程 淡出(float 秒);
  协程 淡出停止(float 秒);

  static 句柄<音频管理器> _实例;
  句柄<音源> 音乐播放器, 长音效播放器;
  std::vector<句柄<音源>> 音效池;
  // An index into 音效池, not a count.
  size_t 下一个音效源 = 0;
  协程句柄 音乐协程;
  bool 音乐渐变中 = false;  // 渐变自己会读音量，此时不去改它
  std::string 当前音乐名, 当前音乐组名;
  // Keyed by effect name, so one name's last time does not overwrite another's.
  std::map<std::string, double> 上次音效时间;
};
