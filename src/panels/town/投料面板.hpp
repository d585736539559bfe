/*
 * Declares the shared base of panels that collect items and confirm them. A derived class supplies
 * the grid, and disabling the panel drops both callback and table.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include <functional>
#include <memory>
#include <string>

class 容器类;
class 文本标签;
class 物品实例;

// 一片格子、一个确认：放进去的东西交给打开它的人。炼金与献祭共用。
// 给它的表当场被改动：没有确认就关上时，放进去的仍在里面。
class 投料面板 : public 组件 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  using 动作 = std::function<void(物品表)>;

  句柄<文本标签> 标题文本, 介绍文本;
  字段表(标题文本, 介绍文本)

protected:
  virtual 容器类* 格子() const = 0;
  void 打开(const std::string& 标题, const std::string& 介绍, const 物品表& 内容, 动作 确认时);
  void 确认(const std::string& 空提示, const char* 音效);
  void 关闭();
  void 停用时() override { 放手(); }

private:
  void 放手();
  动作 确认回调;
};
