/*
 * Registers the enhancement popup as a component under its class name.
 */
#include "强化面板逻辑.hpp"

登记组件(强化面板逻辑)
