/*
 * Declares a purely static service for rank lookup and upgrades, chip slots, summed chip bonuses
 * and the texts for them. It has no state of its own: ranks and chips live in 玩家数据. 升阶 and 镶嵌 run
 * their checks themselves, so calling 可以升阶 or 可以镶嵌 first is only needed to learn the reason in
 * advance.
 */
#pragma once
#include "../data/魔导器配置.hpp"
#include "../data/魔导晶片配置.hpp"
#include "魔导器晶片槽.hpp"

// 队伍的六件魔导器：等阶、晶片与它们带来的加成。升阶与动晶片之后，由调用者 同步背包容量。
class 魔导器管理器 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  // Sizes the name tables; 获取配置 answers null for a type at or beyond it.
  static constexpr int 魔导器数量 = 6;
  static constexpr std::string_view 配置目录 = "配置/SO/魔导器/";
  static constexpr std::string_view 升阶零件名 = "魔导零件";

  // ======== 等阶（魔导器管理器.cpp）========
  static const 魔导器配置* 获取配置(魔导器类型 类型);
  static int 获取等阶(魔导器类型 类型);                                    // 1..6
  static const 魔导器等阶数据* 获取等阶数据(魔导器类型 类型);             // 现在这一阶；没有配置时为空
  static const 魔导器等阶数据* 获取等阶数据(魔导器类型 类型, int 等阶);
  static std::string 升阶魔核名(int 当前等阶);
  // 原因 is cleared on entry and stays empty on success.
  static bool 可以升阶(魔导器类型 类型, std::string& 原因);
  static bool 升阶(魔导器类型 类型);  // 不行时提示原因

  static std::string 类型名称(魔导器类型 类型);  // "魔导帐篷"
  static std::string 短名(魔导器类型 类型);      // "帐篷"
  static std::string 阶数文字(int 等阶);         // "二阶"
  static std::string 等阶称号(int 等阶);
  static std::string 品阶文字(int 品阶);

  // 四袋、临时仓库与各仓库里的东西
  static int 拥有物品数量(std::string_view 物品名);
  static int 拥有杂物数量(int 品阶);  // 锁着的不算

  // ======== 晶片（魔导器管理器_晶片.cpp）========
  static float 晶片加成(魔导器类型 类型, 晶片效果类型 效果);  // 该魔导器各晶片之和，不取整
  // Rounding is done once, on the sum: two chips of 0.5 make 1.
  static int 晶片点数(魔导器类型 类型, 晶片效果类型 效果);    // 同上，取整
  static int 烹饪奇迹加成();                                  // 0..100
  static 列表<std::shared_ptr<魔导器晶片槽>> 获取镶嵌列表(魔导器类型 类型);  // 依槽位；是新的一张表
  static 物品 获取槽位晶片(魔导器类型 类型, int 槽位);

  static bool 晶片是否适用(const 魔导晶片配置* 晶片, 魔导器类型 类型);
  static bool 可以镶嵌或替换(魔导器类型 类型, int 槽位, const 物品& 晶片, std::string& 原因);  // 不管槽里有没有
  static bool 可以镶嵌(魔导器类型 类型, int 槽位, const 物品& 晶片, std::string& 原因);
  // 晶片原来在哪里、拔下后去哪里，由调用者安排。
  static std::shared_ptr<魔导器晶片槽> 镶嵌(魔导器类型 类型, int 槽位, const 物品& 晶片);  // 不行时提示原因，答空
  static 物品 拔下(魔导器类型 类型, int 槽位);

  static std::string 效果名称(晶片效果类型 效果);
  static std::string 效果数值文字(晶片效果类型 效果, int 数值);  // "+3 回合"
  static std::string 效果文字(晶片效果类型 效果, int 数值);
  static std::string 晶片效果文字(const 魔导晶片配置* 晶片, int 品阶);
  static std::string 适用文字(const 魔导晶片配置* 晶片);  // "烹饪套装 / 钓竿"
};
