#include "献祭面板逻辑.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"

登记组件(献祭面板逻辑)

// 未写：献祭面板
void 献祭面板逻辑::停用时() { 唯一面板::停用时(); }
void 献祭面板逻辑::打开献祭面板(const std::string&, int, const std::string&, const 物品表&, 动作) {}
void 献祭面板逻辑::确认献祭() {}
void 献祭面板逻辑::关闭献祭面板() {}
