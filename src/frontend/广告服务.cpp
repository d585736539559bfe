/*
 * Keeps the one ad service in use and builds 街坊广告 on first need.
 */
#include "广告服务.hpp"
#include "../platform/引擎.hpp"
#include "街坊广告.hpp"

static std::unique_ptr<广告服务> 在用的;
static const bool 已登记复位 = 引擎::登记复位([] { 在用的 = nullptr; });

std::unique_ptr<广告服务> 广告服务::造() { return std::make_unique<街坊广告>(); }

广告服务& 广告服务::当前() {
  if (!在用的) 在用的 = 造();
  return *在用的;
}
// The old service is destroyed here, so references from 当前() end with it.
void 广告服务::改用(std::unique_ptr<广告服务> 新) { 在用的 = std::move(新); }
