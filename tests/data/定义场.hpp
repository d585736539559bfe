/*
 * Gives each test a freshly reset engine with no asset files, so only records placed through 写下
 * exist, and puts the old asset root back afterwards.
 */
#pragma once
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/资源.hpp"
#include "platform/随机.hpp"
#include <gtest/gtest.h>

// 只有测试自己写下的定义；资产文件一概看不见。
class 定义场 : public testing::Test {
  // Declared first and therefore destroyed last, after the destructor body and the other member.
  struct 善后 {
    ~善后() { 引擎::复位(); }  // 连同随资产一起销毁的模板
  } 最后;

protected:
  定义场() {
    引擎::复位();
    资源::改用资产根("/没有这个目录");
    日志::捕获();
  }
  ~定义场() override {
    日志::取出();
    引擎::复位();
    资源::改用资产根(原来的根);
  }

  // 在 "配置/SO/…" 的一个目录下写一条记录；名字即键。
  template <class T> static T* 写下(const std::string& 目录, const std::string& 名) {
    return 资源::放置新<T>("配置/SO/" + 目录 + "/" + 名);
  }

private:
  const std::string 原来的根 = 资源::资产根();
};
