/*
 * Defines a device and its values at six tiers, each carrying its own picture, slots and upgrade
 * cost.
 */
#pragma once
#include "../platform/资源.hpp"

枚举(魔导器类型, 烹饪, 钓鱼, 帐篷, 背包, 魔导瓶, 魔导透镜)

// 魔导器在某一阶的数值，以及升到下一阶的花费。
struct 魔导器等阶数据 {
  const 精灵* 图标 = nullptr;
  int 槽位数 = 0;
  float 主数值 = 0;
  float 副数值 = 0;
  int 使用次数 = 0;  // 每次探索
  int 升阶材料数 = 0;
  int 升阶零件数 = 0;
  int 升阶杂物品质 = 0;
  int 升阶杂物数 = 0;
  int 升阶金币 = 0;

  字段表(图标, 槽位数, 主数值, 副数值, 使用次数, 升阶材料数, 升阶零件数, 升阶杂物品质, 升阶杂物数, 升阶金币)
};

class 魔导器配置 : public 数据资产 {
public:
  static constexpr int 最高等阶 = 6;

  std::string 魔导器名称;
  魔导器类型 类型 = 魔导器类型::烹饪;
  const 精灵* 图标 = nullptr;
  std::string 描述;
  // Tier 1 sits at index 0, so callers go through 取等阶数据 instead of indexing by tier.
  std::array<魔导器等阶数据, 最高等阶> 等阶数据{};

  字段表继承(数据资产, 魔导器名称, 类型, 图标, 描述, 等阶数据)

  const 魔导器等阶数据* 取等阶数据(int 等阶) const;  // 收在 1..6
};
