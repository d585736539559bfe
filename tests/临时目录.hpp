/*
 * Two guards that change process-wide state for as long as they live: one redirects the data and
 * cache directories, the other caps file size. Neither can be copied, since a second destructor
 * would undo the change twice.
 */
#pragma once
#include "platform/文件.hpp"
#include <csignal>
#include <string>
#include <sys/resource.h>

// 一次测试自己的数据目录与缓存目录，结束时连同内容删去。
struct 临时目录 {
  临时目录() {
    // mkdtemp writes the chosen name over the X's, so this must be a writable array.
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

// 活着的时候像磁盘已满：借的是文件大小的上限，小文件仍写得进。
struct 磁盘已满 {
  磁盘已满() {
    getrlimit(RLIMIT_FSIZE, &原先);
    // Only the soft limit drops to 1000 bytes; keeping the hard limit lets the destructor raise it
    // again.
    rlimit 小{1000, 原先.rlim_max};
    setrlimit(RLIMIT_FSIZE, &小);
  }
  ~磁盘已满() {
    setrlimit(RLIMIT_FSIZE, &原先);
    std::signal(SIGXFSZ, 原先信号);
  }
  磁盘已满(const 磁盘已满&) = delete;

private:
  rlimit 原先;
  // Runs before the constructor body lowers the limit. With SIGXFSZ ignored, an oversized write
  // returns an error instead of killing the process.
  void (*原先信号)(int) = std::signal(SIGXFSZ, SIG_IGN);
};
