/*
 * Loads a kept old save through the current game and compares the names it listed with those in a
 * save made from the loaded player, so a name that no longer resolves shows up as missing.
 */
#include "存档场.hpp"
#include "晚期游戏.hpp"
#include <set>

// 第一个版本写下的存档，里面每种物品、技能、职业、立绘、配方与 BUFF 各有一份。永远要读得回来：
// 认不得的名字是不作声丢掉的。这里说少了什么时，别改这份文件，去 存档数据_改名.cpp 登记旧名。
static const std::string 留存的 = "tests/frontend/第一版.存档";

// Duplicates are kept, so losing one of two equal items is noticed, and the prefix keeps an item
// and a skill of the same name apart.
static std::multiset<std::string> 名单(const 存档数据& 存) {
  std::multiset<std::string> 出;
  auto 记物品 = [&](const std::vector<物品存档>& 各件) {
    for (auto& 件 : 各件) 出.insert("物品 " + 件.物品名);
  };
  for (auto& 页 : 存.仓库列表) 记物品(页.物品列表);
  for (auto* 袋 : {&存.背包.通用袋, &存.背包.消耗品袋, &存.背包.食材袋, &存.背包.装备袋}) 记物品(*袋);
  for (auto& 人 : 存.角色列表) {
    记物品(人.装备);
    出.insert("立绘 " + 人.立绘名);
    for (auto& 技能 : 人.技能列表) 出.insert("技能 " + 技能.技能名称);
    for (auto& 职业 : 人.拥有职业) 出.insert("职业 " + 职业.职业名称);
  }
  for (auto& 名 : 存.已解锁配方名称) 出.insert("配方 " + 名);
  for (int id : 存.buffID列表) 出.insert("BUFF " + std::to_string(id));
  return 出;
}

TEST_F(存档场, 第一版的存档里什么也不少) {
  文件::复制(留存的, 存档管理器::槽位路径(2));
  auto 记录 = 存档管理器::获取存档(2);
  ASSERT_TRUE(记录);
  ASSERT_TRUE(存档管理器::读取(2));
  auto 原有 = 名单(*记录), 现有 = 名单(*存档数据::从玩家创建(*玩家));
  EXPECT_GT(原有.size(), 900u);
  if (原有.size() == 现有.size()) return;  // 改了名的也算在
  for (auto& 名 : 原有)
    if (原有.count(名) > 现有.count(名)) ADD_FAILURE() << "少了，或者改了名：" << 名;
}

// 只在存档的写法有意改变、又决定另留一份时跑：./test frontend --gtest_also_run_disabled_tests --gtest_filter=*另留一份
TEST_F(存档场, DISABLED_另留一份) {
  晚期游戏(*玩家, 1000, 12, 1);
  ASSERT_TRUE(存档管理器::保存(1));
  文件::复制(存档管理器::槽位路径(1), 留存的);
}
