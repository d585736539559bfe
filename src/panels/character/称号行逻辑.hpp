/*
 * Represents a row for one owned title, with colours for worn and not worn.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"

class 人物属性面板逻辑;
class 图像;
class 按钮;
class 文本标签;
struct 称号行;

// 一个拥有的称号：效果、来处、谁戴着它。
class 称号行逻辑 : public 组件 {
public:
  static constexpr 色彩 已装备底色{0.74f, 0.55f, 0.18f, 0.32f}, 默认底色{0, 0, 0, 0.25f};

  void 初始化(人物属性面板逻辑* 面板, const 称号行* 称号);

  句柄<图像> 底色;
  句柄<文本标签> 名称文本, 效果文本, 条件文本, 状态文本;
  // The member takes the class's name, so the type needs the leading ::.
  句柄<::按钮> 按钮;
  字段表(底色, 名称文本, 效果文本, 条件文本, 状态文本, 按钮)
};
