#include "装备赌博面板逻辑.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"

登记组件(装备赌博面板逻辑)

// 未写：装备赌博
void 装备赌博面板逻辑::设置赌博境界(int) {}
std::string 装备赌博面板逻辑::境界说法() const { return {}; }
int 装备赌博面板逻辑::基础费用() const { return 0; }
std::vector<const 物品配置*> 装备赌博面板逻辑::候选() const { return {}; }
void 装备赌博面板逻辑::定品质(物品实例&, int) const {}
std::string 装备赌博面板逻辑::构建词条文本(const 物品实例&) { return {}; }
