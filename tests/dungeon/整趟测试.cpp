/*
 * Runs whole trips with the random player and checks the state after each press. 走一趟 rebuilds
 * everything from a seed: the player, a party of three, dungeon data copied from a template, then
 * the exploration itself. It returns the number of presses, so reaching the cap of 20000 means the
 * trip got stuck. 攻略 adds up over the trips, and at least one must end in conquest.
 */
#include "乱按的玩家.hpp"
#include "查探险.hpp"
#include "data/技能配置.hpp"
#include "dungeon/副本生成器.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/模板.hpp"
#include "platform/资源.hpp"
#include "ui/UI管理器.hpp"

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
    for (auto* 技能 : 物品数据管理器::获取全部技能())
      if (技能->仅副本技能 || 技能->技能名称 == "治愈术") 新->习得技能(技能);
    新->重新计算战斗属性();
    玩家.角色列表.添加(新);
    return 新;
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
    // 甲 is the template's side and 乙 the new object's. The name is set after the copy so that the
    // template's cannot replace it.
    副本数据类::成对字段(*源, *副本, [](const char*, auto& 甲, auto& 乙) { 乙 = 甲; });
    副本->副本名称 = 副本名;
    auto* 探险 = 节点::创建("探险")->添加<副本探险控制>();
    探险->开始副本(副本);
    乱按的玩家 手(*探险);
    int 次数 = 0;
    while (次数 < 20000 && 手.按一下()) {
      ++次数;
      查探险(*探险);
      // Stops the trip at the first broken state instead of pressing on from it.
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
    // Every fifth seed takes the floors of 密语森林. As 5 and 12 share no factor, 60 seeds pair each
    // name with both floors; seed 25 gives 亡灵埋骨地 on 密语森林.
    ASSERT_LT(走一趟(种子 % 5 ? "地下洞窟" : "密语森林", 名, 种子), 20000) << "困住了";
    if (HasFatalFailure()) return;
  }
  EXPECT_GT(攻略, 0);
}
