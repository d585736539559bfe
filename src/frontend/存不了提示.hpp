/*
 * Declares the title notice and the label it writes to.
 */
#pragma once
#include "../platform/组件.hpp"

class 文本标签;

// 标题上的一句话：存档与设置留不下来时说明是哪个目录，平时藏着。
class 存不了提示 : public 组件 {
public:
  句柄<文本标签> 说明;
  字段表(说明)

protected:
  void 创建时() override;
};
