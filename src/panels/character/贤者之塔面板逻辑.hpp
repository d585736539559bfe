/*
 * Declares the shard exchange: a list of goods, filters for the crystals, and the purchase steps.
 * A good is described by one entry that stands for either an item or a sum of currency, so both
 * can go through the same buying path.
 */
#pragma once
#include "../../platform/资源.hpp"
#include "../../platform/组件.hpp"
#include "../../ui/看行李.hpp"
#include <vector>

class 下拉框;
class 列表行逻辑;
class 文本标签;
class 物品配置;
class 玩家数据;
class 职业配置;

// 一件珍品：若干件物品，或一笔余烬、神辉。
struct 珍品兑换条目 {
  static constexpr int 货币_余烬 = 1, 货币_神辉 = 2;

  // Takes precedence: once set, the entry is valid whatever the currency fields hold.
  const 物品配置* 物品 = nullptr;  // 写了它就是物品
  int 物品数量 = 1;
  // 0 is no currency, which makes an entry without an item invalid.
  int 货币类型 = 0;
  int 货币数量 = 1;
  const 精灵* 货币图标 = nullptr;
  int 价格 = 10;  // 碎片

  字段表(物品, 物品数量, 货币类型, 货币数量, 货币图标, 价格)

  bool 有效() const { return 物品 || ((货币类型 == 货币_余烬 || 货币类型 == 货币_神辉) && 货币数量 > 0); }
  // A count of 0 or less in the data is treated as 1; the price below gets the same floor.
  int 实际数量() const { return std::max(1, 物品数量); }
  int 实际价格() const { return std::max(1, 价格); }
  std::string 显示名称() const;
  int& 取账(玩家数据& 玩家) const;  // 这种货币记在哪里
};

// 贤者之塔：用贤者之石碎片换技能晶石、职业水晶与珍品。
class 贤者之塔面板逻辑 : public 组件, public 看行李 {
public:
  static int 获取兑换价格(const 物品配置* 配置);  // 碎片；直接学会一个技能也是这个价

  bool 尝试兑换(const 物品配置* 配置);
  bool 尝试兑换(const 珍品兑换条目& 条目);  // 物品要么全数买到，要么一件不留

  void 刷新();
  void 切换分类(int 页签);
  void 职业下拉变化(int 索引);
  void 打开碎片广告();
  void 关闭();
  void 行李变了() override { 刷新货币(); }

  std::vector<珍品兑换条目> 珍品列表;
  句柄<文本标签> 货币文本;
  句柄<下拉框> 职业下拉框;
  句柄<节点> 兑换列表, 兑换空提示;
  句柄<列表行逻辑> 兑换行模板;
  字段表(珍品列表, 货币文本, 职业下拉框, 兑换列表, 兑换空提示, 兑换行模板)
  操作表(切换分类, 职业下拉变化, 打开碎片广告, 关闭)

protected:
  void 启用时() override;
  void 停用时() override;

private:
  enum class 分类 { 技能晶石, 转职晶石, 珍品 };
  void 刷新货币();
  void 填充职业下拉框();
  void 刷新兑换列表();
  void 初始化(列表行逻辑& 行, const 珍品兑换条目& 条目, bool 是珍品);
  std::vector<珍品兑换条目> 各晶石() const;
  bool 符合职业筛选(const 物品配置& 配置) const;
  bool 买(const 珍品兑换条目& 条目, const char* 放不下时);
  static bool 收齐(const 珍品兑换条目& 条目);
  void 兑换成功提示(const 珍品兑换条目& 条目);

  分类 _当前分类 = 分类::技能晶石;
  // A value of 2 is therefore the first entry of _筛选职业列表.
  int _技能筛选 = 0;  // 0 = 全部，1 = 不限职业，往后依次是 _筛选职业列表
  std::vector<const 职业配置*> _筛选职业列表;
  int 听发奖 = 0;
  double 上次兑换提示时间 = -10;
};
