/*
 * Deletes old logs and crash dumps before the first scene. A folder that cannot be listed counts
 * as empty and a file that cannot be deleted is passed over, so neither holds up the start.
 */
#include "本地日志清理.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/文件.hpp"
#include "../platform/日志.hpp"
#include <algorithm>

[[maybe_unused]] static const bool 已登记 = 引擎::登记启动(引擎::启动时机::首个场景之前, "本地日志清理", 本地日志清理::启动清理);

// 删不掉的不算，也不妨碍其余的。
static bool 删除(const 文件::条目& 条) {
  try {
    文件::删除(条.路径);
  } catch (const 文件错误&) {
  }
  // The disk decides, not the call: a file that was already gone counts as deleted.
  return !文件::存在(条.路径);
}
static std::vector<文件::条目> 列出(const std::string& 目录, const char* 模样) {
  try {
    return 目录.empty() ? std::vector<文件::条目>{} : 文件::列出(目录, 模样);
  } catch (const 文件错误&) {
    return {};
  }
}

void 本地日志清理::启动清理() { 清理(目录::数据(), 目录::缓存()); }

void 本地日志清理::清理(const std::string& 数据目录, const std::string& 临时目录) {
  int 日志数 = 清理日志(数据目录), 转储数 = 清理崩溃转储(临时目录);
  if (日志数 > 0 || 转储数 > 0) 日志::信息(文本::格式("[日志清理] 已删除旧日志 {0} 个、旧崩溃转储 {1} 个", 日志数, 转储数));
}

int 本地日志清理::清理日志(const std::string& 数据目录) {
  auto 各条 = 列出(数据目录, "*.log");
  // The counting predicate does the deleting. Its checks come first, so folders and the current
  // log, in upper or lower case, do not reach 删除.
  return int(std::ranges::count_if(
      各条, [](auto& 条) { return !条.是目录 && 文本::小写(条.名) != 文本::小写(当前日志名) && 删除(条); }));
}

int 本地日志清理::清理崩溃转储(const std::string& 临时目录) {
  // An empty base stays empty here; otherwise the path would become /Crashes at the root.
  auto 各条 = 列出(临时目录.empty() ? "" : 临时目录 + "/Crashes", "*");
  if (各条.size() < 2) return 0;
  std::ranges::stable_sort(各条, std::greater(), &文件::条目::写入时刻);
  // The newest is in front and is skipped: of three dumps, the two older ones go.
  return int(std::count_if(各条.begin() + 1, 各条.end(), 删除));
}
