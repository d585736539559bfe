/*
 * Gives each test a player with a backpack, and makes the items and warehouses to try on it. 物
 * builds an item on a definition from 定义, 仓库 adds a warehouse to the player, and 处 turns where an
 * item lies into a 位置 that can be compared and printed.
 */
#pragma once
#include "../data/人物场.hpp"
#include "player/仓库容器.hpp"
#include "player/背包类.hpp"
#include "ui/UI管理器.hpp"

// 一名带着空背包、还没有仓库的玩家；提示都记下来。
class 行李场 : public 人物场 {
protected:
  using 物品 = std::shared_ptr<物品实例>;
  背包类* 背包 = 玩家->确保背包物品存在();

  行李场() {
    节点::创建("界面")->添加<UI管理器>();
    UI管理器::捕获提示();
  }

  template <class 配置型 = 物品配置> static 配置型* 定义(const std::string& 名, 物品类型 类型, int 宽 = 1, int 高 = 1) {
    auto* 配置 = 资源::造<配置型>(名);
    配置->物品名 = 名;
    配置->物品类型 = 类型;
    配置->默认宽度 = 宽;
    配置->默认高度 = 高;
    return 配置;
  }
  static 物品 物(const std::string& 名, 物品类型 类型 = 物品类型::材料, int 宽 = 1, int 高 = 1, int 品阶 = 0) {
    auto 新 = std::make_shared<物品实例>(定义(名, 类型, 宽, 高));
    新->品阶 = 品阶;
    return 新;
  }
  std::shared_ptr<仓库容器> 仓库(std::vector<int> 允许类型 = {0}) {
    玩家->玩家新建仓库();
    // The new warehouse is picked up from the end of the player's list.
    auto 新 = 玩家->仓库列表.末尾();
    新->允许类型 = std::move(允许类型);
    return 新;
  }
  // 让仓库的每一页只有这么大。
  void 页大小(int 宽, int 高) { 玩家->仓库页宽度 = 宽, 玩家->仓库页高度 = 高; }

  struct 位置 {
    // The column comes first here, whereas 格子场::放 takes the row first.
    int 列, 行;
    bool 旋转 = false;
    bool operator==(const 位置&) const = default;
    friend std::ostream& operator<<(std::ostream& 出, const 位置& 处) {
      return 出 << "列" << 处.列 << " 行" << 处.行 << (处.旋转 ? " 横放" : "");
    }
  };
  static 位置 处(const 物品& 物) { return {物->起始列, 物->起始行, 物->是否旋转}; }
};
