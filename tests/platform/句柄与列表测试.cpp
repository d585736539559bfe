/*
 * Checks what holds when things change underneath their users: handles whose node is destroyed,
 * lists shared by copying or altered during a loop, and subscribers that come and go during a
 * call.
 */
#include "platform/列表.hpp"
#include "platform/多播.hpp"
#include "platform/节点.hpp"
#include <gtest/gtest.h>
#include <memory>
#include <unordered_map>

TEST(句柄测试, 销毁后读作空且不会认错后来者) {
  句柄<节点> 旧 = 节点::创建("旧");
  std::unordered_map<句柄<节点>, int> 表{{旧, 7}};
  旧->销毁();
  句柄<节点> 新 = 节点::创建("新");  // 多半得到同一个槽
  EXPECT_FALSE(旧);
  EXPECT_TRUE(旧 == nullptr);
  EXPECT_TRUE(旧.曾设置());
  EXPECT_NE(旧, 新);
  // A dead handle must keep its hash and equality, or entries keyed by it could no longer be
  // found.
  EXPECT_EQ(表.at(旧), 7);
  EXPECT_FALSE(表.contains(新));
  新->销毁();
}

TEST(列表测试, 复制的是同一张表) {
  列表<int> 背包{1, 2, 3}, 视图 = 背包;
  视图.添加(4);
  EXPECT_EQ(背包.全部(), (std::vector{1, 2, 3, 4}));
  EXPECT_FALSE(背包.副本().同一张(背包));
  背包.换成(视图);  // 来源就是自己
  背包.追加(背包);
  EXPECT_EQ(视图.数量(), 8);
  // Assignment ties 视图 to another list and leaves the shared one alone, so 背包 keeps its 8.
  视图 = 列表<int>{9};
  EXPECT_EQ(背包.数量(), 8);
}

TEST(列表测试, 遍历看到的是开始时的内容) {
  列表<std::shared_ptr<int>> 队伍;
  for (int i = 0; i < 3; ++i) 队伍.添加(std::make_shared<int>(i));
  std::vector<int> 见过;
  for (auto& 员 : 队伍) {
    见过.push_back(*员);
    if (*员 == 0) 队伍.清空();                         // 元素仍然活到遍历结束
    if (*员 == 1) 队伍.添加(std::make_shared<int>(9));
    // At 0 the list is empty, at 1 and 2 it holds just the 9, yet the outer loop still walks 0, 1,
    // 2.
    for (auto& 里 : 队伍) EXPECT_EQ(*里, 9);
  }
  EXPECT_EQ(见过, (std::vector{0, 1, 2}));
  EXPECT_EQ(队伍.数量(), 1);
}

TEST(多播测试, 通知途中的来去) {
  多播<int> 播;
  std::vector<std::string> 听到;
  int 乙 = 0;
  播.订阅([&](int) {
    听到.push_back("甲");
    播.退订(乙);
    // A subscriber added during a call is first heard in the next one. The second call adds
    // another 丙, but just the first one sounds.
    播.订阅([&](int) { 听到.push_back("丙"); });
  });
  乙 = 播.订阅([&](int) { 听到.push_back("乙"); });
  播(1);
  EXPECT_EQ(听到, (std::vector<std::string>{"甲"}));
  播(1);
  EXPECT_EQ(听到, (std::vector<std::string>{"甲", "甲", "丙"}));
}
