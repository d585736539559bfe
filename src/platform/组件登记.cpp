/*
 * Maps component names and C++ types to their registered entries.
 */
#include "组件.hpp"
#include <map>
#include <typeindex>

namespace {
// Built on first use, so registrations from static initialisers elsewhere find a constructed table
// whatever their order.
auto& 按类表() {
  static std::map<std::type_index, const 组件类型*> 表;
  return 表;
}
auto& 按名表() {
  static std::map<std::string_view, const 组件类型*> 表;
  return 表;
}
}  // namespace

bool 组件登记::登记(const 组件类型* 型, const std::type_info& 类) {
  按类表()[类] = 型;
  按名表()[型->名] = 型;
  return true;
}
const 组件类型* 组件登记::按名(std::string_view 名) {
  auto 处 = 按名表().find(名);
  return 处 == 按名表().end() ? nullptr : 处->second;
}
const 组件类型* 组件登记::按类(const std::type_info& 类) {
  auto 处 = 按类表().find(类);
  return 处 == 按类表().end() ? nullptr : 处->second;
}
