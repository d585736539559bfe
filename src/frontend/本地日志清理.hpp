/*
 * Start-up cleaning of logs and crash dumps; the folders are parameters, so it can run on others
 * too.
 */
#pragma once
#include <string>

// 启动时删去旧的日志与旧的崩溃记录，只留最近的一份。
class 本地日志清理 {
public:
  static constexpr const char* 当前日志名 = "Player.log";

  static void 启动清理();
  static void 清理(const std::string& 数据目录, const std::string& 临时目录);
  static int 清理日志(const std::string& 数据目录);      // 答删去几个
  static int 清理崩溃转储(const std::string& 临时目录);
};
