/*
 * Declares the town's dungeon list and its entries. The list decides what is unlocked and each
 * entry keeps the result for its own click.
 */
#pragma once
#include "../../data/副本环境工具.hpp"
#include "../../platform/组件.hpp"

class 副本数据类;
class 副本详情面板逻辑;
class 图像;
class 按钮;

// 城镇里的副本列表：通关一个，下一个才开放；各条标着那里现在的季节。
class 副本面板逻辑 : public 组件 {
public:
  句柄<副本详情面板逻辑> 副本详情面板;
  字段表(副本详情面板)
  void 刷新解锁状态();
  void 关闭();
  操作表(关闭)

protected:
  void 启用时() override;
};

// 列表里的一条。副本的定义就放在它下面；没有定义的还不能去。
class 副本按钮逻辑 : public 组件 {
public:
  句柄<图像> 行内按钮图标, 环境图标;
  const 精灵 *未解锁图 = nullptr, *已解锁图 = nullptr;
  字段表(行内按钮图标, 环境图标, 未解锁图, 已解锁图)

  副本数据类* 副本数据() const;
  void 设置解锁状态(bool 解锁);
  void 设置环境(副本环境类型 环境);
  void 点击();
  操作表(点击)

private:
  // Locked until 设置解锁状态 says otherwise.
  bool 已解锁 = false;
};
