/*
 * Declares the popup that shows an item definition's name, grade, value, owned count and effect.
 * Callers go through the static 显示, which returns null when there is no item or no usable prefab.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include <optional>
#include <string>

class 图像;
class 文本标签;
class 物品配置;

// 手指旁的商品简介：还没有买下的一种东西。至多一个，点在外面就收起。
class 商品简介框逻辑 : public 组件 {
public:
  static inline 句柄<商品简介框逻辑> 当前;
  // 不写屏幕点就在指针旁；不写品阶就用定义的。
  static 商品简介框逻辑* 显示(const 物品配置* 物品, std::optional<向量2> 屏幕点 = {}, int 品阶 = -1);

  static std::string 构建特殊文本(const 物品配置& 物品);  // 晶石教什么、解锁什么；其余为空

  句柄<图像> 物品图标, 品质色, 物品图标框;
  句柄<文本标签> 物品名称, 物品品阶, 物品类型, 物品境界, 持有数文本, 物品价值, 物品特殊, 物品简介;
  字段表(物品图标, 品质色, 物品图标框, 物品名称, 物品品阶, 物品类型, 物品境界, 持有数文本, 物品价值, 物品特殊, 物品简介)

protected:
  void 每帧() override;

private:
  void 初始化(const 物品配置& 物品, int 品阶);
  句柄<节点> 那行;  // 货架上，说的就是它
};
