/*
 * Declares the component behind the shared press feedback. It remembers the button being pressed,
 * where the press began, and for the buttons in motion their original scale and running tween, so
 * that shrinking and rebounding work from one resting size.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/补间.hpp"
#include "../platform/组件.hpp"
#include <map>

class 按钮;

// 全游戏的按钮一按就缩、一松就弹，不必逐个设置。只看指针，从不吞掉点击。
class 全局按钮反馈 : public 组件 {
public:
  static constexpr float 按下比例 = 0.95f;
  static constexpr float 按下时长 = 0.07f;
  static constexpr float 回弹时长 = 0.26f;
  static constexpr float 回弹过冲 = 3.2f;
  static constexpr float 拖拽取消距离 = 24;  // 像素

  static void 自启动();

protected:
  void 每帧() override;

private:
  void 处理按下(向量2 点);
  void 处理松开();
  static bool 应当跳过(const 按钮& 钮);

  struct 缩着的 {
    向量2 原始缩放;  // 回弹途中又按下时，仍认最初的大小
    补间句柄 当前补间;
  };
  static 句柄<全局按钮反馈> _实例;
  std::map<句柄<节点>, 缩着的> 各按钮;  // 正在按下或回弹的
  句柄<节点> _当前按钮;
  向量2 _按下位置;
};
