/*
 * Timings and entry points of the shared interface motions. Panels enter with 面板进场 and leave with
 * 面板退场, while 面板收场立即 cuts either short and restores the resting look.
 */
#pragma once
#include "../platform/几何.hpp"
#include <functional>

class 节点;
class 画布组;
class 图形;
class 文本标签;

// 全游戏的面板以同一种动作进出。全部走真实时间；被打断的退场不会再触发它的回调。
class 界面动效 {
public:
  static constexpr float 进场时长 = 0.22f;
  static constexpr float 进场透明时长 = 0.143f;
  static constexpr float 退场时长 = 0.16f;
  // Relative to the resting scale: a panel resting at 0.8 starts from 0.736.
  static constexpr float 进场起点比例 = 0.92f;
  static constexpr float 退场终点比例 = 0.94f;
  static constexpr float 遮罩淡入时长 = 0.18f;
  static constexpr float 遮罩淡出时长 = 0.15f;

  // A base above 0.0001 replaces the remembered one; the default leaves it alone.
  static void 面板进场(节点* 面板, float 显式基 = -1);
  static void 面板退场(节点* 面板, std::function<void()> 播完回调);
  static void 面板收场立即(节点* 面板);
  static void 遮罩淡入(节点* 遮罩, 色彩 原始颜色);
  // The node stays shown until the fade has ended, and only then is hidden.
  static void 遮罩淡出(节点* 遮罩);
  static void 遮罩立即隐藏(节点* 遮罩);
  // 强调一下：先回到静止的样子，连着触发也不走样。
  static void 弹一下(节点* 物, float 幅, float 秒, int 振动 = 8, float 弹性 = 0.9f);
  static void 闪一下(图形* 画, 色彩 闪色, 色彩 原色, float 秒 = 0.6f);
  static void 滚动数字(文本标签* 文本, int 目标值, float 时长, bool 万格式);

  static 画布组* 确保画布组(节点* 面板);
  static float 取基缩放(节点* 面板, float 显式基 = -1);  // 面板静止时的缩放，适配之后未必是 1
};
