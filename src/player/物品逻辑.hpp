/*
 * The view of one item in a grid, tying the shared item to its picture and badge.
 */
#pragma once
#include "../platform/组件.hpp"
#include <memory>
#include <string>

class 图像;
class 文本标签;
class 物品实例;
class 物品配置;
struct 精灵;

// 格子里的一件物品：图片，以及说明它是什么、谁需要它的角标。
class 物品逻辑 : public 组件 {
public:
  // Not in the field list, so it must be assigned in code before 画出, which reads it without a
  // check.
  std::shared_ptr<物品实例> wp;
  句柄<图像> 物品图标;
  句柄<节点> 任务所需;
  句柄<文本标签> 任务所需文字;
  字段表(物品图标, 任务所需, 任务所需文字)

  void 画出(int 单格大小, const 精灵* 未揭示);  // 还没揭示的，画成 未揭示
  void 刷新任务所需角标();
  static std::string 取角标短名(const 物品配置* 配置);
  static std::string 晶片短名(const std::string& 物品名);  // 去掉 "魔导晶片-"
};
