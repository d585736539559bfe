/*
 * Registers the reforging panel as a component.
 */
#include "重铸面板逻辑.hpp"

登记组件(重铸面板逻辑)
