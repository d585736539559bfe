/*
 * Declares the cooking rules shared by the code that applies an ingredient and the code that
 * describes it. Both go through 解析效果 and 连同额外, so that the text and the result use the same rank
 * values and durations.
 */
#pragma once
#include "../data/食材配置.hpp"
#include "../platform/列表.hpp"
#include "../platform/对象.hpp"

class BUFF配置;
class 人物数据;
class 物品实例;
class 玩家数据;

// 食材下锅之后发生什么，以及怎样向玩家说明。
class 烹饪效果执行器 {
public:
  using 队伍 = 列表<句柄<人物数据>>;

  // 一锅的情形，由煮它的人设定，煮完复位。
  static int 本次奇迹加成;    // 百分点，加在每一项概率上
  static int BUFF额外回合;
  // With 2 extra rounds, 3 becomes 5. A duration of 0 or less is left alone, so extra rounds
  // cannot create one.
  static int 连同额外(int 回合) { return 回合 > 0 ? 回合 + BUFF额外回合 : 回合; }
  static bool 本次有概率触发;  // 有一项碰运气的效果成了

  // 全队吃下一份食材；答给玩家看的一行，什么也没发生时为空。没有队伍时由主角独享。
  static std::string 执行食材效果(玩家数据* 玩家, const 队伍& 出战角色, const 物品实例* 食材);

  static std::string 描述食材效果(const 物品实例* 食材, int 奇迹加成);
  static std::string 描述效果(std::string_view 名, 食材效果 效果, const std::vector<int>& 数值, int 奇迹加成);
  static bool 红品额外随机属性生效(const 食材配置* 配, int 品阶);
  static int 累加蜜浆奇迹加成(const 列表<std::shared_ptr<物品实例>>& 食材列表);

  // 碰运气的食材更容易成，都是托谁的福。
  struct 奇迹来源 {
    const char* 来源;
    int 加成;
  };
  static std::vector<奇迹来源> 各奇迹来源(const 列表<std::shared_ptr<物品实例>>& 食材列表);
  static int 奇迹合计(const 列表<std::shared_ptr<物品实例>>& 食材列表);  // 0..100

  static 食材品质效果 解析效果(const 物品实例* 食材);  // 它这一品阶的
  static int 生效概率(int 基础概率);                                    // 连同奇迹；不写概率的必定生效
  // 回合 is always written, and is 0 when the result is null.
  static const BUFF配置* 预计获得的全局BUFF(const 物品实例* 食材, int& 回合);  // 没有时为空
  // 同一个 BUFF 还在，而且剩得不比它给的短。
  static bool 食材BUFF会被浪费(const 物品实例* 食材, const 玩家数据* 玩家, const BUFF配置*& 已生效BUFF);
  static bool 等级会被浪费(const 物品实例* 食材, const 队伍& 出战角色);  // 给的是等级，而谁也升不动了
};
