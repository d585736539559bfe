/*
 * Declares the dungeon merchant's panel, with a greeting page, a buying page and a selling page.
 * Opening hands over the merchant's state, the items put up for sale and a callback for closing.
 * It also listens for luggage changes.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../ui/唯一面板.hpp"
#include "../../ui/看行李.hpp"
#include <functional>
#include <memory>
#include <vector>

class 列表行逻辑;
class 容器类;
class 文本标签;
class 物品实例;
struct 商人节点状态;
struct 商人货品;

// 迷宫里的商人：看看好货，卖点宝贝。买到的直接进背包，货架与没卖掉的东西留在那一格。
class 迷宫商人面板逻辑 : public 唯一面板<迷宫商人面板逻辑>, public 看行李 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  static constexpr float 收购价倍率 = 0.6f;

  // 状态与暂存当场被改动；无论怎样收起，关闭后回调只跑一次。
  void 打开迷宫商人面板(std::shared_ptr<商人节点状态> 商人状态, const 物品表& 出售暂存, std::function<void()> 关闭后回调);
  void 显示页面(int 页);  // 0 招呼、1 购买、2 出售
  void 尝试购买(const std::shared_ptr<商人货品>& 货);
  void 点击出售();
  void 关闭迷宫商人面板();
  void 行李变了() override;

  句柄<节点> 菜单页, 购买页, 出售页, 货架内容, 空货提示, 内嵌背包面板;
  句柄<文本标签> 金币文本;
  句柄<列表行逻辑> 商人货行模板;
  句柄<容器类> 出售容器;
  字段表(菜单页, 购买页, 出售页, 货架内容, 空货提示, 内嵌背包面板, 金币文本, 商人货行模板, 出售容器)
  操作表(显示页面, 点击出售, 关闭迷宫商人面板)

protected:
  void 停用时() override;

private:
  void 刷新货架();
  void 收尾关闭();

  // Shared ownership keeps the merchant's state alive for as long as the panel holds it.
  std::shared_ptr<商人节点状态> 当前商人;
  物品表 出售暂存;
  std::function<void()> 关闭回调;
  std::vector<句柄<容器类>> 背包袋容器;
};
