/*
 * Declares a component whose buttons open item panels without a dungeon run.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/组件.hpp"
#include <memory>
#include <string>
#include <vector>

class 物品实例;
class 物品配置;
class 赌博面板;
struct 商人节点状态;

// 样品场景里打开探索途中才见得到的物品面板：宝箱、熔炉、坩埚、祭坛、锅、商人、赌博。
// 放进去的、没拿走的都还在，像同一层楼那样。
class 样品容器 : public 组件 {
public:
  std::vector<const 物品配置*> 各件;
  字段表(各件)
  void 塞满行囊();
  void 打开宝箱();
  void 打开熔炉();
  void 打开坩埚();
  void 打开祭坛();
  void 打开锅();
  void 打开商人();
  void 打开装备赌博();
  void 打开晶片赌博();
  操作表(塞满行囊, 打开宝箱, 打开熔炉, 打开坩埚, 打开祭坛, 打开锅, 打开商人, 打开装备赌博, 打开晶片赌博)

private:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  void 赌(赌博面板* 面板, const std::string& 标题, 物品表 攒着);
  // Handed to their panels again at each opening.
  物品表 坩埚, 祭坛, 柜台, 赌来的装备, 赌来的晶片;
  // Empty until 打开商人 first runs.
  std::shared_ptr<商人节点状态> 商人;
};
