/*
 * Declares a simple drop-down. It holds the option texts, the buttons made for them and the chosen
 * index, and reports a choice through 选项变化事件.
 */
#pragma once
#include "../platform/事件槽.hpp"
#include "../platform/节点.hpp"

class 文本标签;
class 按钮;

// 一个按钮、一行字、一列选项。只有玩家选中时才通知，代码设定时从不。
class 简易下拉框逻辑 : public 组件 {
public:
  void 设置选项(std::vector<std::string> 选项组, int 默认选中 = 0);
  void 设置选中(int 索引);
  void 切换展开();
  void 展开();
  void 收起();
  int 当前索引() const { return _当前索引; }  // 没有选项时 -1
  std::string 当前文本() const;

  事件槽<int> 选项变化事件;
  句柄<按钮> 主体按钮;
  句柄<文本标签> 显示文本;
  句柄<节点> 选项容器;
  // The model for the option buttons, which are tracked separately in _选项按钮.
  句柄<节点> 选项按钮模板;  // 里面某处有按钮和标签
  字段表(主体按钮, 显示文本, 选项容器, 选项按钮模板, 选项变化事件)
  操作表(切换展开, 展开, 收起)

protected:
  void 创建时() override;
  void 每帧() override;  // 点在外面就收起
  void 停用时() override { 收起(); }  // 展开着就随面板关上的，下次来时不再展开

private:
  void 选择(int 索引);
  void 清除选项按钮();

  std::vector<std::string> _选项组;
  std::vector<句柄<节点>> _选项按钮;
  // Starts at -1, so it must be checked before indexing _选项组.
  int _当前索引 = -1;
};
