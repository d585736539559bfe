#include "panels/character/物品简介框逻辑.hpp"
#include "panels/character/背包面板逻辑.hpp"
#include "panels/town/容器面板逻辑.hpp"
#include "panels/town/装备面板逻辑.hpp"
#include "platform/随机.hpp"
#include "行囊场.hpp"
#include <set>

class 物品面板混战 : public 行囊场 {};

// 几个面板一起乱用：除了卖掉丢掉的，一件不少，一件不多。次数可由 YUANTU_TRIALS 给。
TEST_F(物品面板混战, 怎样用都不丢不重) {
  const char* 给的 = std::getenv("YUANTU_TRIALS");
  int 次数 = 给的 ? std::atoi(给的) : 1500;
  页大小(7, 4);
  仓库(), 仓库();
  auto* 装备 = 打开<装备面板逻辑>("预制体/面板/共用/装备面板");
  auto* 容器 = 打开<容器面板逻辑>("预制体/面板/副本/容器面板");
  auto* 背包面板 = 装备->本节点()->向下取<背包面板逻辑>();
  玩家数据::物品表 箱;
  auto 骰 = [](int 几面) { return 随机::整数(0, 几面); };
  std::set<物品> 应有;
  随机::播种(7);
  容器->打开容器("箱", 容器等级::普通宝箱, 箱, {}, 42, 7);
  for (int 步 = 0; 步 < 次数; ++步) {
    auto 各表 = 玩家->全部物品表();
    各表.push_back(箱);
    auto& 表 = 各表[size_t(骰(int(各表.size())))];
    物品 件 = 表.空() ? nullptr : 表[骰(表.数量())];
    switch (骰(8)) {
      case 0:
        if (应有.size() < 60) {
          auto 新 = 骰(2) ? 穿戴("甲", 装备部位(骰(7)), 装备类型::单手剑) : 物("物", 物品类型::材料, 1 + 骰(2), 1 + 骰(3), 骰(6));
          新->是否揭示 = true;
          应有.insert(新);
          箱.添加(新);
        }
        break;
      case 1: 容器->全拿(); break;
      case 2: 背包面板->批量入库(); break;
      case 3: 背包面板->一键整理(); break;
      case 4:
        if (件 && 件->所属容器) 装备->尝试双击装备(件, 件->所属容器);
        break;
      case 5:
        if (件 && 骰(4) == 0) {
          auto* 框 = 打开<物品简介框逻辑>("预制体/简介框");
          框->初始化(件, false);
          框->售卖();
          框->本节点()->销毁();
          if (!表.含有(件)) 应有.erase(件);
        }
        break;
      case 6:
        容器->关闭容器();
        容器->打开容器("箱", 容器等级::普通宝箱, 箱, {}, 42, 7);
        break;
      case 7: 背包面板->仓库栏下拉->设值(骰(3)); break;
    }
    引擎::推进(0.01f);
    std::multiset<物品> 找到;
    auto 查 = 玩家->全部物品表();
    查.push_back(箱);
    查.push_back(主角->装备);
    for (auto& 一张 : 查) 找到.insert(一张.全部().begin(), 一张.全部().end());
    ASSERT_TRUE(std::equal(找到.begin(), 找到.end(), 应有.begin(), 应有.end())) << "第 " << 步 << " 步：" << 找到.size() << " 件，应有 " << 应有.size();
  }
  EXPECT_GT(主角->装备.数量(), 3);
}
