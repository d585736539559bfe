/*
 * Declares the guild desk: commissions on one page, a points shop on the other. Player actions
 * take a commission or an item, and separate refresh steps redraw the header, the commissions and
 * the goods.
 */
#pragma once
#include "../../platform/资源.hpp"
#include "../../platform/组件.hpp"
#include <memory>
#include <vector>

class 列表行逻辑;
class 图像;
class 按钮;
class 文本标签;
class 物品配置;
struct 公会任务记录;

// 冒险者公会：接委托、用积分买东西、升等级。规则在 公会管理器。
class 公会面板逻辑 : public 组件 {
public:
  using 委托 = std::shared_ptr<公会任务记录>;

  void 刷新();
  void 接取(const 委托& 任务);
  void 放弃(const 委托& 任务);
  void 提交收购(const 委托& 任务);
  void 购买(const 物品配置* 物品);
  void 升级();
  void 手动刷新();
  void 显示页(int 页);  // 0 委托，1 商店
  void 打开积分广告();
  void 关闭();

  句柄<文本标签> 积分文本, 等级文本, 升级文字, 已接标题;
  句柄<图像> 等级图标;
  // Order matters, because the guild level picks the entry.
  std::vector<const 精灵*> 等级图标表;  // 依等级的次序
  句柄<按钮> 升级按钮, 刷新按钮;
  句柄<节点> 可接任务列表, 已接任务列表, 商品列表, 已接空提示, 任务空提示, 商品空提示;
  // One template row for each of the three lists.
  句柄<列表行逻辑> 任务行模板, 已接行模板, 商品行模板;
  字段表(积分文本, 等级文本, 升级文字, 已接标题, 等级图标, 等级图标表, 升级按钮, 刷新按钮, 可接任务列表, 已接任务列表, 商品列表,
      已接空提示, 任务空提示, 商品空提示, 任务行模板, 已接行模板, 商品行模板)
  操作表(升级, 手动刷新, 显示页, 打开积分广告, 关闭)

protected:
  void 启用时() override;
  void 停用时() override;

private:
  void 已接的变了();
  void 刷新顶部();
  void 刷新任务区();
  void 刷新商品区();

  int 听发奖 = 0;
};
