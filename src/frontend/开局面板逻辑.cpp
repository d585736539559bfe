/*
 * Defines the panel's 初始化 hook, with an empty body.
 */
#include "开局面板逻辑.hpp"

void 开局面板逻辑::初始化() {}
