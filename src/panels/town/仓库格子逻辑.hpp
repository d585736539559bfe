/*
 * Declares the row for one warehouse page. The row belongs to a settings panel, whose tidy mode
 * changes what a click means.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 仓库设置逻辑;
class 图像;
class 文本标签;
struct 仓库容器;
struct 精灵;

// 设置里的一页仓库：名字、占用，整理时多一个勾。
class 仓库格子逻辑 : public 组件 {
public:
  static constexpr int 仓库最大容量 = 210;
  static int 占用格数(const 仓库容器* 页);  // 不超过 仓库最大容量

  void 初始化(std::shared_ptr<仓库容器> 页, 仓库设置逻辑* 所属);
  void 更新占用显示();
  void 设置选中(bool 选中);
  void 点击();  // 整理时是勾选，平时是换到这一页
  void 设置整理态(bool 整理);
  void 设置整理勾选(bool 勾选);
  bool 整理勾选中() const { return _整理勾选中; }

  // Shared ownership: the page object stays alive as long as this row refers to it.
  std::shared_ptr<仓库容器> 仓库;
  句柄<文本标签> 仓库名称, 仓库占用;
  句柄<图像> 仓库占用填充条, 底图, 勾选框图像;
  const 精灵 *未选中精灵 = nullptr, *选中精灵 = nullptr, *勾选精灵 = nullptr, *未勾选精灵 = nullptr;
  字段表(仓库名称, 仓库占用, 仓库占用填充条, 底图, 勾选框图像, 未选中精灵, 选中精灵, 勾选精灵, 未勾选精灵)
  操作表(点击)

private:
  句柄<仓库设置逻辑> 面板;
  // Separate from 设置选中, which concerns the page being viewed.
  bool _整理勾选中 = false;
};
