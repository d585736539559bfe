/*
 * Keeps what is needed to undo a chip operation: copies of the bag and warehouse lists, the slots,
 * and each item's placement.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/对象.hpp"
#include <map>
#include <memory>
#include <vector>

class 容器类;
class 物品实例;
struct 魔导器晶片槽;

struct 物品摆放状态 {
  int 起始行 = -1, 起始列 = -1;
  int 当前宽度 = 0, 当前高度 = 0;
  bool 是否旋转 = false;
  bool 是否揭示 = false;
  句柄<容器类> 所属容器;
};

// 动晶片之前的全部行李：卸下、镶嵌、交换若让背包乱了或仓库满了，就照此还原。
struct 晶片卸下快照 {
  using 物品表 = 列表<std::shared_ptr<物品实例>>;  // 各表都是副本，物品是同一件

  物品表 通用袋, 装备袋, 消耗品袋, 食材袋;
  std::vector<物品表> 各仓库;
  物品表 临时仓库;
  int 在场件数 = 0;  // 四袋、各仓库与临时仓库
  int 仓库存量 = 0;  // 其中在仓库的
  std::shared_ptr<魔导器晶片槽> 槽记录;
  std::shared_ptr<魔导器晶片槽> 附加槽记录;  // 两槽之间移动时的另一个
  // The copied lists share their items with the live ones, so position, rotation and container
  // need their own record per item.
  std::map<std::shared_ptr<物品实例>, 物品摆放状态> 摆放状态表;
};
