/*
 * Pairs plain entries, gathered by a static call that needs no panel, with a component that lists
 * them as rows and shows one entry's text in a box of its own.
 */
#pragma once
#include "../../platform/组件.hpp"

class 文本标签;

// 缠着或护着全队的一样东西。
struct 全局BUFF条目 {
  // 回合 is text rather than a number, so it can carry wording as well as a count.
  std::string 名称, 回合, 说明;
  bool 减益 = false;
  std::string 短 = {};  // 一行挤不下时，代替 回合
};

class 全局BUFF行 : public 组件 {
public:
  句柄<文本标签> 名称, 回合;
  字段表(名称, 回合)
};

// 全队身上有什么：副本全局的状态、疲劳的减益、隐身，以及这个副本的机制。点一行看说明。
class 全局BUFF面板 : public 组件 {
public:
  句柄<节点> 全局BUFF列表;
  句柄<全局BUFF行> 全局BUFF行模板;
  句柄<节点> BUFF说明框;
  句柄<文本标签> BUFF说明标题, BUFF说明信息, BUFF说明文本;
  字段表(全局BUFF列表, 全局BUFF行模板, BUFF说明框, BUFF说明标题, BUFF说明信息, BUFF说明文本)

  static std::vector<全局BUFF条目> 各条目();  // 此刻的；不在探险中时为空
  void 显示BUFF说明(const 全局BUFF条目& 条目);
  void 隐藏BUFF说明();
  操作表(隐藏BUFF说明)

protected:
  void 创建时() override;
  void 销毁时() override;

private:
  void 重画();
  int 变化号 = 0;
};
