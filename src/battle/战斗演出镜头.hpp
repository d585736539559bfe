/*
 * Shakes and zooms the battle picture around a base offset and scale noted at creation. Shake and
 * zoom have separate coroutine handles, so each can be tracked on its own, and disabling the
 * component restores the picture.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/协程.hpp"
#include "../platform/组件.hpp"

// 移动和缩放战斗画面：震动、入场推近、施法时略微放大。走真实时间，不受战斗节奏与顿帧影响。
class 战斗演出镜头 : public 组件 {
public:
  float 默认震动幅度 = 14;
  float 默认震动时长 = 0.16f;
  float 震动频率 = 32;
  float 普通战入场起点缩放 = 0.97f;
  float BOSS战入场起点缩放 = 0.9f;
  float 入场推近时长 = 0.32f;
  float 入场过冲峰值 = 1.02f;
  float 施法推近缩放 = 1.03f;
  float 施法推近时长 = 0.18f;
  句柄<节点> 目标;  // 空 = 本节点
  字段表(默认震动幅度, 默认震动时长, 震动频率, 普通战入场起点缩放, BOSS战入场起点缩放, 入场推近时长, 入场过冲峰值, 施法推近缩放, 施法推近时长, 目标)

  static 战斗演出镜头* 获取或挂载(节点* 根);
  void 屏幕震动(float 幅度, float 时长);  // 不大于 0 的取默认；重新开始进行中的震动
  void 入场推近(bool 是BOSS战);
  void 施法推近(bool 推近);
  void 复位();
  // Looks at the zoom handle alone; a running shake does not count.
  bool 推近中() const { return 缩放协程.进行中(); }

protected:
  void 创建时() override { 记录基础(); }
  void 停用时() override { 复位(); }  // 隐藏会打断过程：不把画面留在半路

private:
  void 记录基础();
  void 设置缩放(float 倍率);
  void 设置偏移(向量2 偏移);
  协程 震动过程(float 幅度, float 时长);
  协程 入场过程(float 起点);
  协程 施法过程(float 终点);

  向量2 基础偏移Min, 基础偏移Max;
  float 基础缩放 = 1;
  float 当前缩放倍率 = 1;
  bool 已记录基础 = false;
  协程句柄 震动协程, 缩放协程;
};
