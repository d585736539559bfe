#pragma once
#include "platform/文件.hpp"
#include <string>

// 一次测试自己的数据目录与缓存目录，结束时连同内容删去。
struct 临时目录 {
  临时目录() {
    char 模样[] = "/tmp/渊途测试XXXXXX";
    根 = mkdtemp(模样);
    目录::改用(根 + "/数据", 根 + "/缓存");
  }
  ~临时目录() {
    目录::改用({}, {});
    文件::删除(根);
  }
  临时目录(const 临时目录&) = delete;

  std::string 根;
};
