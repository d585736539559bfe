#include "烹饪结算弹窗逻辑.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"

登记组件(烹饪结算弹窗逻辑)

// 未写：烹饪结算弹窗
bool 烹饪结算弹窗逻辑::弹出(const std::string&, const std::string&, const std::string&) { return false; }
void 烹饪结算弹窗逻辑::确定点击() {}
