/*
 * Declares setters that tolerate null targets, so panels need no checks of their own. Forward
 * declarations are enough here, which keeps the control headers out of its includers.
 */
#pragma once
#include "对象.hpp"
#include <functional>
#include <string>

class 图像;
class 图形;
class 按钮;
class 控件;
class 文本标签;
class 节点;
class 组件;
struct 精灵;
struct 色彩;

// 面板所指的文字、图片、按钮都可能没有。缺了就跳过这一步，其余照常：
//   若有::设文本(标题, "商会");  若有::显示(空提示, 各货.空());
namespace 若有 {
void 设文本(文本标签* 签, std::string 文);
void 设精灵(图像* 画, const 精灵* 图);
void 设颜色(图形* 画, 色彩 色);
void 设可交互(控件* 件, bool 可);
void 设做得成(控件* 件, bool 成);
void 点击时(按钮* 钮, std::function<void()> 动作);  // 先前由代码加的都去掉，只留这一个
void 显示(节点* 物, bool 开 = true);
void 显示(组件* 件, bool 开 = true);  // 它所在的节点
}  // namespace 若有
