/*
 * Named animations are stored as a length plus parts with keyframes, and a graphic plays one of
 * them by name. The player keeps the current action and its elapsed time, and its own draw is
 * empty because the child graphics show the picture.
 */
#pragma once
#include "图形.hpp"
#include "资源.hpp"
#include <map>

// 一段按名字播放的动画：若干图片各走各的关键帧。没有部件的动画只有时长。
struct 动画关键帧 {
  float 时 = 0;
  向量2 位置;
  向量2 缩放{1, 1};
  float 旋转 = 0;
  float 透明 = 1;
  字段表(时, 位置, 缩放, 旋转, 透明)
};
struct 动画部件 {
  const ::精灵* 精灵 = nullptr;
  向量2 尺寸{200, 200};
  色彩 颜色;
  std::vector<动画关键帧> 帧;  // 按时间先后；首帧之前、末帧之后不可见
  字段表(精灵, 尺寸, 颜色, 帧)
};
struct 骨骼动作 {
  float 秒 = 1;
  std::vector<动画部件> 部件;
  字段表(秒, 部件)
};
class 骨骼数据 : public 数据资产 {
public:
  std::map<std::string, 骨骼动作> 动画;
  字段表继承(数据资产, 动画)
};

// 播放骨骼数据里的动画。走游戏时间；部件是它造出的子节点。
class 骨骼图形 : public 图形 {
public:
  const 骨骼数据* 数据 = nullptr;
  float 速度 = 1;
  字段表继承(图形, 数据, 速度)

  void 初始化() const;  // 没有数据时抛出
  bool 有动画(const std::string& 名) const { return 数据 && 数据->动画.contains(名); }
  void 播放(const std::string& 名, bool 循环);  // 没有这个动画时什么也不播
  // A looping action or no action at all is never finished; a one-shot is finished once the
  // elapsed time reaches its length.
  bool 播完() const { return 动作 && !循环 && 走过 >= 动作->秒; }

  void 画(绘制器&) override {}

protected:
  void 每帧() override;

private:
  void 摆放();

  const 骨骼动作* 动作 = nullptr;
  std::vector<句柄<图形>> 各图;
  bool 循环 = false;
  float 走过 = 0;
};
