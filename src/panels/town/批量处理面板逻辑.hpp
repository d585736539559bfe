/*
 * Declares the batch panel and its filter state. Mode, grade and type are plain integers set by
 * the click methods, and 命中物品 holds what they selected at the last refresh.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <array>
#include <memory>
#include <vector>

class 批量处理行逻辑;
class 按钮;
class 文本标签;
class 物品实例;
class 背包面板逻辑;
class 节点;
class 页签栏;
enum class 物品类型;
struct 仓库容器;

// 按品阶与类型一次分解或售出许多物品：四个袋子，连同背包面板选着的那一页仓库。
class 批量处理面板逻辑 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  // Caps the rows drawn, not the items handled.
  static constexpr int 列表显示上限 = 40;
  static inline 句柄<批量处理面板逻辑> 当前;

  void 打开(背包面板逻辑* 来源);
  void 点击模式(int 模式);  // 0 分解装备，1 售出
  void 点击品阶(int 品阶);  // 0 = 不论品阶
  void 点击类型(int 类型);  // 只在售出时有用；0 = 不论类型
  void 确认执行();          // 有贵重的先问一声

  句柄<节点> 类型区;
  句柄<按钮> 确认按钮;
  句柄<文本标签> 确认按钮文字, 预览文本;
  句柄<节点> 列表内容;
  句柄<批量处理行逻辑> 物品行模板;
  字段表(类型区, 确认按钮, 确认按钮文字, 预览文本, 列表内容, 物品行模板)
  操作表(点击模式, 点击品阶, 点击类型, 确认执行)

protected:
  void 创建时() override;

private:
  void 刷新全部();
  void 挑过了();
  void 收集命中();
  bool 相符(const 物品& 物) const;
  bool 类型相符(物品类型 类型) const;
  std::string 预览() const;
  void 重建列表();
  std::string 贵重的() const;  // 空 = 没有
  void 执行();
  bool 删除一件(const 物品& 物);
  bool 分解中() const { return _模式 == 0; }

  句柄<背包面板逻辑> 来源背包;
  // Shared ownership keeps the page alive between collecting and removing.
  std::shared_ptr<仓库容器> _来源仓库;
  // All zero at the start: dismantling, any grade, any type.
  int _模式 = 0, _选中品阶 = 0, _选中类型 = 0;
  // A snapshot that may go stale, so each item is tested again before it is removed.
  std::vector<物品> 命中物品;
};
