/*
 * Declares a requirement row with its two colours, one for met, one for unmet.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"

class 文本标签;
struct 转职需求行;

// 转职的一条要求与它的进度。
class 转职需求行逻辑 : public 组件 {
public:
  static constexpr 色彩 未达成色{1, 0.35f, 0.3f, 1}, 达成色{0.83f, 0.9f, 0.75f, 1};

  void 初始化(const 转职需求行& 要求);

  句柄<文本标签> 文本;
  字段表(文本)
};
