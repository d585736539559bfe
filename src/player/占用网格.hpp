/*
 * A working copy of which cells are taken, built from an item list. Marking cells here changes
 * neither that list nor the items.
 */
#pragma once
#include "容器类.hpp"
#include <optional>

class 物品配置;

// 一片格子里哪些已经占住。东西不经玩家的手进入背包或仓库时，用它找位置：先从头到尾试遍直放，再试横放。
// 玩家看着的格子另有规矩：容器类::尝试放置物品。
class 占用网格 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;

  占用网格(int 每行格数, int 格数);  // 末行可能不满
  // Leaving out one item treats its cells as free, for asking what would fit once it is gone.
  占用网格(int 每行格数, int 格数, const 物品表& 已放, const 物品实例* 不算 = nullptr);

  struct 空位 {
    格位 处;
    占地 地;
    bool 旋转 = false;
    void 安放(物品实例& 物品) const;
  };
  std::optional<空位> 占一处(const 物品配置& 物品);  // 找到即占住
  void 占住(const 物品实例& 物品);                   // 它现在的位置；超出的部分不算
  // Counts single cells; they may be scattered, so a large item can still fail to fit.
  int 剩余空位() const { return 空格; }

  static 占地 所占(const 物品实例& 物品);  // 照定义与朝向；存下的大小可能是旧的

private:
  std::optional<格位> 搜寻网格空位(占地 地) const;
  bool 空着(格位 处, 占地 地) const;
  void 占住(格位 处, 占地 地);

  // Declaration order matters: the table's size is computed from the two counts initialised before
  // it.
  int 列数, 行数, 空格;
  std::vector<char> 占着;  // 逐行；末行缺的格子从一开始就占着
};
