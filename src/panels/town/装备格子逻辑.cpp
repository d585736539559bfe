#include "装备格子逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/装备配置.hpp"
#include "../../platform/图像.hpp"

登记组件(装备格子逻辑)

bool 装备格子逻辑::能否装备(const 物品实例* 物品) const {
  auto* 配置 = 物品 ? dynamic_cast<const 装备配置*>(物品->数据) : nullptr;
  return 配置 && 配置->装备部位 == 部位;
}

void 装备格子逻辑::设装备(std::shared_ptr<物品实例> 物) {
  _装备 = std::move(物);
  刷新显示();
}

// 未写：图标与品质框
void 装备格子逻辑::刷新显示() {}
