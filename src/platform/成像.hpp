/*
 * Declares the step that records the scene as commands and reports whether anything changed.
 */
#pragma once
#include "光栅.hpp"

class 地图相机;
class 画序;

// 把场景变成一串画令：画布按次序，其下按层级；画布组的透明度、遮罩、渲染层都在这里生效。
class 成像 {
public:
  // 自上次以来没有任何变化时答 假，各令 不变。
  static bool 更新();
  static const std::vector<画令>& 各令();
  static 像素图 拍照();  // 现在的画面，与窗口无关

private:
  static void 拍(地图相机& 机, const 画序& 序);
};
