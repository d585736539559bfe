/*
 * Searches source text for risky co_await forms with regular expressions. The checker is first
 * tried on snippets it must report and snippets it must let pass, then run over the tree. The path
 * "src" is relative, so the test has to start in the project root.
 */
#include "platform/文件.hpp"
#include <filesystem>
#include <gtest/gtest.h>
#include <regex>

// 编译器把几种含 co_await 的写法悄悄编错（见 src/platform/任务.hpp），只有读源码才防得住。
static std::vector<std::string> 会编错的(std::string 源) {
  // 不算 matches strings and line comments, which are blanked first so that braces or co_await
  // inside them do not count. 带主人的临时物 looks for a capturing lambda or a braced list; 甲[0] passes
  // because its bracket follows a name.
  static const std::regex 不算(R"re("(?:[^"\\\n]|\\.)*"|//[^\n]*)re"), 条件(R"(\b(?:if|while|switch)\s*\([^;{}]*$)"), 二选一(R"(\?[^;{}]*$)"),
      带主人的临时物(R"(^[^;]*(?:[(,\s]\[[^\]]|\{))");
  源 = std::regex_replace(源, 不算, "\"\"");
  std::vector<std::string> 出;
  for (size_t 处 = 0; (处 = 源.find("co_await", 处)) != 源.npos; ++处) {
    // With no delimiter before it, npos + 1 wraps to 0 and the slice starts at the beginning.
    size_t 起 = 源.find_last_of(";{}", 处);
    std::string 前 = 源.substr(起 + 1, 处 - 起 - 1), 后 = 源.substr(处 + 8, 源.find(';', 处) - 处 - 8);
    // More opening than closing brackets means the condition is still open: “if (co_await” has 1
    // against 0, “if (好) co_await” has 1 against 1.
    bool 在条件里 = std::regex_search(前, 条件) && std::count(前.begin(), 前.end(), '(') > std::count(前.begin(), 前.end(), ')');
    if (在条件里 || std::regex_search(前, 二选一) || std::regex_search(后, 带主人的临时物)) 出.push_back(前 + "co_await" + 后);
  }
  return 出;
}

TEST(协程写法, 源码里没有编译器会编错的) {
  for (const char* 坏 : {"{ if (co_await 问()) 做(); }", "{ while (!co_await 问()) 做(); }", "{ 文 = 有 ? co_await 甲() : 乙; }",
                         "{ co_await 做([物] { 完(); }); }", "{ co_await 存({\"名\", 物}); }"})
    EXPECT_EQ(会编错的(坏).size(), 1u) << 坏;
  for (const char* 好 : {"{ bool 好 = co_await 问(); if (好) 做(); }", "{ if (好) co_await 问(\"{\"); }", "{ co_await 等(快 ? 1 : 2); }",
                         "{ for (auto& 甲 : 各个) co_await 做(甲[0]); }", "{ // if (co_await 问())\n co_await 问(); }"})
    EXPECT_TRUE(会编错的(好).empty()) << 好;

  for (auto& 项 : std::filesystem::recursive_directory_iterator("src")) {
    std::string 路径 = 项.path();
    if (!路径.ends_with("pp")) continue;
    for (auto& 句 : 会编错的(文件::读(路径))) ADD_FAILURE() << 路径 << "：" << 句;
  }
}
