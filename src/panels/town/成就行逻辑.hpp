/*
 * Declares one achievement row, which ties a definition and its progress record to the widgets
 * that show them. The record may be null, since the panel passes on whatever its lookup found. The
 * row also keeps a handle to the panel that created it.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <memory>
#include <string>

class 图像;
class 成就配置;
class 成就面板逻辑;
class 按钮;
class 文本标签;
struct 成就记录;
struct 精灵;

// 一条成就：做到了多少，奖励什么，领没领。
class 成就行逻辑 : public 组件 {
public:
  void 初始化(const 成就配置* 配置, std::shared_ptr<成就记录> 记录, 成就面板逻辑* 面板);
  void 点击领取();
  static std::string 奖励行文本(const 成就配置* 配置);

  句柄<图像> 图标;
  句柄<文本标签> 名称文本, 描述文本, 奖励文本;
  句柄<按钮> 领取按钮;
  句柄<文本标签> 按钮文字, 奖励数量文本;
  句柄<节点> 奖励框;  // 有碎片可领时才显示
  句柄<图像> 按钮底图;
  const 精灵 *可领取图 = nullptr, *进行中图 = nullptr, *已领取图 = nullptr;
  字段表(图标, 名称文本, 描述文本, 奖励文本, 领取按钮, 按钮文字, 按钮底图, 奖励框, 奖励数量文本, 可领取图, 进行中图, 已领取图)
  操作表(点击领取)

private:
  void 显示领取状态();
  const 成就配置* _配置 = nullptr;
  std::shared_ptr<成就记录> _记录;
  句柄<成就面板逻辑> _面板;
};
