#include "战后结算数据.hpp"

// 未写：战后统计
void 战后结算数据::开始本场() {}
void 战后结算数据::累计(const 战斗事件参数&) {}
void 战后结算数据::结算本场(const std::string&, const std::string&) {}
