/*
 * Shows one base attribute. The row keeps its panel and the attribute's name, so 刷新显示 needs no
 * arguments.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <string>

class 人物属性面板逻辑;
class 图像;
class 按钮;
class 文本标签;
class 长按重复;

// 一项基础属性：连同加成的数值，与花自由点的加号。
class 属性行逻辑 : public 组件 {
public:
  static constexpr std::string_view 增幅颜色 = "#8FD08F";

  void 初始化(人物属性面板逻辑* 新面板, const std::string& 新属性名);
  void 刷新显示();

  句柄<文本标签> 名称文本, 数值文本;
  句柄<图像> 图标;
  句柄<按钮> 加点按钮, 查看按钮;
  句柄<长按重复> 长按组件;
  字段表(名称文本, 数值文本, 图标, 加点按钮, 查看按钮, 长按组件)

private:
  bool 可否加点() const;

  句柄<人物属性面板逻辑> 面板;
  std::string 属性名;
};
