/*
 * Tests line breaking, tags, glyph widths, label sizes and ellipses. Chinese characters are one
 * font size wide, so expected widths are simple products and 折 can take its limit as a count of
 * characters. It joins the resulting lines with bars for easy comparison.
 */
#include "platform/引擎.hpp"
#include "platform/排版.hpp"
#include "platform/数值.hpp"
#include "platform/文本标签.hpp"
#include "platform/节点.hpp"
#include <gtest/gtest.h>

namespace {
// 按给定的字数折行，各行以 "|" 隔开。
std::string 折(const char* 文, int 每行字数) {
  排版 版(文, 10, {}, true);
  版.折行(float(10 * 每行字数));
  std::string 出;
  for (auto& 行 : 版.各行) {
    if (&行 != &版.各行[0]) 出 += "|";
    // 止 is exclusive and leaves out spaces at the line's end, so they do not appear in the result.
    for (size_t i = 行.起; i < 行.止; ++i) 出 += 文本::编码(std::u32string(1, 版.各字[i].码));
  }
  return 出;
}

TEST(排版, 折行) {
  EXPECT_EQ(折("一二三四五六", 4), "一二三四|五六");
  EXPECT_EQ(折("一二三四，五六", 4), "一二三|四，五六") << "逗号不在行首，带着前一个字下去";
  EXPECT_EQ(折("一二三「四五」", 4), "一二三|「四五」") << "起头的引号不留在行末";
  // The two dots marks hold together and may not lead a line, so 三 moves down with them and fills
  // the second line exactly.
  EXPECT_EQ(折("一二三……四", 4), "一二|三……四") << "省略号不拆开，也不在行首";
  EXPECT_EQ(折("伤害 Dragon 龙", 4), "伤害|Dragon|龙") << "西文的词不拆开，行末的空格不算";
  EXPECT_EQ(折("甲\n\n　乙", 4), "甲||　乙") << "空行与段首的全角空格都保留";
  EXPECT_EQ(折("<color=#FF0000>一二</color>三", 2), "一二|三");
  EXPECT_EQ(折("一二<nobr>三四五</nobr>六", 4), "一二|三四五六");
  EXPECT_EQ(折("一<nobr>二三四五，伤害 Dragon</nobr>", 5), "一|二三四五，|伤害|Dragon") << "比整行还长的，照平常折";
  EXPECT_EQ(折("一<nobr>二<nobr>三</nobr>四五</nobr>六", 4), "一二三|四五六") << "里面的一段收尾之后，外面的接着算";
  EXPECT_EQ(折("", 4), "");
  // Plain filling would give “一二三四五” and “六。”; 五 moves down so that 六 does not stand alone with
  // its full stop.
  EXPECT_EQ(折("一二三四五六。\n七八九十", 5), "一二三四|五六。|七八九十") << "末行不只剩一个字";
}

TEST(排版, 标签) {
  排版 版("白<color=#FF0000>红<COLOR=#00ff00>绿<size=20>大</size></Color>红</color>白<b>粗</b> a<3 <未知>", 10, {}, true);
  // Tags take up no index: 白 is 0, 红 1, 绿 2, 大 3, and the second 红 is 4.
  auto 字 = [&](size_t 位) { return 版.各字.at(位); };
  EXPECT_EQ(字(1).色, (色彩{1, 0, 0, 1}));
  EXPECT_EQ(字(2).色, (色彩{0, 1, 0, 1}));
  EXPECT_EQ(字(3).号, 20);
  EXPECT_EQ(字(4).色, (色彩{1, 0, 0, 1})) << "内层结束后回到外层的颜色";
  EXPECT_EQ(字(4).号, 10);
  EXPECT_FALSE(字(5).色);
  EXPECT_TRUE(字(6).体.粗);
  EXPECT_EQ(版.纯文本(), "白红绿大红白粗 a<3 <未知>") << "不是标签的尖括号照写";
  EXPECT_EQ(排版("<b>甲</b>", 10, {}, false).纯文本(), "<b>甲</b>");
}

// 没有的字拿后备字体的方框顶替，比一个字窄。
TEST(字体, 各族粗细都写得出汉字) {
  for (字族 族 : {字族::楷体, 字族::细楷, 字族::等宽})
    for (bool 粗 : {false, true}) EXPECT_FLOAT_EQ(字体::步进(U'渊', {族, 粗}), 1) << size_t(族) << (粗 ? " 粗" : "");
}

TEST(文本标签测试, 没有窗口也当场量得出) {
  引擎::复位();
  节点* 物 = 节点::创建("字");
  物->设尺寸({200, 50});
  物->隐藏();
  auto* 签 = 物->添加<文本标签>();
  签->设字号(40);
  签->设文本("<color=#FF0000>获得</color>金币");
  // Four characters of 40 make 160. A width of 90 holds two of them, hence two lines below.
  EXPECT_FLOAT_EQ(签->理想宽(), 160);
  float 一行 = 签->理想高();
  EXPECT_FLOAT_EQ(签->理想高(90), 2 * 一行);
  签->设文本("获得金币十枚");
  // Six characters make 240, the unwrapped width, although the node is 200 wide; the height does
  // follow the node.
  EXPECT_FLOAT_EQ(签->理想宽(), 240);
  EXPECT_FLOAT_EQ(签->理想高(), 2 * 一行) << "比节点宽，要折成两行";
  签->设文本("<size=80>大</size>\n小");
  // The line at size 80 is twice as high as the one at 40, three in all.
  EXPECT_FLOAT_EQ(签->理想高(), 3 * 一行) << "行高随行内最大的字";
  EXPECT_EQ(签->文本(), "<size=80>大</size>\n小");
  EXPECT_EQ(签->纯文本(), "大\n小");
}

TEST(排版, 放不下时省略) {
  排版 版("一二三四五六七八九", 10, {}, true);
  版.折行(40);
  // Nine characters at four a line need three lines, but the height leaves room for two, so the
  // second one gives up a character for the ellipsis.
  版.收进(40, 30, 1, true);
  ASSERT_EQ(版.各行.size(), 2u);
  EXPECT_FALSE(版.各行[0].省略);
  EXPECT_TRUE(版.各行[1].省略);
  EXPECT_EQ(版.各行[1].止 - 版.各行[1].起, 3u) << "让出省略号的位置";
}
}  // namespace
