/*
 * Registers the row; both 初始化 overloads leave it as it was.
 */
#include "人物选项逻辑.hpp"
#include "../../data/人物数据.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/文本标签.hpp"

登记组件(人物选项逻辑)

// 未写：一行的内容
void 人物选项逻辑::初始化(人物数据*) {}
void 人物选项逻辑::初始化(const 战斗属性*) {}
