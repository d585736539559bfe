/*
 * Declares one row of the fish book, filled through 初始化 with a fish and whether it has been
 * caught, with pictures chosen by size and grade.
 */
#pragma once
#include "../data/鱼配置.hpp"
#include "../platform/组件.hpp"

class 图像;
class 文本标签;

// 图鉴里的一种鱼。没钓到过的只有一道影子。
class 鱼图鉴行逻辑 : public 组件 {
public:
  句柄<图像> 背景图, 鱼图标, 尺寸图标;
  句柄<文本标签> 名称文本, 尺寸文本;
  const 精灵 *小鱼图标 = nullptr, *中鱼图标 = nullptr, *大鱼图标 = nullptr;  // 空 = 用钓鱼配置里的
  const 精灵 *绿背景 = nullptr, *蓝背景 = nullptr, *紫背景 = nullptr, *金背景 = nullptr, *红背景 = nullptr;
  字段表(背景图, 鱼图标, 尺寸图标, 名称文本, 尺寸文本, 小鱼图标, 中鱼图标, 大鱼图标, 绿背景, 蓝背景, 紫背景, 金背景, 红背景)

  void 初始化(const 鱼配置& 鱼, bool 钓到过);
  const 精灵* 取尺寸图标(int 尺寸档) const;
  const 精灵* 取品阶背景(int 品阶) const;
};
