/*
 * Declares a clickable skill row; 初始化 supplies both its text and its click action.
 */
#pragma once
#include "../../platform/组件.hpp"

class 人物属性面板逻辑;
class 图像;
class 按钮;
class 技能配置;
class 文本标签;

// 一个职业能学的一个技能；点开详情，在那里学会它。
class 转职技能行逻辑 : public 组件 {
public:
  void 初始化(人物属性面板逻辑* 面板, const 技能配置* 技能);

  句柄<文本标签> 文本;
  句柄<图像> 属性图标;
  句柄<::按钮> 按钮;
  字段表(文本, 属性图标, 按钮)
};
