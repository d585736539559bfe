/*
 * Plays a one-second animation built by hand and checks its poses, its ending and its looping.
 */
#include "platform/骨骼动画.hpp"
#include "platform/引擎.hpp"
#include <gtest/gtest.h>

TEST(骨骼动画, 播完与循环_没有数据或动画时从不播完) {
  auto* 数据 = 资源::造<骨骼数据>("斩击");
  数据->动画["斩"].秒 = 1;
  数据->动画["斩"].部件 = {{.帧 = {{.时 = 0.5f}, {.时 = 1, .位置 = {10, 0}, .透明 = 0}}}};
  auto* 图 = 节点::创建("特效")->添加<骨骼图形>();
  EXPECT_THROW(图->初始化(), std::runtime_error);
  图->播放("斩", false);
  引擎::推进(2);
  EXPECT_FALSE(图->播完());

  图->数据 = 数据;
  图->速度 = 2;
  EXPECT_FALSE(图->有动画("刺"));
  图->播放("斩", false);
  auto* 部件 = 图->本节点()->子(0)->取<图形>();
  EXPECT_EQ(部件->透明度(), 0);
  // At speed 2 this reaches 0.75, halfway between the keys at 0.5 and 1, hence opacity 0.5 and x
  // 5.
  引擎::推进(0.375f);
  EXPECT_EQ(部件->透明度(), 0.5f);
  EXPECT_EQ(部件->本节点()->位置().x, 5);
  EXPECT_FALSE(图->播完());
  引擎::推进(0.2f);
  EXPECT_TRUE(图->播完());

  图->播放("斩", true);
  引擎::推进(5);
  EXPECT_FALSE(图->播完());
  EXPECT_EQ(图->本节点()->子数(), 1);
  引擎::复位();
}
