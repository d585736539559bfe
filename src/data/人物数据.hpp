/*
 * Declares a party member and the state that outlives a single battle. Base attributes, level,
 * jobs, equipment, titles, talents and permanent bonuses are the inputs, and 重新计算战斗属性 turns them
 * into the combat fields. Since the fields are public, changing an input and recalculating are two
 * separate steps, and forgetting the second leaves old combat values in place. Skills are kept as
 * shared instances, while the three player-arranged lists refer to them by name and may need
 * 清理自动施法表 when a skill is gone.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/多播.hpp"
#include "../platform/组件.hpp"
#include "枚举.hpp"
#include "人物统计项.hpp"
#include <array>
#include <map>
#include <memory>
#include <string>
#include <string_view>

class 词条配置;
class 技能配置;
class 技能实例;
class 物品实例;
class 职业配置;
class 职业实例;
struct 称号行;
struct 精灵;

// 一名队员：主角，或后来招募的伙伴。属性、等级、职业、技能、装备、称号、天赋都在他身上，跨场景存活。
//
// 面板直接读写公开的字段。标着"算出"的字段只由 重新计算战斗属性 写入；凡是改动了等级、职业、装备、称号、
// 天赋、永久加成或基础属性，最后都要调用它。战斗单位开战时抄走这些值。
//
// 各张列表里没有空指针；其中的技能、职业、物品可以没有定义，那样便不起作用。
//
// 答文本的操作：拒绝时答要显示给玩家的理由，什么也不改变；成功时答空文本。
class 人物数据 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;

  static constexpr int 基础行动速度 = 100;
  static constexpr int 初始生命上限加成 = 100;
  static constexpr int 每级生命成长 = 5;
  static constexpr int 人物基础升级经验 = 500;
  static constexpr int 人物经验线性成长 = 30;
  static constexpr int 人物经验平方成长 = 3;  // 再除以 10
  static constexpr int 人物每级属性点 = 3;
  static constexpr int 人物等级初始上限 = 99;
  static constexpr int 人物等级最高上限 = 999;
  static constexpr int 技能经验等级上限 = 10;
  // Levels above what experience can reach come from equipment, as the message in 技能手记加经验 tells
  // the player.
  static constexpr int 技能最高等级 = 15;
  static constexpr float 战斗领悟概率 = 0.001f;
  static constexpr int 属性值上限 = 999;
  static constexpr int 减伤百分比上限 = 90;

  // 各处按名字查询的六项基础属性；前五项可以加点。
  static constexpr std::array<std::string_view, 6> 属性名表{"体质", "力量", "敏捷", "魔力", "精神", "幸运"};

  // ---- 身份 ----
  std::string 名称;
  const 精灵* 立绘 = nullptr;
  性别类型 性别 = 性别类型::男;

  // ---- 基础属性与等级 ----
  float 体质 = 0, 力量 = 0, 敏捷 = 0, 魔力 = 0, 精神 = 0, 幸运 = 0;  // 显示与计算一律经 有效属性
  int 等级 = 1;
  int 经验 = 0;
  int 等级上限 = 人物等级初始上限;
  int 自由属性点 = 0;
  // The places follow the first five names of 属性名表; 幸运 takes no points and has no place here.
  std::array<int, 5> 加点记录{};  // 体质、力量、敏捷、魔力、精神各花了几点

  // ---- 生命与魔力：当前值，以及算出的战斗属性 ----
  int 生命值 = 0;
  int 生命上限 = 0;
  int 生命回复速度 = 0;
  int 魔力值 = 0;
  int 魔力上限 = 0;
  int 魔力回复速度 = 0;
  int 物理攻击力 = 0, 魔法攻击力 = 0;
  int 物理攻击加成 = 0, 魔法攻击加成 = 0;  // 百分点，下同
  int 防御 = 0;
  int 物理减伤百分比 = 0, 魔法减伤百分比 = 0;  // 0..90
  int 命中值 = 0, 闪避值 = 0;
  int 命中率加成 = 0, 闪避率加成 = 0;
  int 行动速度 = 0;
  int 护盾值 = 0;
  int 格挡率 = 0;
  int 暴击率 = 0;
  int 暴击伤害 = 0;
  int 异常抗性 = 0, 异常命中 = 0;
  int 火属性伤害加成 = 0, 水属性伤害加成 = 0, 风属性伤害加成 = 0, 土属性伤害加成 = 0, 光属性伤害加成 = 0, 暗属性伤害加成 = 0;
  int 火属性伤害减免 = 0, 水属性伤害减免 = 0, 风属性伤害减免 = 0, 土属性伤害减免 = 0, 光属性伤害减免 = 0, 暗属性伤害减免 = 0;
  int 物理穿透 = 0, 魔法穿透 = 0;
  int 魔力汲取 = 0, 生命汲取 = 0;
  int 普通攻击伤害加成 = 0;
  int 击杀回复生命 = 0, 击杀回复魔力 = 0;
  int 经验获得加成 = 0;

  // ---- 永久加成：料理带来 ----
  int 永久生命加成 = 0, 永久魔力加成 = 0;
  // Stored apart from the combat fields, since a recalculation writes those anew and would wipe
  // out a bonus added to them directly.
  int 永久物理攻击加成 = 0, 永久魔法攻击加成 = 0;
  int 永久物理防御加成 = 0, 永久魔法防御加成 = 0;  // 都加在 防御 上
  int 永久命中加成 = 0, 永久闪避加成 = 0;

  // ---- 职业、称号、天赋 ----
  列表<std::shared_ptr<职业实例>> 拥有职业;
  // Shares the instance with 拥有职业, so experience given through either shows in both. 切换职业 refuses
  // an instance that is not in that list.
  std::shared_ptr<职业实例> 装备职业;  // 拥有职业 之一，或空
  int 额外一转名额 = 0, 额外二转名额 = 0;
  // Only the name is stored; 当前称号行 looks the row up on each call.
  std::string 称号名称;  // 空 = 没有佩戴
  天赋类型 天赋一 = 天赋类型::无, 天赋二 = 天赋类型::无;
  排位类型 编队排位 = 排位类型::前排;

  // ---- 技能。三张名单按技能名称，由玩家在人物面板上编排 ----
  列表<std::shared_ptr<技能实例>> 技能列表;  // 依学会的先后
  // The position is the priority, so reordering this list changes what 自动施法优先度 answers.
  列表<std::string> 自动施法技能;            // 依优先次序
  列表<std::string> 隐藏技能;
  // A passive named here stays learned: 查找技能 still finds it, but 被动成长值 answers 0.
  列表<std::string> 关闭被动技能;
  int 杀戮祭剑累计击杀数 = 0;

  // ---- 物品 ----
  列表<物品> 装备;          // 依穿上的先后
  列表<物品> 次元空间物品;  // 随身空间
  列表<物品> 分解术物品;
  std::map<人物属性, float> 装备加成表;  // 由 重算装备加成 从 装备 得出
  float 装备幸运 = 0;                    // 同上

  列表<人物统计项> 统计数据;

  // ======== 属性（人物数据_属性.cpp）========
  void 重新计算战斗属性();

  // 属性名之外的名字一律得 0。有效 = 基础 + 加成合计；加成 = 职业 + 称号 + 天赋 + 训练，幸运另加装备。
  float 基础属性(std::string_view 属性名) const;
  float 职业加成属性(std::string_view 属性名) const;
  float 称号加成属性(std::string_view 属性名) const;
  float 天赋加成属性(std::string_view 属性名) const;
  float 训练加成属性(std::string_view 属性名) const;
  float 加成合计属性(std::string_view 属性名) const;
  // A base of 10 with 3 from the job, 2 from the title and nothing else gives 15.
  float 有效属性(std::string_view 属性名) const;
  void 提升基础属性(std::string_view 属性名, int 数量);  // 至多到 属性值上限；不重算，由调用者来

  // 无 is ruled out first, because an empty talent slot holds 无 and would otherwise match it.
  bool 有天赋(天赋类型 类型) const { return 类型 != 天赋类型::无 && (类型 == 天赋一 || 类型 == 天赋二); }
  // Death has no flag of its own, so any write to 生命值 can kill or revive.
  bool 是否死亡() const { return 生命值 <= 0; }

  void 重算装备加成();
  int 装备加成值(人物属性 属性) const;
  int 装备幸运加成() const;
  void 重算技能装备加成();  // 装备的技能词条 → 技能实例::装备加成等级

  // ======== 称号（人物数据_称号.cpp）========
  const 称号行* 当前称号行() const;
  bool 装备称号(const 称号行* 行);  // 一个称号只由一人佩戴：原来的佩戴者让出

  // ======== 等级与加点（人物数据_等级.cpp）========
  static int 计算升级所需经验(int 等级);
  int 升级所需经验() const { return 计算升级所需经验(等级); }
  float 经验获取倍率() const;
  int 获得经验(int 数量);  // 连同装备的职业；答升了几级。每级发布 "人物_等级"
  int 直接提升等级(int 级数);
  std::string 升级说法() const;
  std::string 突破等级上限(int 数量);

  // One signal for all characters, and it passes no argument: a listener has to read the points
  // again to learn whose changed.
  static 多播<> 自由点变化;  // 任何一人得到或花掉之后
  void 获得自由属性点(int 数量);
  bool 使用自由点加属性(std::string_view 属性名);
  std::string 重置加点();

  // ======== 职业（人物数据_职业.cpp）========
  std::shared_ptr<职业实例> 解锁职业(const 职业配置* 配置);  // 已拥有时答原有的那个；名额由调用者先查
  bool 切换职业(const 职业配置* 配置);                       // 没有时先解锁
  bool 切换职业(const std::shared_ptr<职业实例>& 目标职业);
  int 职业获得经验(职业实例* 目标职业, int 数量);
  // With no job equipped this passes null, which the other overload answers with 0.
  int 职业获得经验(int 数量) { return 职业获得经验(装备职业.get(), 数量); }
  int 直接提升职业等级(int 级数);  // 装备的职业
  std::string 职业手记加经验(职业实例* 目标职业, int 数量);

  // ======== 技能（人物数据_技能.cpp）========
  bool 习得技能(const 技能配置* 技能);       // 已会时答 假；不重算属性，由调用者来
  std::string 战斗中领悟技能(float 概率);    // 答学会的技能名，没有领悟时为空
  static int 技能升级所需经验(const 技能实例* 技能);
  static int 技能单次使用经验(技能品阶 品阶);
  int 技能使用成功(const 技能实例* 施放技能);  // 答升了几级
  std::string 技能手记加经验(技能实例* 目标技能, int 数量);
  float 被动成长值(std::string_view 技能名称, float 基准值) const;  // 没学会或已关闭时为 0
  int 被动成长值整数(std::string_view 技能名称, float 基准值) const;
  void 同步技能冷却(const 列表<std::shared_ptr<技能实例>>& 战斗技能列表);
  std::shared_ptr<技能实例> 查找技能(std::string_view 技能名称) const;

  int 自动施法优先度(std::string_view 技能名称) const;  // 从 1 数起；0 = 不自动施放
  bool 切换自动施法(const std::string& 技能名称);       // 三个切换都答切换之后是否在名单上
  bool 是否隐藏技能(std::string_view 技能名称) const;
  bool 切换隐藏(const std::string& 技能名称);
  bool 是否关闭被动(std::string_view 技能名称) const;
  bool 切换关闭被动(const std::string& 技能名称);
  void 清理自动施法表();  // 去掉三张名单上已经不会的技能

  // ======== 装备（人物数据_装备.cpp）========
  物品 获取部位装备(装备部位 部位, int 槽序号) const;               // 该部位的第几件，从 0 数起
  物品 替换部位装备(const 物品& 新装备, 装备部位 部位, int 槽序号);  // 答换下来的那件
  bool 卸下装备(const 物品实例* 物品);
  bool 强化随机装备();
  bool 装备了剑() const;

  // ======== 药剂（人物数据_药剂.cpp）========
  std::string 使用物品(const std::string& 效果, float 值);  // 消耗品配置::效果 的键
  std::string 回复生命(int 数量);
  std::string 回复魔力(int 数量);
  std::string 复活();
  std::string 增加一转名额(int 数量);
  std::string 增加二转名额(int 数量);
  std::string 天赋随机();  // 只对主角，下同
  std::string 性别转换();
  static const 精灵* 取默认立绘(性别类型 性别);

  // ======== 统计（人物数据_统计.cpp）========
  int64_t 获取统计(std::string_view 名称) const;
  void 增加统计(std::string_view 名称, int64_t 数量);

private:
  // Pointers to the members in the order of 属性名表, so one index serves both tables. The assertion
  // below compares only the lengths; a swapped pair would compile and read the wrong attribute.
  static constexpr std::array 属性字段{&人物数据::体质, &人物数据::力量, &人物数据::敏捷,
                                   &人物数据::魔力, &人物数据::精神, &人物数据::幸运};
  static_assert(属性字段.size() == 属性名表.size());
  // Test for -1 before using the answer as an index into either table.
  static int 属性序号(std::string_view 属性名);  // 在 属性名表 里；-1 = 不是基础属性

  void 累加技能等级词条(const 词条配置* 词条, const 物品实例& 物品);
  void 由属性算出();
  void 计入永久加成();
  void 计入称号(const 称号行& 行);
  void 升一级();
  // -1 must likewise be caught before it reaches 装备.
  int 部位位置(装备部位 部位, int 槽序号) const;  // 在 装备 里；-1 = 没有那么多件
  bool 是主控() const;
};
