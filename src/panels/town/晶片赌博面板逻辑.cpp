#include "晶片赌博面板逻辑.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"

登记组件(晶片赌博面板逻辑)

// 未写：晶片赌博
std::vector<const 物品配置*> 晶片赌博面板逻辑::候选() const { return {}; }
void 晶片赌博面板逻辑::定品质(物品实例&, int) const {}
std::string 晶片赌博面板逻辑::说明(const 物品实例&) const { return {}; }
