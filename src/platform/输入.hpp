#pragma once
#include "几何.hpp"
#include <cstdint>
#include <string_view>

// 窗口把收到的原始输入交到这里，下一帧的输入阶段按先后派发；模拟指针走的是同一条路。
// 坐标是屏幕像素，原点左下，已减去黑边，可以落在画面之外。
namespace 输入 {
void 鼠标移到(向量2 点);
void 鼠标按下(向量2 点);  // 只管左键
void 鼠标抬起(向量2 点);
void 滚轮(向量2 点, float 量);  // 向上为正

// 指头是窗口系统给的编号。不要让窗口系统把触摸再当作鼠标送一遍。
void 触摸按下(int64_t 指头, 向量2 点);
void 触摸移到(int64_t 指头, 向量2 点);
void 触摸抬起(int64_t 指头, 向量2 点);
void 全部抬起();  // 窗口失去焦点、开始换场景时：按着的都作废，不算点击，也不放下拖着的东西

enum class 键 { 退格, 回车, 取消 };
void 文字(std::string_view 文);  // 已经确定的
void 组字(std::string_view 文);  // 输入法尚未确定的部分；空 = 没有
void 按键(键 哪个);

// 输入框得到、失去焦点时，由窗口打开、关上输入法；光标处（屏幕像素）用来放候选框。
bool 登记输入法(void (*动作)(bool 开, 矩形 光标处));
}  // namespace 输入
