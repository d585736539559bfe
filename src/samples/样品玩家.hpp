/*
 * Holds the scene settings for a player created when a scene is opened on its own.
 */
#pragma once
#include "../platform/组件.hpp"
#include <string>
#include <vector>

class 酒馆NPC配置;
class 物品配置;
struct 精灵;
class 玩家数据;

// 单独打开一个场景时没有玩家：造一支带着些行李的队伍。从标题一路进来的什么也不做。
class 样品玩家 : public 组件 {
public:
  std::vector<const 酒馆NPC配置*> 队伍;  // 第一个当主角
  std::vector<const 物品配置*> 行李;
  int 每样几件 = 1;
  int 强化 = 0;  // 大于 0：行李里的装备都加到这么多，名字前面也有字
  int 金币 = 12345, 余烬 = 0, 神辉 = 0, 贤者之石碎片 = 240, 公会积分 = 130;
  std::string 主角名;  // 空 = 本来的
  int 练到 = 0;        // 大于 0：人人到这个等级，会几十个技能，有全部称号，什么都通关了
  const 精灵* 主角立绘 = nullptr;  // 空 = 本来的
  int 囤货 = 0;                    // 仓库里再放这么多件，各式各样；放不下的在临时仓库
  字段表(队伍, 行李, 每样几件, 强化, 金币, 余烬, 神辉, 贤者之石碎片, 公会积分, 主角名, 练到, 主角立绘, 囤货)

protected:
  void 创建时() override;

private:
  // Const because it changes the player passed in, not these settings.
  void 练出来(玩家数据& 玩家) const;
};
