/*
 * Declares the settings for warehouse pages. One page is current, and renaming and type rules
 * apply to it, while the rows list all pages. Tidy mode is a separate state that is entered, then
 * confirmed or left.
 */
#pragma once
#include "../../platform/组件.hpp"
#include "../../ui/看行李.hpp"
#include <memory>
#include <string_view>
#include <vector>

class 仓库格子逻辑;
class 按钮;
class 文本标签;
class 物品配置;
class 节点;
class 输入框;
struct 仓库容器;
struct 精灵;

// 仓库的各页：换着看、改名、规定收哪几类、买新的一页、把东西归到该去的页。
class 仓库设置逻辑 : public 组件, public 看行李 {
public:
  using 仓库 = std::shared_ptr<仓库容器>;
  // The document that pays for a new page, identified by its item name.
  static constexpr std::string_view 奖赏文书名 = "帝国奖赏文书";

  // Shared with the player's data, so edits made through it reach the page itself.
  仓库 当前仓库;
  void 切换到(const 仓库& 页);
  void 刷新仓库列表();
  void 刷新当前仓库();
  void 行李变了() override;  // 各页的占用与手上的文书

  void 点击类型按钮(int 类型);  // 物品类型 的值；0 = 什么都收
  void 保存仓库名称();
  void 新增仓库页();            // 花 帝国奖赏文书，放在仓库与临时仓库里的才算
  static int 当前新增费用();
  static int 查询文书数量(const 物品配置* 文书);

  bool 整理模式中() const { return _整理模式中; }
  void 进入整理模式();
  void 确认整理();
  void 退出整理模式();

  句柄<仓库格子逻辑> 仓库格子预制体;
  句柄<节点> fwt;  // 各页的格子放在这里
  std::vector<句柄<按钮>> 类型按钮组;
  const 精灵 *类型按钮未选中精灵 = nullptr, *类型按钮选中精灵 = nullptr;
  句柄<输入框> 仓库名称输入框;
  句柄<文本标签> 新增按钮文本, 文书数量文本, 文书所需数量文本;
  句柄<按钮> 整理按钮, 确认整理按钮, 取消整理按钮;
  字段表(仓库格子预制体, fwt, 类型按钮组, 类型按钮未选中精灵, 类型按钮选中精灵, 仓库名称输入框, 新增按钮文本, 文书数量文本, 文书所需数量文本,
      整理按钮, 确认整理按钮, 取消整理按钮)
  操作表(点击类型按钮, 保存仓库名称, 新增仓库页, 进入整理模式, 确认整理, 退出整理模式)

protected:
  void 启用时() override;
  // Hiding the panel also leaves tidy mode, so it does not reopen half-way through a choice.
  void 停用时() override { 退出整理模式(); }

private:
  static bool 扣除文书(const 物品配置* 文书, int 数量);
  void 刷新类型按钮选中状态();
  void 更新新增页显示();
  void 各页变了();  // 名字或页数：凡是列出各页的地方都跟上
  void 设整理模式(bool 开);

  std::vector<句柄<仓库格子逻辑>> 格子组;
  bool _整理模式中 = false;
};
