/*
 * Declares the bag view embedded in item panels, together with its warehouse selector. Panels with
 * bags of their own can use the static helpers: collect the containers, load them, then place
 * items. The mode decides how a dropdown position maps to a warehouse page.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include <array>
#include <functional>
#include <memory>
#include <string>
#include <vector>

class 图像;
class 容器类;
class 文本标签;
class 模板;
class 物品实例;
class 玩家数据;
class 简易下拉框逻辑;
class 下拉框;
class 背包类;
struct 仓库容器;
struct 精灵;

// 嵌在各个物品面板里的四个袋子：整理、入库、批量处理，还有一条选仓库页的下拉。
class 背包面板逻辑 : public 组件 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  using 仓库 = std::shared_ptr<仓库容器>;
  // With 页面切换 the dropdown's first entry is the bag itself, so warehouse pages start at position
  // 1; with 顶部切换 they start at 0.
  enum class 仓库栏模式 { 隐藏, 页面切换, 顶部切换 };  // 页面切换：同一片地方换着看袋子与仓库页

  static 背包面板逻辑* Instance() { return _instance; }

  void 刷新全部背包容器();
  void 设置仓库栏模式(仓库栏模式 新模式);
  仓库 当前选中仓库(const 玩家数据* 玩家) const;
  static std::string 仓库显示名(const 仓库容器* 页);
  static void 刷新全部仓库栏下拉();  // 场景里每一个，隐藏的也算
  void 刷新仓库页显示();
  void 同步仓库栏选中(const 仓库& 页);
  bool 放入背包(const std::shared_ptr<物品实例>& 物品);

  void 一键整理();
  void 批量入库();
  void 切换区域勾选(int 区域);
  void 仓库栏变化(int 位);
  void 打开批量处理();
  void 关闭();


  句柄<下拉框> 仓库栏下拉;
  句柄<节点> 背包页根, 仓库页根;
  句柄<容器类> 仓库页容器;
  句柄<文本标签> 仓库页标题;
  仓库栏模式 模式 = 仓库栏模式::页面切换;
  句柄<节点> 仓库栏按钮根, 入库按钮根, 批量处理按钮根;
  const 模板* 批量处理面板预制体 = nullptr;
  // The order must match the table of regions used for stocking, since one index serves both.
  std::array<句柄<图像>, 4> 区域勾选图像;  // 通用、装备、食材、消耗品
  const 精灵 *勾选精灵 = nullptr, *未勾选精灵 = nullptr;
  // Scene number in which the town buttons are hidden.
  int 副本场景ID = 2;
  字段表(仓库栏下拉, 背包页根, 仓库页根, 仓库页容器, 仓库页标题, 模式, 仓库栏按钮根, 入库按钮根, 批量处理按钮根, 批量处理面板预制体,
      区域勾选图像, 勾选精灵, 未勾选精灵, 副本场景ID)
  操作表(一键整理, 批量入库, 切换区域勾选, 仓库栏变化, 打开批量处理, 关闭, 刷新全部背包容器)

  可缺(仓库栏下拉, 背包页根, 仓库页根, 仓库页容器, 仓库页标题, 仓库栏按钮根, 入库按钮根, 批量处理按钮根, 区域勾选图像)

  std::function<void(const 仓库&)> 仓库栏顶部切换回调;

  // ---- 别的面板里嵌着的袋子也照这样用 ----
  using 各袋 = std::vector<句柄<容器类>>;
  static 各袋 收集袋(const 节点& 里面);  // 不参与四袋 的不算
  static void 装载袋(const 各袋& 袋们);  // 同步容量，各格子换上背包里对应的那张表，再打开
  // 先是收这一类的，再是通用。放得下才离开原处，留下的不会挪位；都放不下时答 假。
  static bool 放进袋(const 各袋& 袋们, const std::shared_ptr<物品实例>& 物品, 容器类* 原处 = nullptr);

protected:
  void 创建时() override;
  void 启用时() override;
  void 停用时() override;

private:
  void 应用场景按钮显隐();
  void 设置按钮(节点* 根, const std::string& 名, bool 显示);
  void 绑定按钮();
  void 刷新仓库栏下拉();
  void 应用仓库栏选择();
  void 刷新区域勾选显示();
  void 确保容器缓存();
  bool 下拉与仓库列表不一致() const;

  各袋 背包容器缓存;
  bool 已绑定按钮 = false;
  // -1 means no page has been reported yet, so the next choice reaches the callback.
  int 上次顶部选中 = -1;
  static inline 句柄<背包面板逻辑> _instance;
};
