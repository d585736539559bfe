#pragma once
#include "../../platform/组件.hpp"

class 人物数据;

// 一个人物的皮肤：预览、购买、换上。
class 服装面板逻辑 : public 组件 {
public:
  void 打开(人物数据* /*人物*/) {}  // 为空时是主角
};
