/*
 * Reads data, pictures, prefabs, scenes and source text in bulk and turns gaps into test failures.
 * Reference checks walk node trees recursively; the others scan files on disk. The source folder
 * is expected beside the asset folder, so these tests need the project tree and not just a built
 * program.
 */
#include "platform/图样.hpp"
#include "platform/字体.hpp"
#include "platform/数值.hpp"
#include "platform/模板.hpp"
#include "platform/精灵.hpp"
#include "platform/资源.hpp"
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <iterator>
#include <map>
#include <regex>
#include <set>

// 把自家的全部数据、图片、模板与场景读一遍。每个失败都写着文件与位置。

static std::string 列出(const std::vector<std::string>& 各条) { return 文本::连接(各条, "\n"); }

TEST(资产检查, 数据模板与场景都读得懂) { EXPECT_EQ(列出(资源::检查全部数据()), ""); }

TEST(资产检查, 写到的图片都有) {
  // Reads the data here as well, so the result does not depend on the test above having run.
  资源::检查全部数据();
  EXPECT_EQ(列出(资源::缺少的图片()), "");
}

TEST(资产检查, 每张图片都画得出东西) {
  for (auto* 图 : 资源::目录下精灵("精灵")) {
    auto 像素 = 图样::画图标(*图, 32, 32);
    // One pixel that is not zero is enough; a picture that draws nothing at all fails.
    EXPECT_TRUE(std::any_of(像素.点.begin(), 像素.点.end(), [](uint32_t 点) { return 点 != 0; })) << 图->路径;
  }
}

// 面板、弹窗、行指着的文字与按钮，要么写明，要么有同名的节点，要么在类里列为 可缺。
static void 找空着的(const 节点& 点, const std::string& 文件, std::vector<std::string>& 出) {
  for (组件* 件 : 点.各组件())
    if (件->类型()->是逻辑())
      for (auto& 空 : 件->类型()->各空引用(*件))
        if (!空.可缺) 出.push_back(文件 + "：“" + 点.名() + "”上的 " + std::string(件->类型()->名) + "." + std::string(空.字段) + " 没有指向什么");
  for (节点* 子 : 点.子节点()) 找空着的(*子, 文件, 出);
}
TEST(资产检查, 面板与行的引用没有漏掉的) {
  std::vector<std::string> 空着;
  std::vector<const 模板*> 各模板;
  字段::来处 处;
  // Both folders go into one list, so prefabs and scenes get the same treatment.
  字段::读("预制体/;场景/", 各模板, 处);
  for (auto* 一个 : 各模板)
    if (一个->根()) 找空着的(*一个->根(), 一个->路径, 空着);
  EXPECT_EQ(列出(空着), "");
}

// 造好、测过，真正的游戏里却没有一处摆着它，每次调用就都静静落空；处处空着的引用也一样。
static bool 是样品(const std::string& 路径) {
  // Samples are paths containing 样品, and scenes other than the three named ones; prefabs elsewhere
  // count as real.
  return 路径.find("样品") != 路径.npos || (路径.starts_with("场景/") && 路径 != "场景/开始" && 路径 != "场景/城镇" && 路径 != "场景/副本");
}
// Keeps, per component type, the fields that have been empty in every instance met so far. An
// entry with no fields left still matters: it shows that the type is placed somewhere.
static void 记下(const 节点& 点, std::map<std::string, std::set<std::string>>& 一直空着) {
  for (组件* 件 : 点.各组件()) {
    std::set<std::string> 空;
    for (auto& 一个 : 件->类型()->各空引用(*件))
      if (!一个.可缺) 空.emplace(一个.字段);
    auto [处, 头一个] = 一直空着.emplace(件->类型()->名, 空);
    // Narrows to the overlap: if the first instance lacks A and B and the second lacks only B,
    // just B remains. The first instance needs no narrowing, since it was stored as is.
    if (!头一个) std::erase_if(处->second, [&](auto& 名) { return !空.contains(名); });
  }
  for (节点* 子 : 点.子节点()) 记下(*子, 一直空着);
}
TEST(资产检查, 每个部件都进得了真正的游戏) {
  // Mixes two forms: a bare component name excuses it from being placed, and component.field
  // excuses a reference that is empty everywhere.
  const std::set<std::string> 用不着{
      "下拉滚动条", "拖拽滚动按钮",  // 列表自己带着滚动条，按着按钮也拖得动
      "点击隐藏", "节点类", "本地开始按钮",  // 小窗自己会收；进门走 tap登录按钮
      "容器类.背景层", "滚动拖拽拦截.滚动视图", "Example.information"};  // 空着有空着的做法
  std::map<std::string, std::set<std::string>> 一直空着;
  std::vector<const 模板*> 各模板;
  字段::来处 处;
  字段::读("预制体/;场景/", 各模板, 处);
  for (auto* 一个 : 各模板)
    if (!是样品(一个->路径) && 一个->根()) 记下(*一个->根(), 一直空着);
  for (auto& [部件, 各引用] : 一直空着)
    for (auto& 名 : 各引用) EXPECT_TRUE(名 == "目标图形" || 用不着.contains(部件 + "." + 名)) << 部件 << "." << 名 << " 处处空着";

  std::string 代码;
  for (auto& 文件 : std::filesystem::recursive_directory_iterator(std::filesystem::path(资源::资产根()).parent_path() / "src"))
    if (文件.path().extension() == ".cpp" && 文件.path().parent_path().filename() != "samples") {
      std::ifstream 流(文件.path());
      // The added newline lets the pattern match a registration on a file's first line, as it
      // needs a space or newline in front.
      代码.append("\n").append(std::istreambuf_iterator<char>(流), {});
    }
  static const std::regex 登记("[\n ]登记组件\\(([^)]+)\\)");
  for (std::sregex_iterator 一个(代码.begin(), 代码.end(), 登记), 完; 一个 != 完; ++一个) {
    std::string 名 = (*一个)[1];
    // Three ways to pass: placed in a real prefab or scene, added by name in code, or listed as
    // exempt.
    EXPECT_TRUE(一直空着.contains(名) || 代码.find("添加<" + 名 + ">") != 代码.npos || 用不着.contains(名)) << 名 << " 没有摆在哪里";
  }
}

// 代码里也写着给玩家看的话。
TEST(资产检查, 字体里有每个字) {
  namespace fs = std::filesystem;
  const std::set<fs::path> 有字的{".json", ".xml", ".cpp", ".hpp"};
  for (fs::path 根 : {fs::path(资源::资产根()), fs::path(资源::资产根()).parent_path() / "src"})
    for (auto& 文件 : fs::recursive_directory_iterator(根)) {
      if (!有字的.contains(文件.path().extension())) continue;
      std::ifstream 流(文件.path());
      int 行号 = 0;
      for (std::string 行; std::getline(流, 行);) {
        ++行号;
        // Decoded into whole characters first, as one character may take several bytes. Control
        // characters such as tabs need no glyph.
        for (char32_t 字 : 文本::解码(行))
          EXPECT_TRUE(字 < U' ' || 字体::有字形(字)) << 文件.path().string() << " 第 " << 行号 << " 行：“" << 文本::编码({&字, 1}) << "”";
      }
    }
}

// 规则没有画面也能跑完，也就不认识任何画面。
TEST(资产检查, 规则不引用画面) {
  namespace fs = std::filesystem;
  // Used with regex_match, so the include must begin the line, and these folder names count only
  // when followed by a slash.
  static const std::regex 画面("#include \".*(panels|frontend|controller|exploration)/.*");
  for (auto* 房间 : {"data", "player", "battle", "progression", "dungeon"})
    for (auto& 文件 : fs::recursive_directory_iterator(fs::path(资源::资产根()).parent_path() / "src" / 房间)) {
      fs::path 里间 = 文件.path().parent_path().filename();
      // Looks only at the folder directly holding the file: controller and exploration are screen
      // code inside the rule folders, so they may include screens.
      if (里间 == "controller" || 里间 == "exploration" || 文件.is_directory()) continue;
      std::ifstream 流(文件.path());
      for (std::string 行; std::getline(流, 行);) EXPECT_FALSE(std::regex_match(行, 画面)) << 文件.path() << "：" << 行;
    }
}
