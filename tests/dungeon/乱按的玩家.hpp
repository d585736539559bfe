/*
 * Plays an exploration by random input. Each call of 按一下 does one thing that suits the moment and
 * says whether the run goes on: a fight is settled at once, a pending question is usually
 * answered, and otherwise a weighted draw picks from 各招. The draws all go through 随机, so seeding
 * it first makes the player's choices repeatable.
 */
#pragma once
#include "battle/controller/副本战斗控制.hpp"
#include "data/人物数据.hpp"
#include "data/副本数据类.hpp"
#include "data/消耗品配置.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "dungeon/exploration/副本探险控制.hpp"
#include "dungeon/副本层数据.hpp"
#include "platform/引擎.hpp"
#include "platform/随机.hpp"
#include "player/玩家数据.hpp"

// 随便按的玩家：此刻按得动的，随便按一样，直到探险结束。新的按法加进 各招。
// 战斗的胜负由骰子决定；地上的东西一件件捡进背包。
class 乱按的玩家 {
public:
  struct 招 {
    int 权重;
    std::function<void()> 按;
  };
  std::vector<招> 各招;
  int 胜率 = 90, 撤退率 = 5;

  explicit 乱按的玩家(副本探险控制& 探险) : 探险(探险) {
    static constexpr 格坐标 各向[]{{1, 0}, {-1, 0}, {0, 1}, {0, -1}};
    // The lambdas hold this, so the object must stay where it was built; a copy would still press
    // for the first one.
    各招 = {{60, [this] { auto 向 = 随机::选一(各向); this->探险.尝试移动(向.x, 向.y); }},
            {25, [this] { this->探险.点击节点交互按钮(); }},
            {10, [this] { 捡一件(); }},
            {5, [this] { this->探险.待机行动(); }},
            {5, [this] { 施展(); }},
            {5, [this] { 用一件工具(); }}};
  }

  // 答探险还在不在继续。
  bool 按一下() {
    if (探险.阶段() == 探险阶段::离开) return false;
    if (探险.正在战斗中()) return 打完(), true;
    auto& 选项 = 探险.待答.选项们;
    // An optional question is answered two times in three, on 1 or 2 out of 0 to 2; otherwise an
    // ordinary move is tried with the question still open.
    if (!选项.empty() && (探险.待答.必答 || 随机::整数(0, 3) > 0)) return 探险.选择(随机::整数(0, int(选项.size()))), true;
    int 合计 = 0;
    for (auto& 招 : 各招) 合计 += 招.权重;
    int 点 = 随机::整数(0, 合计);
    // The weights add up to 110. With 点 at 70, the first move leaves 10 and the second takes it to
    // -15, so the second is pressed.
    for (auto& 招 : 各招)
      if ((点 -= 招.权重) < 0) return 招.按(), true;
    return true;
  }

private:
  void 打完() {
    副本探险控制::敌人表 敌人 = 探险.配置->普通敌人;
    if (敌人.size() > 2) 敌人.resize(2);
    bool 首领 = 探险.此处().类型() == 节点类型::BOSS;
    探险.获取战斗控制()->结束并清理();
    // By default 0 to 89 wins, 90 to 94 retreats and 95 to 99 loses; before the boss 90 to 99 all
    // lose.
    int 点 = 随机::整数(0, 100);
    if (点 < 胜率)
      探险.报告战斗胜利(首领, {{探险.出战角色[0], int(敌人.size())}}, 10, 敌人, 0, {});
    else if (点 < 胜率 + 撤退率 && !首领)  // 首领面前逃不掉
      探险.战斗撤退();
    else
      探险.报告战斗失败("");
  }
  void 施展() {
    auto 各条 = 探险.收集探索技能();
    if (!各条.empty()) 探险.使用探索技能(各条[size_t(随机::整数(0, int(各条.size())))]);
  }
  void 用一件工具() {
    引擎::推进(1);  // 不让手指落得太快
    // Five outcomes, two of which (3 and 4) reach default. The tools are made on the spot by 一件
    // and do not come from the backpack.
    switch (随机::整数(0, 5)) {
      case 0: return 探险.使用帐篷();
      case 1: return 探险.烹饪饱腹剩余() > 0 ? 探险.使用烹饪() : 探险.完成烹饪({一件(物品类型::食材), 一件(物品类型::食材)});
      case 2: return 探险.对目标使用魔导瓶(随机::选一(探险.玩家->角色列表));
      default:
        auto 物 = 一件(物品类型::消耗品);
        auto& 效果 = dynamic_cast<const 消耗品配置*>(物->数据)->效果;
        if (效果 == "探查") 探险.使用探查卷轴(物);
        if (效果 == "开锁") 探险.使用万能钥匙(物);
    }
  }
  static std::shared_ptr<物品实例> 一件(物品类型 类型) { return std::make_shared<物品实例>(随机::选一(物品数据管理器::获取物品列表(类型))); }
  void 捡一件() {
    auto 处 = 探险.此处();
    auto 容器 = 处.容器();
    if (探险.阶段() != 探险阶段::探索 || !容器 || !容器->已解锁 || 容器->物品列表.空()) return;
    auto 物 = 容器->物品列表[0];
    // The item leaves the container only once the backpack has taken it, so a full backpack leaves
    // it where it was.
    if (探险.玩家->后台放入背包(物)) 容器->物品列表.移除(物);
    if (容器->物品列表.空()) 处.节点熄灭();
  }

  副本探险控制& 探险;
};
