/*
 * Declares the rotation zone component: bound nodes and breathing settings in the field table,
 * with display state and two tween handles kept private.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../platform/补间.hpp"

class 图像;
class 文本标签;

// 拖着物品经过它，物品就转一个方向。只在拖动时出现，缓缓明灭。
class 旋转区块逻辑 : public 组件 {
public:
  void 播放旋转反馈();

  句柄<图像> 底图;
  句柄<文本标签> 文字;
  float 呼吸透明度 = 0.55f;
  float 呼吸秒 = 0.7f;
  字段表(底图, 文字, 呼吸透明度, 呼吸秒)

protected:
  void 启用时() override;
  void 每帧() override;
  void 停用时() override;

private:
  void 切换显示(bool 显示);

  bool 上次显示 = false;
  float 基础透明度 = 0.92f;
  补间句柄 呼吸补间, 弹跳补间;
};
