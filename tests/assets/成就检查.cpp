/*
 * Compares what achievements hand out with the titles and professions that depend on them, then
 * checks that single achievements are consistent. Both tests read the same asset folder but keep
 * their own collections.
 */
#include "data/成就配置.hpp"
#include "data/物品数据管理器.hpp"
#include "data/称号数据.hpp"
#include "progression/公会管理器.hpp"
#include <gtest/gtest.h>
#include <set>

// 称号与两个三转职业只有成就给得出，少一条就永远得不到。
TEST(成就检查, 每个称号恰有一条成就给) {
  // A multiset, so a title given by two achievements shows up as a mismatch too.
  std::multiset<std::string> 给的;
  for (auto* 配 : 资源::加载全部<成就配置>("配置/SO/成就")) {
    if (!配->奖励称号名称.empty()) 给的.insert(配->奖励称号名称);
    // The prefix keeps a profession from being mistaken for a title of the same name.
    if (!配->奖励职业名称.empty()) 给的.insert("职业" + 配->奖励职业名称);
    EXPECT_TRUE(配->奖励职业名称.empty() || 物品数据管理器::获取职业数据(配->奖励职业名称)) << 配->成就名称;
  }
  std::multiset<std::string> 该给{"职业勇者", "职业魔王"};
  for (auto& 行 : 称号数据::全部()) 该给.insert(行.名称);
  EXPECT_EQ(给的, 该给);
}

TEST(成就检查, 每条成就都完成得了) {
  std::set<int> 各号;
  for (auto* 配 : 资源::加载全部<成就配置>("配置/SO/成就")) {
    SCOPED_TRACE(配->成就名称);
    EXPECT_TRUE(各号.insert(配->排序).second);
    EXPECT_TRUE(配->图标 && !配->描述.empty());
    // Two booleans that must differ, so exactly one of the names is filled in.
    EXPECT_NE(配->事件名称.empty(), 配->关联副本名.empty()) << "要么统计事件，要么通关副本";
    EXPECT_TRUE(配->关联副本名.empty() || 公会管理器::取副本(配->关联副本名));
    EXPECT_FALSE(配->需要隐藏BOSS) << "隐藏的首领从不出现";
    if (配->事件名称.starts_with("对账_")) {
      // If reports say 5 and then 7, the maximum gives 7 while a sum would give 12.
      EXPECT_EQ(配->统计方式, 成就统计方式::取最大值) << "每次对账都报全数，累计会越加越多";
    }
  }
}
