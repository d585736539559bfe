/*
 * Portrait button state: a handle to its panel and the option it stands for.
 */
#pragma once
#include "../data/枚举.hpp"
#include "../platform/组件.hpp"

class 图像;
class 开局面板逻辑;
class 文本标签;
struct 开局立绘项;

// 新游戏面板上的一个立绘：这种性别的第一张。
class 开局立绘行逻辑 : public 组件 {
public:
  void 初始化(开局面板逻辑* 面板, const 开局立绘项* 选项);
  void 刷新选中(bool 选中);
  const 开局立绘项* 获取选项() const { return _选项; }
  void 点击();

  性别类型 性别 = 性别类型::男;
  句柄<图像> 底色, 立绘图;
  句柄<文本标签> 序号文本;
  字段表(性别, 底色, 立绘图, 序号文本)
  操作表(点击)

private:
  句柄<开局面板逻辑> 面板;
  // Borrowed, not owned: the option has to outlive the row.
  const 开局立绘项* _选项 = nullptr;
};
