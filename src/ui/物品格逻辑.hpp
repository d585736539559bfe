#pragma once
#include "../platform/组件.hpp"

class 图像;
class 文本标签;
class 物品实例;
class 物品配置;
struct 精灵;

// 一格里显示一件物品：品质底、图标、数量。
class 物品格逻辑 : public 组件 {
public:
  void 设物品(const 物品实例* 物, int 数 = 1);
  void 设物品(const 物品配置* 配置, int 品阶 = 0, int 数 = 1);
  void 设图(const 精灵* 图, int 品阶 = 0, int 数 = 1);  // 一件的不写数量

  static const 精灵* 品质精灵(int 品阶);  // 精灵/UI/ 的 绿 蓝 紫 金 红；其余为空

  句柄<图像> 品质底, 图标;
  句柄<文本标签> 数量;
  字段表(品质底, 图标, 数量)
};
