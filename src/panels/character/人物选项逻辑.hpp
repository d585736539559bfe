/*
 * Represents one picker row, set up from either a team member or a battle unit.
 */
#pragma once
#include "../../platform/组件.hpp"

class 人物数据;
class 图像;
class 战斗属性;
class 文本标签;

// 挑选时的一行：立绘、名字、生命魔力、死活。
class 人物选项逻辑 : public 组件 {
public:
  void 初始化(人物数据* 新人物);
  void 初始化(const 战斗属性* 单位);

  句柄<人物数据> 人物;  // 战斗单位的行没有
  句柄<图像> 立绘图像;
  句柄<文本标签> 名称文本, 属性文本, 状态文本;
  字段表(立绘图像, 名称文本, 属性文本, 状态文本)
};
