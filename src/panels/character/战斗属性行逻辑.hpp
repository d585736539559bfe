/*
 * Represents a name and value row whose value can be refreshed alone.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <string>

class 人物属性面板逻辑;
class 按钮;
class 文本标签;

// 一项战斗属性；点它看说明。
class 战斗属性行逻辑 : public 组件 {
public:
  void 初始化(人物属性面板逻辑* 面板, const std::string& 名称, const std::string& 值);
  void 刷新数值(const std::string& 值);

  句柄<文本标签> 名称文本, 值文本;
  句柄<按钮> 查看按钮;
  字段表(名称文本, 值文本, 查看按钮)
};
