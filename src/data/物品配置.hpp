/*
 * Holds the data that every kind of item shares. A derived kind adds its own fields and sets 物品类型
 * in its constructor, as 转职卷轴 does.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/资源.hpp"

// 一种物品的定义。材料与杂物就是它本身，其余各类从它派生。
class 物品配置 : public 数据资产 {
public:
  int ID = 0;  // 大于 0 才能按编号检索
  std::string 物品名;
  int 默认宽度 = 0;
  int 默认高度 = 0;
  int 使用次数上限 = 0;
  ::物品类型 物品类型 = ::物品类型::无;
  bool 战斗中使用 = false;
  bool 副本中使用 = false;
  bool 城镇中使用 = false;
  const 精灵* 物品图标 = nullptr;
  int 境界 = 0;
  int 价值 = 0;
  int 贤者石兑换价 = 0;  // 0 = 贤者之塔按价值折算
  int 品阶 = 0;          // 0..5
  std::string 描述;
  const 音频片段* 物品音效 = nullptr;

  // A derived class names its direct base first, then its own fields.
  字段表继承(数据资产, ID, 物品名, 默认宽度, 默认高度, 使用次数上限, 物品类型, 战斗中使用, 副本中使用, 城镇中使用, 物品图标, 境界, 价值,
         贤者石兑换价, 品阶, 描述, 物品音效)

  // 商人、商店与容器不出隐藏的物品。
  bool 隐藏获取() const { return false; }
};
