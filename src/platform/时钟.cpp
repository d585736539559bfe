/*
 * Keeps the game's clocks in one shared state, 钟. 走一帧 advances game and real time by what the
 * caller passes; the stored scale is not applied here. Start time and calendar can be pinned,
 * after which the getters answer from the pinned values instead of the system clock.
 */
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "数值.hpp"
#include <chrono>
#include <ctime>
#include <optional>

namespace {
using 表针 = std::chrono::steady_clock;
struct 钟面 {
  float 帧间隔 = 0, 真实帧间隔 = 0, 缩放 = 1;
  double 游戏 = 0, 真实 = 0;
  int64_t 帧 = 0;
  表针::time_point 起 = 表针::now();
  std::optional<double> 固定启动;
  std::optional<时钟::日期时刻> 固定日期;
} 钟;
[[maybe_unused]] const bool 已登记 = 引擎::登记复位([] { 钟 = {}; });

时钟::日期时刻 本地(std::time_t 秒) {
  std::tm 出;
  ::tzset();  // localtime_r 自己只在头一次看时区：游戏开着几天，电脑也许到了别处
  localtime_r(&秒, &出);
  return {出.tm_year + 1900, 出.tm_mon + 1, 出.tm_mday, 出.tm_hour, 出.tm_min, 出.tm_sec, 出.tm_wday};
}
std::tm 作tm(const 时钟::日期时刻& 时) {
  std::tm 出{};
  出.tm_year = 时.年 - 1900;
  出.tm_mon = 时.月 - 1;
  出.tm_mday = 时.日;
  出.tm_hour = 时.时;
  出.tm_min = 时.分;
  出.tm_sec = 时.秒;
  // -1 lets mktime work out whether daylight saving applies.
  出.tm_isdst = -1;
  return 出;
}
}  // namespace

void 时钟::走一帧(float 缩放秒, float 真实秒) {
  钟.帧间隔 = 缩放秒;
  钟.真实帧间隔 = 真实秒;
  钟.游戏 += 缩放秒;
  钟.真实 += 真实秒;
  ++钟.帧;
  // A pinned start time still advances, but by frame steps instead of the steady clock.
  if (钟.固定启动) *钟.固定启动 += 真实秒;
}

float 时钟::帧间隔() { return 钟.帧间隔; }
float 时钟::真实帧间隔() { return 钟.真实帧间隔; }
double 时钟::游戏时间() { return 钟.游戏; }
double 时钟::真实时间() { return 钟.真实; }
int64_t 时钟::帧号() { return 钟.帧; }
float 时钟::时间缩放() { return 钟.缩放; }
void 时钟::设时间缩放(float 倍) { 钟.缩放 = 倍; }

double 时钟::启动以来() {
  return 钟.固定启动 ? *钟.固定启动 : std::chrono::duration<double>(表针::now() - 钟.起).count();
}
void 时钟::固定启动以来(double 秒) { 钟.固定启动 = 秒; }

时钟::日期时刻 时钟::现在() { return 钟.固定日期 ? *钟.固定日期 : 本地(std::time(nullptr)); }
int64_t 时钟::现在秒() {
  if (!钟.固定日期) return std::time(nullptr);
  std::tm 时 = 作tm(*钟.固定日期);
  return std::mktime(&时);
}
void 时钟::固定现在(const 日期时刻& 时刻) {
  std::tm 时 = 作tm(时刻);
  std::mktime(&时);  // 由日期得出星期
  // Keeps the date as given; mktime's adjusted copy supplies just the weekday.
  钟.固定日期 = 时刻;
  钟.固定日期->星期 = 时.tm_wday;
}

static std::string 写成(const 时钟::日期时刻& 时, const std::string& 格式) {
  const std::pair<std::string_view, int> 各段[] = {{"yyyy", 时.年}, {"MM", 时.月}, {"dd", 时.日},
                                                   {"HH", 时.时},   {"mm", 时.分}, {"ss", 时.秒}};
  std::string 出 = 格式;
  for (auto& [段, 值] : 各段) {
    auto 处 = 出.find(段);
    if (处 == std::string::npos) continue;
    std::string 数字 = std::to_string(值);
    // Pads to the field's width: month 7 in MM becomes 07. A longer number is not cut. One
    // occurrence of each field is replaced.
    出.replace(处, 段.size(), std::string(段.size() - std::min(段.size(), 数字.size()), '0') + 数字);
  }
  return 出;
}

std::string 时钟::现在文本(const std::string& 格式) { return 写成(现在(), 格式); }
std::string 时钟::时刻文本(int64_t UTC秒, const std::string& 格式) { return 写成(本地(std::time_t(UTC秒)), 格式); }
