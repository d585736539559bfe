/*
 * Declares what the two halves of the balance tool share: raising a team to a level, and sharing
 * out gear along the way. 偏好 is a single variable for the whole program, and 加点 reads it on each
 * call. Its default of 0 points leaves the usual order untouched.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

class 人物数据;
class 物品实例;

// 看平衡 的两半共用的：练一支队伍时，玩家会怎样加点、怎样分装备。
namespace 练队 {
using 队伍 = std::vector<人物数据*>;
using 物品 = std::shared_ptr<物品实例>;

// 每级三点自由点里有几点给这个属性，其余的照常。属性也可以是“平均”（六样一般多）或“攻击”（力量或魔力，看普攻）。
struct 加点偏好 {
  std::string 属性;
  size_t 几点 = 0;
};
inline 加点偏好 偏好;

bool 是法师(const 人物数据& 人);
void 加点(人物数据& 人);
void 练到(const 队伍& 队, int 等级);  // 一路上转职、学技能、捡装备
人物数据* 谁最合适(const 队伍& 队, const 物品& 件);  // 谁穿上它战力长得最多；都不长时为空
std::vector<物品> 穿上(人物数据& 人, const 物品& 件);  // 答换下来的
}  // namespace 练队

// 从第几个副本、几级开始。
void 看几个晚上(int 每种几人, int 趟数, int 头一个副本, int 等级);
