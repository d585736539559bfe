/*
 * Runs short walkthrough scripts and checks the report they leave. 演 writes the script to a file,
 * runs it, resets the engine and returns the terminal output with a closing word for the outcome.
 * One test goes through statements that must fail, another through a screenshot of text that does
 * not fit.
 */
#include "platform/演练.hpp"
#include "platform/引擎.hpp"
#include "platform/文本标签.hpp"
#include "platform/画布.hpp"
#include "platform/节点.hpp"
#include "../临时目录.hpp"
#include <fstream>
#include <gtest/gtest.h>

namespace {
std::string 演(const char* 脚本) {
  临时目录 自己的;  // 几份测试同时在跑
  std::string 处 = 自己的.根 + "/脚本.txt";
  // The stream is a temporary and closes at the end of this line, so the whole script is on disk
  // before it runs.
  std::ofstream(处) << 脚本;
  testing::internal::CaptureStderr();
  int 码 = 演练::运行(处);
  引擎::复位();
  return testing::internal::GetCapturedStderr() + (码 ? "失败" : "演完");
}
}  // namespace

// 落空的一句说得出在哪里、当时屏幕上有什么；一句也不能白白算过。
TEST(演练测试, 落空时停在那一句) {
  EXPECT_TRUE(演("期望 踏入深渊 可用\n若有 没有的字 飞\n期望没有 没有的字\n点 进入 # 按钮").ends_with("演完"));
  for (auto [脚本, 说明] : {
           std::pair{"等 0.1\n\n期望 没有的字", "脚本.txt:3：看不见“没有的字”"},
           {"点 没有的钮", "找不到“没有的钮”"},
           {"点 题词", "点不到，上面是“底”"},
           {"期望 踏入深渊 停用", "不是停用的"},
           {"期望 没有的节点 隐藏", "没有“没有的节点”这个节点"},
           {"直到 没有的字 最多 1", "等了 1 秒"},
           {"反复 等 0 直到 没有的字 最多 2", "做了 2 次"},
           {"场景 没有的场景", "没有场景“没有的场景”"},
           {"飞", "不认得“飞”"},
       }) {
    auto 果 = 演(脚本);
    EXPECT_NE(果.find(说明), std::string::npos) << 果;
    EXPECT_NE(果.find("：踏入深渊"), std::string::npos) << 果;
    EXPECT_TRUE(果.ends_with("失败")) << 果;
  }
}

TEST(演练测试, 拍到写不下的字也停下) {
  场景::定义("写坏的", [](节点& 根) {
    节点* 布 = 节点::创建("画布", &根);
    布->添加<画布>();
    auto* 签 = 节点::创建("字", 布)->添加<文本标签>();
    // With wrapping off, all six characters must fit on one line.
    签->设换行(false);
    签->设文本("一二三四五六");
  });
  auto 果 = 演("场景 写坏的\n截图 坏");
  EXPECT_NE(果.find("脚本.txt:2：“一二三四五六”（画布/字）写不下"), std::string::npos) << 果;
  EXPECT_TRUE(果.ends_with("失败")) << 果;
}
