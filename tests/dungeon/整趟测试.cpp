#include "乱按的玩家.hpp"
#include "dungeon/副本生成器.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/模板.hpp"
#include "platform/资源.hpp"
#include "player/仓库容器.hpp"
#include "player/背包类.hpp"
#include "ui/UI管理器.hpp"
#include <gtest/gtest.h>
#include <set>

// 真正的副本，随便按的玩家，从进门到回城。
class 整趟测试 : public testing::Test {
protected:
  整趟测试() {
    引擎::复位();
    日志::捕获();
    日志::只记(日志::级别::错误);
  }
  ~整趟测试() override { 引擎::复位(); }

  static 人物数据* 队员(玩家数据& 玩家, const std::string& 名) {
    auto* 新 = 节点::创建("角色_" + 名, 玩家.本节点())->添加<人物数据>();
    新->名称 = 名;
    新->重新计算战斗属性();
    玩家.角色列表.添加(新);
    return 新;
  }

  // 一件东西只在一处，数值都在界内。
  static void 查(副本探险控制& 探险) {
    auto& 玩家 = *探险.玩家;
    for (人物数据* 人 : 玩家.角色列表) {
      ASSERT_GE(人->生命值, 0);
      ASSERT_LE(人->生命值, 人->生命上限);
      ASSERT_GE(人->魔力值, 0);
      ASSERT_LE(人->魔力值, 人->魔力上限);
    }
    ASSERT_GE(玩家.疲劳值, 0);
    ASSERT_TRUE(探险.此处());
    std::set<const 物品实例*> 见过;
    auto 数 = [&](const 列表<std::shared_ptr<物品实例>>& 表) {
      for (auto& 物 : 表) ASSERT_TRUE(物 && 见过.insert(物.get()).second) << "同一件东西在两处";
    };
    for (auto& 袋 : 玩家.背包物品->四袋()) 数(袋);
    for (auto& 仓库 : 玩家.仓库列表) 数(仓库->物品列表);
    数(玩家.临时仓库);
    for (auto& 层 : 探险.层列表) {
      for (auto& [格, 状态] : 层->容器状态表) 数(状态->物品列表);
      for (auto& [格, 暂存] : 层->节点暂存表) 数(暂存);
    }
  }

  int 攻略 = 0;  // 走到底打倒了首领的

  // 答按了几下才回城。
  int 走一趟(const std::string& 楼层, const std::string& 副本名, int 种子) {
    引擎::复位();
    日志::只记(日志::级别::错误);
    随机::播种(uint64_t(种子));
    auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
    玩家->自动保存关闭 = true;
    玩家->确保背包物品存在();
    玩家->主控角色 = 队员(*玩家, "甲");
    副本生成器::出战队友.换成({玩家->主控角色, 队员(*玩家, "乙"), 队员(*玩家, "丙")});
    auto* 副本 = 节点::创建("副本")->添加<副本数据类>();
    auto* 源 = 资源::取模板("预制体/副本/" + 楼层)->根()->取<副本数据类>();
    副本数据类::成对字段(*源, *副本, [](const char*, auto& 甲, auto& 乙) { 乙 = 甲; });
    副本->副本名称 = 副本名;
    auto* 探险 = 节点::创建("探险")->添加<副本探险控制>();
    探险->开始副本(副本);
    乱按的玩家 手(*探险);
    int 次数 = 0;
    while (次数 < 20000 && 手.按一下()) {
      ++次数;
      查(*探险);
      if (HasFatalFailure()) break;
    }
    攻略 += 探险->已攻略;
    return 次数;
  }
};

// 楼层与敌人是真的，机制与陷阱十二个副本轮着来。
TEST_F(整趟测试, 随便按也走得完) {
  static constexpr const char* 各副本[]{"密语森林", "亡灵埋骨地", "菇之森",   "虫巢",     "树液海洋", "雪原冻土",
                                        "熔岩焦土", "沼泽湿地",   "魔兽平原", "地下洞窟", "魔导迷宫", "浮空岛"};
  const char* 趟数 = std::getenv("YUANTU_TRIALS");
  for (int 种子 = 0; 种子 < (趟数 ? std::atoi(趟数) : 120); ++种子) {
    std::string 名 = 各副本[种子 % 12];
    SCOPED_TRACE(文本::格式("{0}，种子 {1}", 名, 种子));
    ASSERT_LT(走一趟(种子 % 5 ? "地下洞窟" : "密语森林", 名, 种子), 20000) << "困住了";
    if (HasFatalFailure()) return;
  }
  EXPECT_GT(攻略, 0);
}
