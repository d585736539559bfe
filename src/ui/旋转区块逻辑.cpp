/*
 * Registers the component type and adds no behaviour.
 */
#include "旋转区块逻辑.hpp"

登记组件(旋转区块逻辑)
