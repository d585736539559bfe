/*
 * Holds one body slot and the item worn there, and draws icon and grade frame from it. Setting an
 * item through 设装备 redraws too, and creation triggers a first draw. 部位 with 部位槽序号 forms the
 * address under which the panel looks the item up on a person.
 */
#pragma once
#include "../../data/枚举.hpp"
#include "../../platform/组件.hpp"
#include <memory>

class 图像;
class 物品实例;
struct 精灵;

// 装备面板上的一个格子：一个部位，以及穿在那里的那一件。
class 装备格子逻辑 : public 组件 {
public:
  std::shared_ptr<物品实例> 装备() const { return _装备; }
  void 设装备(std::shared_ptr<物品实例> 物);  // 连同重画
  bool 能否装备(const 物品实例* 物品) const;
  void 刷新显示();
  static bool 是双手武器(const 物品实例* 物品);

  ::装备部位 部位 = ::装备部位::头部;
  int 部位槽序号 = 0;  // 同一部位的第几格；由面板编号
  std::shared_ptr<物品实例> _装备;
  句柄<图像> 装备图标, 品质背景;
  const 精灵* 默认图标 = nullptr;
  const 精灵 *绿框 = nullptr, *蓝框 = nullptr, *紫框 = nullptr, *金框 = nullptr, *红框 = nullptr;
  字段表(部位, 装备图标, 品质背景, 默认图标, 绿框, 蓝框, 紫框, 金框, 红框)

protected:
  void 创建时() override { 刷新显示(); }

private:
  void 刷新品质背景();
  const 精灵* 取品阶框(int 品阶) const;
};
