/*
 * Declares the result window and the static handle that limits it to one.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <string>

class 文本标签;

// 一锅做好之后，说明吃下去得到了什么。
class 烹饪结算弹窗逻辑 : public 组件 {
public:
  static inline 句柄<烹饪结算弹窗逻辑> 当前;
  // 已有一个开着时也答 真，不改它；答 假 时由调用者另外告诉玩家。
  static bool 弹出(const std::string& 标题, const std::string& 内容, const std::string& 确定文字);
  void 确定点击();

  句柄<文本标签> 标题文本, 内容文本, 确定按钮文字;
  字段表(标题文本, 内容文本, 确定按钮文字)
  操作表(确定点击)

protected:
  void 启用时() override {
    // The first enabled instance takes the slot; later ones leave it.
    if (!当前) 当前 = this;
  }
};
