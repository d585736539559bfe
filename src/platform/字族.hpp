/*
 * Declares the font families with their name table; their order must match the rows of 各主体, which
 * are indexed by it.
 */
#pragma once
#include "字段.hpp"

枚举(字族, 楷体, 细楷, 等宽)
