/*
 * Gathers the fixed numbers behind the talents with the static functions that name, check and
 * apply them, and adds the limits on learning professions. The class holds no state for a
 * character: callers pass in the character, the skill or the raw amount, or ask about the party as
 * a whole.
 */
#pragma once
#include "枚举.hpp"

class 人物数据;
class 战斗属性;
class 技能实例;
class 职业配置;

// 天赋的名字、说明、数值，以及不在别的规则里计算的那些效果；还有习得职业的名额。
class 天赋工具 {
public:
  static constexpr int 治愈之力回血百分比 = 10;
  static constexpr int 妙手空空偷窃加成 = 30;
  // This is the one fractional value here, so multiply before converting to an integer: two turns
  // give 5, not 4.
  static constexpr float 越战越勇每回合攻击加成 = 2.5f;
  static constexpr int 魔力亲和提高百分比 = 40;
  static constexpr std::array 钓鱼佬减疲劳表{1, 2, 3, 5, 8, 12};  // 按鱼的品阶
  static constexpr int 炼金大师充能缩减 = 20;
  static constexpr int 屠宰大师升品概率 = 25;
  static constexpr int 料理大师奇迹加成 = 15;
  static constexpr int 大地庇护充能缩减 = 20;
  static constexpr int 守护之信念冷却回合 = 99;
  static constexpr int 力量本源每职业力量 = 5;
  static constexpr int 商业头脑售卖加成 = 15;
  static constexpr int 领导才能积分加成 = 20;
  static constexpr int 知识渴求每技能魔力 = 1;
  static constexpr int 逃跑大师疲劳减免 = 40;

  // 梦想天赋：创建主角时任选其一，天赋药剂也从中抽取。
  static constexpr std::array 梦想天赋表{天赋类型::力量本源, 天赋类型::商业头脑, 天赋类型::领导才能, 天赋类型::知识渴求, 天赋类型::共鸣羁绊};

  // The main character and companions have separate limits; companions get three first-change
  // professions and one second-change profession.
  static constexpr int 主控职业名额 = 99;
  static constexpr int 伙伴一转名额 = 3;
  static constexpr int 伙伴二转名额 = 1;

  static std::string 名称(天赋类型 天赋);
  static std::string 描述(天赋类型 天赋);
  static std::string 槽位文本(天赋类型 一, 天赋类型 二);
  static std::string 槽位文本(const 人物数据* 人物);

  static bool 持有(const 人物数据* 人物, 天赋类型 类型);
  static bool 队伍持有(天赋类型 类型);
  static bool 是主控(const 人物数据* 人物);

  // ---- 职业名额 ----
  static int 已习得数量(const 人物数据* 人物, 职业阶级 阶级);
  static int 可习得上限(const 人物数据* 人物, 职业阶级 阶级);
  static std::string 名额校验(const 人物数据* 人物, const 职业配置* 职业);  // 拒绝的理由；空 = 可以
  static std::string 职业阶级文本(职业阶级 阶级);

  // ---- 效果 ----
  static void 触发治愈之力(战斗属性* 施法者, const 技能实例* 技能);
  static int 触发钓鱼佬(int 鱼品阶);  // 答减少的疲劳
  static int 逃跑疲劳减免();          // 百分比
  static 战斗属性* 寻找守护者(const 战斗属性* 受击者);
  static int 售卖金币(int 原价);
  static int 公会积分收益(int 原积分);
  static int 共鸣羁绊固定伤害(const 人物数据* 攻击者);
  static int 力量本源加成(const 人物数据* 人物);
  static int 知识渴求加成(const 人物数据* 人物);
};
