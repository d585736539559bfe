#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"

class 人物数据;

// 出发之前排定出战的队员。
class 编队面板逻辑 : public 组件 {
public:
  static 列表<句柄<人物数据>> 读取上次编队();  // 上次确认的编队里还在的人；只读
};
