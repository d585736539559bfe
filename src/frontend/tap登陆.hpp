/*
 * Declares the sign-in component and two title buttons. One holds a handle to the component and
 * goes through its checks; the other needs no platform account.
 */
#pragma once
#include "../platform/任务.hpp"
#include "../platform/组件.hpp"

// 标题上的登录：查明平台账号，没有就请玩家登录，再过实名认证；都好了，进入的按钮才打开存档面板。
// 平台的答复可能在场景换掉之后才来：那时什么也不做。
class tap登陆 : public 组件 {
public:
  void OnTapLoginButtonClick();
  任务<> StartCheckCompliance();
  void 进入游戏();
  void EnterGame();

  操作表(OnTapLoginButtonClick, 进入游戏)
  字段表()

protected:
  void 开始时() override;

private:
  任务<> 启动流程();
  任务<> 登录();
  任务<> 进入();
  // True from the start of a login until its outcome is known.
  bool 正在登录 = false;
};

// 进入游戏的按钮：经过平台登录。
class tap登录按钮 : public 组件 {
public:
  句柄<tap登陆> 登录入口;
  字段表(登录入口)
  void 点击();
  操作表(点击)
};

// 不经过平台，直接打开存档面板。游戏里没有一处摆着它：标题上用的是 tap登录按钮。
class 本地开始按钮 : public 组件 {
public:
  字段表()
  void 点击();
  操作表(点击)
};
