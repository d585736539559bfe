/*
 * Represents a row showing one skin.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include <functional>
#include <string>

class 图像;
class 按钮;
class 文本标签;
struct 皮肤项;

// 一张可以换上的立绘。
class 皮肤行逻辑 : public 组件 {
public:
  void 应用(const 皮肤项& 项, 色彩 底色, bool 穿着, const std::string& 状态, std::function<void()> 选中);

  句柄<图像> 底图, 缩略图;
  句柄<文本标签> 名称文本, 说明文本, 状态文本;
  句柄<节点> 穿着框;
  // The leading :: is needed because the member has the same name as the class.
  句柄<::按钮> 按钮;
  字段表(底图, 缩略图, 名称文本, 说明文本, 状态文本, 穿着框, 按钮)
};
