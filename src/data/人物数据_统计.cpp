/*
 * Keeps named counters in a list searched from the front: an unknown name reads as 0 and is added
 * on its first non-zero change.
 */
#include "人物数据.hpp"
#include "../platform/数值.hpp"

int64_t 人物数据::获取统计(std::string_view 名称) const {
  for (auto& 项 : 统计数据)
    if (项.名称 == 名称) return 项.次数;
  return 0;
}

void 人物数据::增加统计(std::string_view 名称, int64_t 数量) {
  if (数量 == 0 || 名称.empty()) return;
  for (auto& 项 : 统计数据)
    if (项.名称 == 名称) {
      项.次数 = 数值::饱和相加(项.次数, 数量);
      return;
    }
  统计数据.添加({std::string(名称), 数量});
}
