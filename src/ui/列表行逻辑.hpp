/*
 * Declares one list row whose parts are filled through separate setters, so a list calls just
 * those it needs. The texts beside the name and the button are marked optional, while the icon
 * cell and the name are not.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/组件.hpp"
#include <functional>
#include <string>

class 按钮;
class 文本标签;
class 物品实例;
class 物品格逻辑;
class 物品配置;
struct 精灵;

// 一行：带品质的图、名称、一两行说明；右边是状态、价钱、按钮，用到的才显示。
class 列表行逻辑 : public 组件 {
public:
  void 设物品(const 物品实例* 物, int 数 = 1);  // 图与带品质颜色的名称
  void 设物品(const 物品配置* 配置, int 品阶 = 0, int 数 = 1);
  void 设图(const 精灵* 图, int 品阶 = 0, int 数 = 1);
  void 设名称(const std::string& 文);
  void 设说明(const std::string& 文);  // 太长会折成两行
  void 设状态(const std::string& 文, 色彩 色 = {0.6f, 0.63f, 0.71f, 1});
  void 设价格(int 金币, bool 买得起 = true);
  void 设按钮(const std::string& 文, std::function<void()> 动作 = {}, bool 可以 = true);
  void 比价(int 价, int 有多少);  // 买不起的，按钮上的字是红的
  static void 各行比价(const 节点* 列表, int 有多少);  // 花掉一些之后

  句柄<物品格逻辑> 图标格;
  句柄<文本标签> 名称文本, 说明文本, 状态文本, 价格文本;
  句柄<按钮> 行按钮;
  字段表(图标格, 名称文本, 说明文本, 状态文本, 价格文本, 行按钮)
  可缺(说明文本, 状态文本, 价格文本, 行按钮)  // 自己拼的行只写用得到的

private:
  // Kept as a member so that a price can outlive the call that set it.
  int 按钮价 = 0;
};
