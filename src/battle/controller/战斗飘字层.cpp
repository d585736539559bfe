/*
 * Registers the floating-text component; both calls return without drawing.
 */
#include "战斗飘字层.hpp"

登记组件(战斗飘字层)

void 战斗飘字层::显示飘字(std::string, 色彩, int, const 节点&, 飘字样式, const 精灵*) {}  // 未写：飘字
void 战斗飘字层::清空全部飘字() {}                                                        // 未写：飘字
