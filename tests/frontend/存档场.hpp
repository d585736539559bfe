/*
 * Sets up a new game in slot 1 for tests that save and load for real. 玩家 points into the running
 * game, so it has to be fetched again after a reset, as 存了再读 does. The leading character is not
 * there from the start; tests that need one call 主角.
 */
#pragma once
#include "../临时目录.hpp"
#include "data/人物数据.hpp"
#include "frontend/存档加密.hpp"
#include "frontend/存档数据.hpp"
#include "frontend/存档管理器.hpp"
#include "frontend/开局面板逻辑.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/节点.hpp"
#include "player/玩家数据.hpp"
#include "ui/UI管理器.hpp"
#include <gtest/gtest.h>

// 真正的数据、自己的存档目录、一个刚开始的存档一。提示与日志都记下来。
class 存档场 : public testing::Test {
protected:
  // Outlives the destructor body, so the directory is still there while the engine resets.
  临时目录 处;
  玩家数据* 玩家 = nullptr;

  存档场() {
    引擎::复位();
    日志::捕获();
    UI管理器::捕获提示();
    // EXPECT, because ASSERT returns from the function and cannot be used in a constructor.
    EXPECT_TRUE(存档管理器::新建游戏(1));
    玩家 = 玩家数据::Instance();
  }
  ~存档场() override {
    日志::取出();
    引擎::复位();
  }

  人物数据* 主角() {
    auto* 人物 = 开局面板逻辑::创建主控角色(玩家->本节点(), "阿莱克", nullptr, 天赋类型::领导才能);
    玩家->角色列表.添加(人物);
    return 玩家->主控角色 = 人物;
  }
  // 存下，关掉游戏，重新打开再读回来：记在内存里的一样也不剩。
  void 存了再读() {
    ASSERT_TRUE(存档管理器::保存(1));
    引擎::复位();
    日志::捕获();
    UI管理器::捕获提示();
    玩家 = 存档管理器::确保玩家数据存在();  // 读不成，也不留着上一个
    ASSERT_TRUE(存档管理器::读取(1));
  }
  // 两份长文字不同时只说从哪里起、各是什么。
  static void 应相同(const std::string& 甲, const std::string& 乙) {
    size_t 处 = size_t(std::mismatch(甲.begin(), 甲.end(), 乙.begin(), 乙.end()).first - 甲.begin());
    // Shows up to 300 bytes before the first difference and 400 in all: a difference at 1000
    // prints 700 to 1099.
    size_t 起 = 处 < 300 ? 0 : 处 - 300;
    EXPECT_TRUE(甲 == 乙) << "…" << 甲.substr(起, 400) << "\n======== 另一份：\n…" << 乙.substr(起, 400);
  }
  // No record gives -1, so a missing save fails the comparison instead of being dereferenced.
  static int 存着的金币(const std::shared_ptr<存档数据>& 记录) { return 记录 ? 记录->金币 : -1; }
  static std::string 警告() {
    std::string 全文;
    for (auto& 行 : 日志::取出(日志::级别::警告)) 全文 += 行 + "\n";
    return 全文;
  }
};
