/*
 * Declares the sacrifice panel, which adds a grid and its own hint and sound to the shared feeding
 * base.
 */
#pragma once
#include "../../ui/唯一面板.hpp"
#include "../../player/容器类.hpp"
#include "投料面板.hpp"

// 献祭祭坛：献上神要的那一类东西。
class 献祭面板逻辑 : public 唯一面板<献祭面板逻辑, 投料面板> {
public:
  // 容器类型 是祭坛所收的物品类型，0 都收。
  void 打开献祭面板(const std::string& 标题, int 容器类型, const std::string& 介绍, const 物品表& 贡品容器, 动作 回调);
  void 确认献祭() { 确认("请先拖入要献祭的物品", "瓷器音效"); }
  void 关闭献祭面板() { 关闭(); }

  句柄<容器类> 献祭容器;
  字段表继承(投料面板, 献祭容器)
  操作表(确认献祭, 关闭献祭面板)

protected:
  容器类* 格子() const override { return 献祭容器; }
};
