/*
 * Declares the recipe cell. 初始化 binds recipe and click together; the selection frame is switched
 * separately by the caller.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <functional>

class 图像;
class 按钮;
class 文本标签;
class 配方配置;

// 锻造面板里的一张配方：做得成什么；材料不够的暗着。
class 装备配方格子逻辑 : public 组件 {
public:
  void 初始化(const 配方配置* 配方, std::function<void()> 点击时);
  void 设置选中(bool 选中);

  const 配方配置* 配方 = nullptr;
  句柄<图像> 装备图;
  句柄<文本标签> 装备名称;
  句柄<节点> 选中框;
  句柄<按钮> 点击按钮;
  字段表(装备图, 装备名称, 选中框, 点击按钮)

private:
  void 刷新材料状态();
};
