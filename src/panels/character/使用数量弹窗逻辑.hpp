/*
 * Lets the player choose how many uses to spend, with the number kept between 1 and _最大数量.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <functional>
#include <memory>
#include <string>

class 按钮;
class 文本标签;
class 物品实例;

// 一次用几个：最多用到手上所有的次数。同时至多一个。
class 使用数量弹窗逻辑 : public 组件 {
public:
  static inline 句柄<使用数量弹窗逻辑> 当前;
  // 已有一个开着、或造不出来时为空。
  static 使用数量弹窗逻辑* 打开(const std::shared_ptr<物品实例>& 物品, const std::string& 标题, std::function<void(int)> 确认回调);

  void 点最小();
  void 点减一();
  void 点加一();
  void 点最大();
  void 点使用();
  void 点关闭() { 关闭(); }
  void 关闭();

  句柄<文本标签> 标题文本, 数量文本;
  句柄<按钮> 最小按钮, 减一按钮, 加一按钮, 最大按钮, 使用按钮, 关闭按钮, 背景按钮;
  字段表(标题文本, 数量文本, 最小按钮, 减一按钮, 加一按钮, 最大按钮, 使用按钮, 关闭按钮, 背景按钮)
  操作表(点最小, 点减一, 点加一, 点最大, 点使用, 点关闭)

protected:
  void 启用时() override {
    // An instance already recorded is not replaced, so a second one enabling itself leaves 当前
    // alone.
    if (!当前) 当前 = this;
  }

private:
  void 设数量(int 数);
  int _数量 = 1, _最大数量 = 1;
  std::function<void(int)> _确认回调;
};
