/*
 * Registers an empty marker component, which has no behaviour of its own.
 */
#include "节点类.hpp"

登记组件(节点类)
