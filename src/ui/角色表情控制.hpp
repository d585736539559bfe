/*
 * Declares the control of expression bubbles over the party's portraits. Each position has a group
 * for fading, an image and a slot holding its coroutine and original scale, all addressed by the
 * same index.
 */
#pragma once
#include "../data/角色表情表.hpp"
#include "../platform/协程.hpp"
#include "../platform/几何.hpp"
#include "../platform/组件.hpp"

class 人物数据;
class 副本探险控制;
class 图像;
class 画布组;

// 探索时队伍头像上冒出的表情：每个位置一个气泡，新的表情顶掉旧的。
class 角色表情控制 : public 组件 {
public:
  // 不在探索中时什么也不做。
  static void 全体(表情类型 类型);
  static void 单人(const 人物数据* 人物, 表情类型 类型);
  static 角色表情控制* 实例() { return _实例; }
  void 清除();

  const 角色表情表* 表情表 = nullptr;  // 空 = 全游戏共用的那一份
  std::vector<句柄<画布组>> 表情框组列表;  // 按队伍的位置
  // Runs parallel to 表情框组列表: the same index means the same position.
  std::vector<句柄<图像>> 表情图列表;
  句柄<副本探险控制> 探险;
  float 保持秒 = 2.4f;
  float 淡入秒 = 0.12f;
  float 淡出秒 = 0.4f;
  float 弹出缩放 = 0.22f;
  字段表(表情表, 表情框组列表, 表情图列表, 探险, 保持秒, 淡入秒, 淡出秒, 弹出缩放)

protected:
  void 创建时() override;
  void 停用时() override { 清除(); }

private:
  struct 槽 {
    // Kept per position, so one bubble can be replaced without touching the others.
    协程句柄 协程;
    向量2 原始缩放{1, 1};
  };
  void 按索引播放(size_t 位, 表情类型 类型);
  void 隐藏(size_t 位);
  void 摆成(size_t 位, float 透明度, float 放大);
  协程 冒出(size_t 位);

  static 句柄<角色表情控制> _实例;
  std::vector<槽> 各槽;
};
