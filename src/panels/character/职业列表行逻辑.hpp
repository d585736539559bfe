/*
 * Declares a row tied to one panel and one profession; the profession pointer is borrowed and
 * starts null.
 */
#pragma once
#include "../../platform/组件.hpp"

class 人物属性面板逻辑;
class 图像;
class 按钮;
class 文本标签;
class 职业配置;

// 转职页左边的一个职业：还没解锁、有了几级，还是正用着。
class 职业列表行逻辑 : public 组件 {
public:
  void 初始化(人物属性面板逻辑* 新面板, const 职业配置* 新职业);
  void 刷新状态();

  句柄<图像> 底色;
  句柄<文本标签> 名称文本, 阶级文本, 状态文本;
  句柄<::按钮> 按钮;
  字段表(底色, 名称文本, 阶级文本, 状态文本, 按钮)

private:
  句柄<人物属性面板逻辑> 面板;
  const 职业配置* 职业 = nullptr;
};
