/*
 * Describes one dungeon as a component: its enemies, floor limits, grid size, container art and
 * fish. The static functions compute a floor range from the dungeon number alone, while the member
 * ones read the stored limits and keep them at 1 or above.
 */
#pragma once
#include "枚举.hpp"
#include "鱼配置.hpp"
#include "../platform/组件.hpp"

class 敌人配置;
class 容器品质权重配置;

// 一个副本的定义，挂在副本列表各条目的模板上；正在探索的那份由 副本生成器 带过场景。
// 层数在全部副本中连续编号。
class 副本数据类 : public 组件 {
public:
  // Entry n - 1 belongs to dungeon n. Changing an entry shifts the start of every later dungeon.
  static constexpr std::array 每副本层数表{5, 5, 7, 7, 9, 9, 9, 9, 10, 10, 10, 10};

  std::string 副本名称;  // 也决定副本机制
  int 副本编号 = 0;      // 1..12
  std::string 副本介绍;
  const 精灵* 背景图 = nullptr;
  const 精灵* 钓鱼背景 = nullptr;
  int 级别 = 0;
  int 最低层数 = 0;
  int 最高层数 = 0;
  int 回城传送门数量 = 3;
  std::vector<const 敌人配置*> 普通敌人;
  std::vector<const 敌人配置*> 精英敌人;
  const 敌人配置* BOSS = nullptr;
  std::vector<const 敌人配置*> BOSS候选;
  const 敌人配置* 隐藏BOSS = nullptr;
  int 推荐战力 = 0;  // 0 = 由 战力计算 估出
  int 最低敌人等级 = 0;
  int 最高敌人等级 = 0;
  std::vector<const 模板*> 事件组;  // 这两组没有代码读：事件与陷阱是 副本探险控制 里的表
  std::vector<const 模板*> 陷阱组;
  int 每层网格宽 = 5;
  int 每层网格高 = 6;
  std::array<const 精灵*, 6> 容器外观{};  // 各等级的关、开
  std::vector<鱼配置> 鱼列表;             // 空 = 用内置的鱼表
  const 容器品质权重配置* 鱼品质权重 = nullptr;

  字段表继承(组件, 副本名称, 副本编号, 副本介绍, 背景图, 钓鱼背景, 级别, 最低层数, 最高层数, 回城传送门数量, 普通敌人, 精英敌人, BOSS, BOSS候选, 隐藏BOSS,
         推荐战力, 最低敌人等级, 最高敌人等级, 事件组, 陷阱组, 每层网格宽, 每层网格高, 容器外观, 鱼列表, 鱼品质权重)

  static int 推算起始层(int 副本编号);
  static int 推算结束层(int 副本编号);
  int 起始层() const;
  int 结束层() const;

  // Closed and open sit side by side, so a tier value of 2 gives 4 and 5, the last two of the six
  // sprites.
  static int 容器外观索引(容器等级 等级, bool 打开) { return int(等级) * 2 + (打开 ? 1 : 0); }
  const 精灵* 取容器外观(容器等级 等级, bool 打开) const;
};
