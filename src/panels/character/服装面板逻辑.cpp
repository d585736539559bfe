/*
 * Registers the wardrobe component through 登记组件 and does nothing else.
 */
#include "服装面板逻辑.hpp"

登记组件(服装面板逻辑)
