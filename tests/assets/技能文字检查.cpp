/*
 * Renders skill texts through the same tool the panels use and searches the result for signs of a
 * broken template, then checks that skills building up a state name it in their description.
 */
#include "data/BUFF配置.hpp"
#include "data/技能实例.hpp"
#include "data/技能配置.hpp"
#include "panels/character/技能文本工具.hpp"
#include "platform/数值.hpp"
#include <gtest/gtest.h>
#include <set>

// 每个技能在每一级的文字都读得通：没有没填上的空、叠词、空括号，写着效果的技能说得出效果。
TEST(技能文字, 每个技能都读得通) {
  auto 各技能 = 资源::加载全部<技能配置>("配置/SO/技能");
  // Without this, an empty folder would let the loops pass unseen.
  ASSERT_FALSE(各技能.empty());
  for (auto* 配置 : 各技能)
    for (int 级 = 1; 级 <= 配置->等级上限(); ++级) {
      auto 文 = 技能文本工具::标签(配置, "FFFFFF") + "\n" + 技能文本工具::元数据文本(配置, 级) + "\n" + 技能文本工具::组装说明(配置, 级);
      // Leftover braces, placeholder text, doubled words or signs, empty brackets and zero
      // amounts: any one of them fails the level being read.
      for (auto* 坏 : {"{", "}", "暂无说明", "、、", "，，", "（）", "「」", "伤害伤害", "属性属性", "%%", "+-", "--", "× ", "：\n", "-0%", "+0%", "×0倍"})
        EXPECT_FALSE(文本::含有(文, 坏)) << 配置->技能名称 << " Lv." << 级 << " 有 " << 坏 << "\n" << 文;
      bool 战斗中施放 = 配置->类型 == 技能类型::主动攻击 || 配置->类型 == 技能类型::主动辅助;
      // Only skills cast in battle must describe an effect; passives pass straight away.
      EXPECT_TRUE(!战斗中施放 || !技能文本工具::实际效果文本(配置, 级).empty()) << 配置->技能名称;
    }
}

// 用尽一种层数的技能说得出它的名字，攒它的也要说，玩家才对得上。
TEST(技能文字, 攒层数的说出用尽它的在等什么) {
  auto 各技能 = 资源::加载全部<技能配置>("配置/SO/技能");
  std::set<const BUFF配置*> 用得着;
  for (auto* 配置 : 各技能)
    for (auto& 行 : 配置->效果步骤) 用得着.insert(行.消耗BUFF);
  int 几个 = 0;
  for (auto* 配置 : 各技能)
    for (auto& 行 : 配置->效果步骤) {
      // Null is ruled out first: rows that consume nothing may have put a null into the set.
      if (!行.附加BUFF || !用得着.contains(行.附加BUFF)) continue;
      EXPECT_TRUE(文本::含有(配置->技能说明, 行.附加BUFF->资产名)) << 配置->技能名称 << "：" << 配置->技能说明;
      ++几个;
    }
  // Shows that the loop above really compared something, at least twice.
  EXPECT_GT(几个, 1);
}
