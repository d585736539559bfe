/*
 * Declares the base behaviour of small windows: 弹出 builds one from a template, and both closing
 * calls go through 退场, differing only in whether the node is hidden or destroyed at the end.
 */
#pragma once
#include "../platform/节点.hpp"
#include <functional>
#include <string>

// 浮在面板之上的小窗的举止：一出现就进场，暗幕随着淡入，收起时一同淡出。
class 小窗 : public 组件 {
public:
  // 用模板弹出一个，放在面板层最上。造不出来时记下原因（写空的就不说），答空。
  template <class 逻辑> static 逻辑* 弹出(const std::string& 模板路径, const std::string& 没有界面, const std::string& 没有模板) {
    节点* 新 = 造(模板路径, 没有界面, 没有模板);
    auto* 有 = 新 ? 新->取<逻辑>() : nullptr;
    // A template without the wanted component is destroyed at once, so no ownerless window stays
    // on screen.
    if (新 && !有) 新->销毁();
    return 有;
  }

  void 收起() { 退场(false); }       // 淡出之后隐藏
  void 收起并销毁() { 退场(true); }

  句柄<节点> 框;
  句柄<节点> 背景按钮;  // 全屏的暗幕。点在外面要收起的，给它绑上 点击
  字段表(框, 背景按钮)
  操作表(收起, 收起并销毁)

protected:
  void 启用时() override;
  void 停用时() override;

private:
  void 退场(bool 销毁);
  static 节点* 造(const std::string& 模板路径, const std::string& 没有界面, const std::string& 没有模板);
  float 幕浓 = -1;  // 暗幕静止时的透明度
  std::function<void()> 退完;  // 正在退场；退到一半就看不见了也要做
};
