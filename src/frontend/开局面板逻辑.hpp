#pragma once
#include "../data/枚举.hpp"
#include "../platform/组件.hpp"

// 新游戏：选立绘、起名、回答一个问题。
class 开局面板逻辑 : public 组件 {
public:
  // 梦想天赋：创建主角时任选其一，天赋药剂也从中抽取。
  static constexpr std::array 梦想天赋表{天赋类型::力量本源, 天赋类型::商业头脑, 天赋类型::领导才能, 天赋类型::知识渴求, 天赋类型::共鸣羁绊};

  void 初始化();
};
