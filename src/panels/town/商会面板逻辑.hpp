/*
 * Declares the merchant's shop. Restocking fills the player's list of goods and then runs
 * automatic purchases; the counter shows that list through type and realm filters. The automatic
 * list is edited in an area of its own.
 */
#pragma once
#include "../../platform/资源.hpp"
#include "../../platform/组件.hpp"
#include "../../ui/看行李.hpp"
#include <vector>

class 列表行逻辑;
class 按钮;
class 文本标签;
class 物品配置;
class 玩家数据;
class 简易下拉框逻辑;

// 商会：城里的杂货店。每次探险回来都进新货；标记过的货一到，就先替玩家买下。
class 商会面板逻辑 : public 组件, public 看行李 {
public:
  static constexpr const char* 采购文书名 = "帝国采购文书";  // 免费的次数用完了，凭它再进一次货

  // ---- 进货（商会面板逻辑_进货.cpp）----
  void 刷新商品();
  // Works on the goods currently in stock, so it has to follow restocking.
  void 执行自动采购();
  std::vector<const 物品配置*> 获取随机池商品() const;
  // Unlike the random pool, this includes 必需商品 and drops whatever lies above the player's realm.
  std::vector<const 物品配置*> 获取当前阶段可刷新商品() const;  // 这一境界里进得到的
  bool 是自动采购(const 物品配置* 物品) const;

  // ---- 柜台 ----
  void 刷新商品显示();
  void 手动刷新();
  void 切换分类(int 类型);  // 物品类型；0 = 全部
  void 切换境界(int 境界);  // 0 = 全部
  void 购买(const 物品配置* 物品, 列表行逻辑* 行);
  void 关闭();
  // Any change in luggage redraws the counter's money and documents.
  void 行李变了() override { 刷新柜台(); }

  // ---- 自动采购 ----
  void 打开自动采购();
  void 关闭自动采购();
  void 切换自动采购(const 物品配置* 物品);

  std::vector<const 物品配置*> 必需商品;    // 每次进货都有；写几遍就有几件
  std::vector<const 物品配置*> 随机商品池;
  句柄<文本标签> 金币文本, 文书数量文本, 自动采购已选文本;
  句柄<按钮> 刷新按钮;
  句柄<简易下拉框逻辑> 商品境界下拉;
  句柄<节点> 商品列表, 空提示, 自动采购区, 自动采购列表;
  句柄<列表行逻辑> 商品行模板, 自动采购行模板;
  字段表(必需商品, 随机商品池, 金币文本, 文书数量文本, 自动采购已选文本, 刷新按钮, 商品境界下拉, 商品列表, 空提示, 自动采购区, 自动采购列表,
      商品行模板, 自动采购行模板)
  操作表(手动刷新, 切换分类, 切换境界, 关闭, 打开自动采购, 关闭自动采购)

protected:
  void 启用时() override;

private:
  static void 随机添加商品(const std::vector<const 物品配置*>& 池, int 次数);
  void 初始化下拉框();
  bool 合乎筛选(const 物品配置& 物品) const;
  void 筛选变了();
  void 刷新柜台();  // 进货、买卖之后：钱、文书、按钮上的价
  void 刷新自动采购列表();
  void 更新自动采购已选文本();

  // Both filters start at 0, which lets everything through.
  int _当前商品类型 = 0, _当前商品境界 = 0;
  bool _已初始化 = false;  // 玩家来过
  bool _自动采购有改动 = false;
};
