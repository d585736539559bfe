/*
 * Declares the paged panel that upgrades devices and moves crystals between slots and containers.
 * The drop operations are public for the drag code, and 动晶片 is the shared frame meant to undo a
 * failed move. Luggage changes redraw the current page.
 */
#pragma once
#include "../../platform/组件.hpp"
#include "../../ui/看行李.hpp"
#include <functional>
#include <memory>
#include <string>
#include <vector>

class 容器类;
class 文本标签;
class 物品实例;
class 背包面板逻辑;
class 魔导器卡片;
class 魔导晶片槽逻辑;
struct 格位;

// 六件魔导器，一页一件：升阶，在槽与背包之间拖放晶片。
class 魔导器面板逻辑 : public 组件, public 看行李 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  static 魔导器面板逻辑* Instance() { return _instance; }  // 正开着的那一个

  void 刷新();
  void 翻页(int 步);  // 首尾相接
  void 行李变了() override { 刷新当前页(); }

  // 拖放到这里的四种结局；成与不成都自己说明，不成时行李原样不动。
  bool 尝试镶嵌或替换(const 物品& 物, 容器类* 来源, 魔导晶片槽逻辑* 目标);
  bool 尝试槽间移动(魔导晶片槽逻辑* 来源, 魔导晶片槽逻辑* 目标);
  bool 拔下晶片放入容器(魔导晶片槽逻辑* 来源, 容器类* 目标, const 格位& 处, bool 旋转 = false);  // 旋转 = 拖的途中转了向
  bool 拔下晶片并丢弃(魔导晶片槽逻辑* 来源);

  std::vector<句柄<魔导器卡片>> 卡片组;
  句柄<文本标签> 页码文本;
  句柄<背包面板逻辑> 内嵌背包逻辑;
  字段表(卡片组, 页码文本, 内嵌背包逻辑)
  操作表(翻页)

protected:
  void 启用时() override;
  void 停用时() override {
    // Only the instance that is registered signs itself off, so a newer panel stays reachable.
    if (_instance == this) _instance = nullptr;
  }

private:
  void 刷新当前页();
  void 刷新内嵌背包面板();
  bool 尝试镶嵌(const 物品& 物, 容器类& 来源, 魔导晶片槽逻辑& 目标);
  bool 尝试替换晶片(const 物品& 新, 容器类& 来源, 魔导晶片槽逻辑& 目标);
  enum class 去向 { 仍在槽里, 回到背包, 进了仓库 };
  // 做 答 假 时没做成，已说明原因；没做成或行李因此乱了，全部还原。
  bool 动晶片(const std::vector<const 魔导晶片槽逻辑*>& 各槽, const std::function<bool()>& 做, const std::string& 成了, 去向 晶片 = 去向::仍在槽里);

  int 当前页 = 0;
  static inline 句柄<魔导器面板逻辑> _instance;
};
