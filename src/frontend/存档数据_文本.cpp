/*
 * Writes the record as JSON text and reads it back field by field. Unknown keys are skipped, and
 * unreadable values are gathered into one warning instead of failing the load.
 */
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../progression/公会任务记录.hpp"
#include "副本快照存档.hpp"
#include "存档数据.hpp"

// 一个坏字节会让整份文件读不回来，所以写出之前换成 U+FFFD。
std::string 存档数据::写成文本() const { return 文本::修好(数据文本::写JSON(字段::写(*this))); }

std::shared_ptr<存档数据> 存档数据::读自文本(const std::string& 文) {
  auto 根 = 数据文本::解析JSON(文);
  // A null root passes and gives a record of defaults; a list or a number is refused.
  if (!根.是表() && !根.是空()) throw 数据错误("存档的内容不是一张表");
  std::vector<std::string> 问题;
  字段::来处 处;
  处.严格 = false;  // 别的版本写的键略过
  处.问题簿 = &问题;
  auto 记录 = std::make_shared<存档数据>();
  字段::读(根, *记录, 处);
  // The log gives the total but quotes only the first problem.
  if (!问题.empty()) 日志::警告(文本::格式("[存档] 有 {0} 处读不懂，当作没有写：{1}", int(问题.size()), 问题.front()));
  return 记录;
}
