/*
 * Declares a batch list row: one icon and two labels, filled together.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <string>

class 图像;
class 文本标签;
struct 精灵;

// 批量处理里的一件物品与它换来的东西。
class 批量处理行逻辑 : public 组件 {
public:
  void 初始化(const 精灵* 图, const std::string& 名称, const std::string& 产出);

  句柄<图像> 图标;
  句柄<文本标签> 名称文本, 产出文本;
  字段表(图标, 名称文本, 产出文本)
};
