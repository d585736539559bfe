/*
 * Each function tests its target pointer and forwards to that object's own method, or does
 * nothing.
 */
#include "若有.hpp"
#include "图像.hpp"
#include "控件.hpp"
#include "文本标签.hpp"
#include "节点.hpp"

void 若有::设文本(文本标签* 签, std::string 文) {
  if (签) 签->设文本(std::move(文));
}
void 若有::设精灵(图像* 画, const 精灵* 图) {
  if (画) 画->设精灵(图);
}
void 若有::设颜色(图形* 画, 色彩 色) {
  if (画) 画->设颜色(色);
}
void 若有::设可交互(控件* 件, bool 可) {
  if (件) 件->设可交互(可);
}
void 若有::设做得成(控件* 件, bool 成) {
  if (件) 件->设做得成(成);
}
void 若有::点击时(按钮* 钮, std::function<void()> 动作) {
  if (钮) 钮->点击.只听(std::move(动作));
}
void 若有::显示(节点* 物, bool 开) {
  if (物) 物->显示(开);
}
void 若有::显示(组件* 件, bool 开) {
  // 件 must already be attached, since 本节点 is null before that.
  if (件) 件->本节点()->显示(开);
}
