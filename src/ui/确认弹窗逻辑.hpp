/*
 * Declares the confirmation box: a static call opens it, and its two buttons both end in 关闭 with a
 * different flag. The callbacks belong to the instance.
 */
#pragma once
#include "../platform/组件.hpp"
#include <functional>
#include <string>

class 文本标签;
class 按钮;

// 全游戏共用的两钮确认框，同时至多一个。
class 确认弹窗逻辑 : public 组件 {
public:
  static 句柄<确认弹窗逻辑> 当前;

  // 已有一个开着时忽略这次请求。弹不出来（没有界面、没有模板）时直接执行确认。
  static void 弹出(const std::string& 标题, const std::string& 内容, std::function<void()> 确认回调,
                   const std::string& 确认文字 = {}, std::function<void()> 取消回调 = {},
                   const std::string& 取消文字 = {});

  bool 等到答 = false;  // 情形变了也不收回
  void 确认点击() { 关闭(true); }
  void 取消点击() { 关闭(false); }

  句柄<文本标签> 标题文本, 内容文本;
  句柄<按钮> 确认按钮, 取消按钮;
  句柄<文本标签> 确认按钮文字, 取消按钮文字;
  字段表(标题文本, 内容文本, 确认按钮, 取消按钮, 确认按钮文字, 取消按钮文字)
  操作表(确认点击, 取消点击)

protected:
  void 启用时() override;
  void 停用时() override {
    // The check keeps a box that does not hold the slot from clearing another's.
    if (当前 == this) 当前 = nullptr;  // 藏起来的不再挡着别的提问
  }

private:
  void 关闭(bool 确认);

  std::function<void()> _确认回调, _取消回调;
  bool _已关闭 = false;
};
