/*
 * Filters log lines by level and either collects them in memory or prints them to stderr and the
 * open file. 捕获 switches to collecting and lifts the level filter until the engine's reset.
 */
#include "日志.hpp"
#include "引擎.hpp"
#include <cstdio>

namespace {
bool 捕获中 = false;
日志::级别 最低级别 = 日志::级别::信息;
std::vector<日志::一行> 各行;
std::FILE* 文件 = nullptr;

void 记(日志::级别 级, const char* 称呼, std::string_view 文) {
  if (!日志::在听(级)) return;
  if (捕获中) return 各行.push_back({级, std::string(文)});
  for (std::FILE* 去处 : {stderr, 文件}) {
    if (!去处 || (去处 == stderr && 文件 && 级 == 日志::级别::信息)) continue;
    std::fprintf(去处, "%s%.*s\n", 称呼, int(文.size()), 文.data());
    // Flushed line by line, so the last message survives a crash.
    std::fflush(去处);
  }
}
[[maybe_unused]] const bool 已登记 = 引擎::登记复位([] {
  捕获中 = false;
  最低级别 = 日志::级别::信息;
  各行.clear();
});
}  // namespace

void 日志::信息(std::string_view 文) { 记(级别::信息, "", 文); }
void 日志::警告(std::string_view 文) { 记(级别::警告, "警告 ", 文); }
void 日志::错误(std::string_view 文) { 记(级别::错误, "错误 ", 文); }

bool 日志::在听(级别 级) { return 捕获中 || 级 >= 最低级别; }
void 日志::只记(级别 起) { 最低级别 = 起; }

void 日志::写入(const std::string& 路径) {
  if (文件) std::fclose(文件);
  文件 = std::fopen(路径.c_str(), "w");
}

void 日志::捕获() {
  捕获中 = true;
  各行.clear();
}
std::vector<日志::一行> 日志::取出() { return std::exchange(各行, {}); }
std::vector<std::string> 日志::取出(级别 级) {
  std::vector<std::string> 出;
  // Moves matching texts out while erasing them; the other levels keep their order for a later
  // call.
  std::erase_if(各行, [&](一行& 行) { return 行.级 == 级 && (出.push_back(std::move(行.文)), true); });
  return 出;
}
