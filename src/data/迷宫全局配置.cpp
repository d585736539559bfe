/*
 * Loads the settings once and keeps the pointer; if none are found, a default object is kept
 * instead, so the warning is not repeated until a reset.
 */
#include "迷宫全局配置.hpp"
#include "../platform/引擎.hpp"
#include "../platform/日志.hpp"

static const 迷宫全局配置* _实例 = nullptr;
static const bool 已登记复位 = 引擎::登记复位([] { _实例 = nullptr; });

const 迷宫全局配置* 迷宫全局配置::实例() {
  if (_实例) return _实例;
  _实例 = 资源::加载<迷宫全局配置>(资源路径);
  if (_实例) return _实例;
  日志::警告("迷宫全局配置：未找到 配置/SO/迷宫/迷宫全局配置，本次使用代码默认权重");
  return _实例 = 资源::造<迷宫全局配置>();
}
