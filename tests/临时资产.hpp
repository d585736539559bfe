/*
 * Points the resource root at an empty directory of its own and puts the old root back at the end.
 * The process id in the name keeps test processes running side by side apart.
 */
#pragma once
#include "platform/资源.hpp"
#include <filesystem>
#include <fstream>
#include <unistd.h>

// 一个只在本测试期间使用的资产目录。
class 临时资产 {
public:
  临时资产() {
    std::filesystem::remove_all(目录);
    资源::改用资产根(目录.string());
  }
  ~临时资产() {
    资源::改用资产根(原根);
    std::filesystem::remove_all(目录);
  }
  void 写(const std::string& 路径, std::string_view 文) {
    std::filesystem::create_directories((目录 / 路径).parent_path());
    // The temporary stream closes at the end of this statement, so the text is written out before
    // 写 returns.
    std::ofstream(目录 / 路径) << 文;
  }

private:
  std::string 原根 = 资源::资产根();
  std::filesystem::path 目录 = std::filesystem::temp_directory_path() / ("资产" + std::to_string(getpid()));
};
