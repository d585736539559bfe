/*
 * Names the special rules a dungeon can carry and declares how to find one by dungeon name,
 * describe it and build the BUFF objects used with it.
 */
#pragma once
#include "BUFF子效果.hpp"

class BUFF配置;

// 每个副本自带的一条特殊规则。
枚举(副本机制,
  无, 活的森林, 亡灵重生, 寄生, 繁殖, 树液木船, 寒冷, 灼热, 中毒, 暴动, 幽闭幻觉, 魔力抑制, 等级压制)

class 副本机制工具 {
public:
  static 副本机制 按名称(std::string_view 副本名称);
  static std::string 说明(副本机制 机制);

  // 探索中造出的状态（严寒、暴动、寄生……）。没有编号，登记处查不到。
  static BUFF配置* 新建机制BUFF(const std::string& buff名称, int buff类型, bool 永久buff, int 层数上限,
                            std::vector<BUFF子效果> 子效果列表);
  static BUFF子效果 属性修饰(const std::string& 属性名, int 每层数值);
  static BUFF子效果 跳过行动子效果();
};
