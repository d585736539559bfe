/*
 * Writes a name and a value into one bonus row.
 */
#include "属性加成格逻辑.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/若有.hpp"

登记组件(属性加成格逻辑)

void 属性加成格逻辑::设置(const std::string& 名称, const std::string& 数值) {
  若有::设文本(名称文本, 名称);
  若有::设文本(数值文本, 数值);
}
