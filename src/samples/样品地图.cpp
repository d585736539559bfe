/*
 * Shows the exploration map on a generated floor, with a player and lead character created for it.
 */
#include "../data/人物数据.hpp"
#include "../data/副本数据类.hpp"
#include "../dungeon/exploration/探险地图.hpp"
#include "../dungeon/副本生成器.hpp"
#include "../platform/模板.hpp"
#include "../platform/节点.hpp"
#include "../platform/资源.hpp"
#include "../platform/随机.hpp"
#include "../player/玩家数据.hpp"

// 样品：走到一半的一层。
class 样品地图 : public 组件 {
public:
  std::string 副本 = "地下洞窟";
  字段表(副本)

protected:
  void 开始时() override {
    auto* 玩家 = 节点::创建("玩家管理")->添加<玩家数据>();
    玩家->主控角色 = 节点::创建("角色")->添加<人物数据>();
    玩家->主控角色->立绘 = 资源::取精灵("精灵/人物/小满");
    auto* 定义 = 资源::取模板("预制体/副本/" + 副本)->根()->取<副本数据类>();
    副本生成器::设当前副本配置(定义);
    // Seeded before generation, so the floor is repeatable.
    随机::播种(11);
    auto 层 = 副本生成器::生成单层(定义, 2, false, true);
    for (格坐标 处 : 层->各格()) {
      // Cell (2,3) sums to 5: explored but not triggered. Cell (1,0) is both.
      层->已探明网格[处] = 处.x + 处.y < 6;
      层->已触发网格[处] = 处.x + 处.y < 2;
    }
    本节点()->取<探险地图>()->显示层(层, {1, 1});
  }
};
登记组件(样品地图)
