/*
 * Sets up a sample expedition when the component starts. It creates the player data, adds party,
 * skills and bag items, builds one layer by hand from 各格, then instantiates the adventure panel
 * and starts the dungeon with that layer. The player data comes first because the characters and
 * items are stored in it.
 */
#include "../../data/人物数据.hpp"
#include "../../data/副本数据类.hpp"
#include "../../data/技能实例.hpp"
#include "../../data/技能配置.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/物品配置.hpp"
#include "../../data/酒馆NPC配置.hpp"
#include "../../platform/模板.hpp"
#include "../../player/玩家数据.hpp"
#include "../副本层数据.hpp"
#include "../副本生成器.hpp"
#include "副本探险控制.hpp"

// 样品：一排走得到的格子，样样都有；队伍会全部的探索技能，背包里什么都带着一点。
class 样品探险 : public 组件 {
public:
  std::vector<const 酒馆NPC配置*> 队伍;
  std::vector<const 技能配置*> 技能;
  std::vector<const 物品配置*> 行囊;
  std::string 副本 = "地下洞窟";
  std::vector<节点类型> 各格;  // 自左而右；入口之后
  字段表(队伍, 技能, 行囊, 副本, 各格)

protected:
  void 开始时() override {
    auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
    玩家->自动保存关闭 = 玩家->已看副本引导 = true;
    玩家->金币 = 100000;
    for (auto* 来人 : 队伍) {
      auto* 人 = 来人->创建人物(玩家->本节点());
      玩家->角色列表.添加(人);
      副本生成器::出战队友.添加(人);
    }
    // Needs at least one entry in 队伍, as the first character becomes the lead and learns the
    // skills.
    玩家->主控角色 = 玩家->角色列表[0];
    for (auto* 招 : 技能) 玩家->主控角色->习得技能(招);
    玩家->同步背包容量();
    for (auto* 物 : 行囊) {
      auto 新 = std::make_shared<物品实例>(物);
      新->是否揭示 = true;
      玩家->后台放入背包(新);
    }

    auto* 定义 = 资源::取模板("预制体/副本/" + 副本)->根()->取<副本数据类>();
    // The extra column is for the entrance: five entries in 各格 give a layer 6 wide and 3 high,
    // with only the row y = 0 filled.
    auto 层 = std::make_shared<副本层数据>(定义->起始层(), int(各格.size()) + 1, 3);
    层->节点网格[{0, 0}] = 节点类型::入口;
    for (int 位 = 0; 位 < int(各格.size()); ++位) {
      层->节点网格[{位 + 1, 0}] = 各格[size_t(位)];
      层->已探明网格[{位 + 1, 0}] = true;
    }
    副本生成器::设当前副本配置(定义);
    auto* 面板 = 资源::取模板("预制体/冒险面板")->实例化(本节点());
    面板->取<副本探险控制>()->开始副本(定义, {层});
  }
};
登记组件(样品探险)
