/*
 * Resolves an attribute name to the fixed array when the enum knows it, otherwise to the map.
 */
#include "修饰表.hpp"
#include "../platform/数值.hpp"
#include <unordered_map>

static std::optional<修饰> 按名(std::string_view 名) {
  static const auto 表 = [] {
    std::unordered_map<std::string_view, 修饰> 出;
    for (auto& [各名, 值] : 枚举项(修饰{})) 出.emplace(各名, 修饰(值));
    return 出;
  }();
  auto 处 = 表.find(名);
  return 处 == 表.end() ? std::nullopt : std::optional(处->second);
}

int 修饰表::取(std::string_view 名) const {
  if (auto 项 = 按名(名)) return (*this)[*项];
  auto 处 = 其余.find(名);
  return 处 == 其余.end() ? 0 : 处->second;
}

void 修饰表::加(std::string_view 名, int 增量) {
  auto 项 = 按名(名);
  // A missing name is inserted at 0 before the amount is added, whereas 取 never inserts.
  int& 处 = 项 ? 值[size_t(*项)] : 其余[std::string(名)];
  处 = 数值::相加(处, 增量);
}
