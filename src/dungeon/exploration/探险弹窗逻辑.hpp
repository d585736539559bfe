/*
 * Declares a question window that is filled from a 探险询问 and takes the player's choice as an option
 * index.
 */
#pragma once
#include "../../platform/组件.hpp"

class 图像;
class 按钮;
class 文本标签;
struct 探险询问;

// 探险中问话的一扇窗：照询问写上标题与内容，选项依次放上按钮，多出的按钮藏起。
class 探险弹窗逻辑 : public 组件 {
public:
  void 打开(const 探险询问& 问);
  void 收起();
  void 走开();  // 离开按钮，或按在窗外；必答的问话走不开
  void 选择(int 序号);

  句柄<文本标签> 标题, 内容;
  句柄<图像> 图标;
  std::vector<句柄<按钮>> 选项;
  句柄<按钮> 离开;
  字段表(标题, 内容, 图标, 选项, 离开)
  可缺(图标, 离开)
  操作表(走开, 选择)

private:
  bool 必答 = false;
};
