#include "使用数量弹窗逻辑.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"

登记组件(使用数量弹窗逻辑)

// 未写：选择数量
使用数量弹窗逻辑* 使用数量弹窗逻辑::打开(const std::shared_ptr<物品实例>&, const std::string&, std::function<void(int)>) { return nullptr; }
void 使用数量弹窗逻辑::点最小() {}
void 使用数量弹窗逻辑::点减一() {}
void 使用数量弹窗逻辑::点加一() {}
void 使用数量弹窗逻辑::点最大() {}
void 使用数量弹窗逻辑::点使用() {}
void 使用数量弹窗逻辑::关闭() {}
