/*
 * Declares the cooking panel: a pot of ingredients, a preview of their effect and a bag view
 * beside it. 允许关闭面板 is const yet shows a message when it refuses, so asking it is visible to the
 * player.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../ui/唯一面板.hpp"
#include <memory>
#include <string>
#include <vector>

class 容器类;
class 文本标签;
class 物品实例;

// 营火上的锅：放进食材，看这一顿有什么用，再煮。没煮就收起时，食材回到背包。
class 烹饪面板逻辑 : public 唯一面板<烹饪面板逻辑> {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;

  void 打开烹饪面板();
  void 烹饪();
  void 关闭烹饪面板();
  bool 允许关闭面板() const;  // 锅里还有食材时答 假，并告诉玩家

  static std::vector<std::string> 预判会浪费的食材(const 物品表& 本次食材);  // 名字，不重复

  句柄<容器类> 食材容器;
  句柄<文本标签> 标题文本, 效果预览文本;
  句柄<节点> 内嵌背包面板;
  字段表(食材容器, 标题文本, 效果预览文本, 内嵌背包面板)
  操作表(烹饪, 关闭烹饪面板)

protected:
  void 停用时() override;
  void 每帧() override;

private:
  void 实际烹饪();
  void 装载背包数据();
  void 回收未烹饪食材();
  bool 放回对应袋(const std::shared_ptr<物品实例>& 物品);
  void 应用锅容量();
  void 刷新效果预览();
  std::string 预览签名() const;

  std::vector<句柄<容器类>> 背包袋容器;
  std::string _上次预览签名;
};
