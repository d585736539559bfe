/*
 * Registers the picker and answers null from its openers, which by the class's contract means no
 * panel could be made. Callbacks passed in are dropped without being called, and choosing,
 * counting and closing change nothing.
 */
#include "人物选择面板逻辑.hpp"
#include "人物选项逻辑.hpp"
#include "../../platform/节点.hpp"
#include "../../battle/战斗属性.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"

登记组件(人物选择面板逻辑)

// 未写：挑选的面板
人物选择面板逻辑* 人物选择面板逻辑::打开面板(const 消耗品配置*, std::function<void(人物数据*, int)>) { return nullptr; }
人物选择面板逻辑* 人物选择面板逻辑::打开面板(const std::string&, bool, 回调<人物数据>) { return nullptr; }
人物选择面板逻辑* 人物选择面板逻辑::打开面板(const std::string&, 回调<人物数据>, 校验<人物数据>) { return nullptr; }
人物选择面板逻辑* 人物选择面板逻辑::打开战斗面板(const std::string&, bool, const 列表<句柄<战斗属性>>&, 回调<战斗属性>) { return nullptr; }
人物选择面板逻辑* 人物选择面板逻辑::打开战斗面板(const std::string&, const 列表<句柄<战斗属性>>&, 回调<战斗属性>, 校验<战斗属性>) { return nullptr; }
void 人物选择面板逻辑::选择人物(人物数据*) {}
void 人物选择面板逻辑::选择战斗单位(战斗属性*) {}
void 人物选择面板逻辑::点加号() {}
void 人物选择面板逻辑::点减号() {}
void 人物选择面板逻辑::关闭() {}
