#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"

struct 精灵;

// 决定一条飘字怎样出现、怎样飞走。
枚举(飘字样式, 伤害, 暴击, 弱点, 治疗, 护盾, 魔力, 闪避, 格挡, 提示, 被控)

// 战斗中从格子上跳出来的数字与词。走真实时间：倍速不会让它们看不清。
class 战斗飘字层 : public 组件 {
public:
  void 显示飘字(std::string 内容, 色彩 颜色, int 字号, const 节点& 槽, 飘字样式 样式, const 精灵* 图标 = nullptr);
  void 清空全部飘字();

  字段表()
};
