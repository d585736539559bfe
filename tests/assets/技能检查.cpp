/*
 * Checks the links between states, skills, professions and crystals in the shipped data. Some
 * tests look up names the rules ask for; others walk whole folders and reject combinations the
 * rules would ignore. Small helpers load the folders and decide which skills can be cast, and 查演出
 * is shared by skill and basic-attack visuals. Nothing is carried from one test to the next.
 */
#include "battle/修饰表.hpp"
#include "data/BUFF配置.hpp"
#include "data/技能卷轴.hpp"
#include "data/技能配置.hpp"
#include "data/普攻特效库.hpp"
#include "data/普攻特效配置.hpp"
#include "data/物品数据管理器.hpp"
#include "data/职业配置.hpp"
#include "data/转职需求工具.hpp"
#include "platform/数值.hpp"
#include "platform/骨骼动画.hpp"
#include "player/玩家数据.hpp"
#include <algorithm>
#include <gtest/gtest.h>
#include <map>
#include <set>

// BUFF、技能、职业与晶石之间的约定：规则点名要的都在，写下的都起作用。

static auto 全部BUFF() { return 资源::加载全部<BUFF配置>("配置/SO/BUFF"); }
static auto 全部技能() { return 资源::加载全部<技能配置>("配置/SO/技能"); }
static auto 全部职业() { return 资源::加载全部<职业配置>("配置/SO/职业"); }

// The two active types count as castable; whatever this refuses is treated as a passive below.
static bool 可施放(const 技能配置& 技能) {
  return 技能.类型 == 技能类型::主动攻击 || 技能.类型 == 技能类型::主动辅助;
}

// 编号进入存档。9101 是探索中造出的白猫加护，900000 往上是怪物被动的。
TEST(技能检查, 每个BUFF有自己的编号) {
  std::set<int> 用过;
  for (auto* buff : 全部BUFF()) {
    // The number is recorded only if it is in range; insert then reports a duplicate as false.
    EXPECT_TRUE(buff->buffID > 0 && buff->buffID <= 900000 && 用过.insert(buff->buffID).second) << buff->资产名;
    // Compares two booleans, so the number and the name must come together: either one alone
    // fails.
    EXPECT_EQ(buff->buffID == 9101, buff->buff名称 == "白猫加护·幸运+99") << buff->资产名;
    EXPECT_FALSE(buff->buff名称.starts_with("怪-") || buff->buff名称.starts_with("环境-")) << buff->资产名;
    // A state that is not permanent needs at least one round.
    EXPECT_TRUE(buff->永久buff || buff->回合 > 0) << buff->资产名;
    EXPECT_FALSE(buff->buff描述.empty()) << buff->资产名;
  }
}

TEST(技能检查, 规则点名的BUFF都在) {
  // 路径的末段，与 buff名称 里须有的词。
  static constexpr std::pair<std::string_view, std::string_view> 各个[]{
      {"血怒", "血怒"}, {"疲劳-略感", "略感疲劳"}, {"疲劳-身心倦怠", ""}, {"疲劳-筋疲力竭", ""},
      {"精力旺盛-粗麦面包", "精力旺盛"}, {"精力旺盛-烟熏肉干", "精力旺盛"}, {"精力旺盛-美味炖肉", "精力旺盛"},
      {"精力旺盛-烤肉套餐", "精力旺盛"}, {"精力旺盛-飞龙肉排", "精力旺盛"}, {"物品掉落-幸运糕点", "物品掉落"},
      {"物品掉落-免广幸运糕点", "免广"}, {"物品掉落-神佑药剂", "物品掉落"}, {"异常免疫-共生蘑菇", "异常免疫"},
      {"无限魔力-魔导能源液", "无限魔力"}, {"饱腹", "饱腹"}, {"炼金瓶·续愈", "续愈"}, {"炼金瓶·锐攻", "锐攻"},
      {"黑猫·物品掉落+1", "物品掉落"}, {"物理攻击加成", ""}, {"魔法攻击加成", ""}, {"防御加成", ""}, {"行动速度加成", ""}};
  for (auto& [名, 词] : 各个) {
    auto* buff = 资源::加载<BUFF配置>("配置/SO/BUFF/" + std::string(名));
    // Fatal, since the name is read on the next line.
    ASSERT_TRUE(buff) << 名;
    EXPECT_NE(buff->buff名称.find(词), std::string::npos) << 名;
  }
  // The number is repeated here on purpose: changing the asset's cap must break this test.
  EXPECT_EQ(资源::加载<BUFF配置>("配置/SO/BUFF/血怒")->层数上限, 3);
}

// 透支虚脱没有自己的 BUFF：它的代价写在这里，数随规则。
TEST(技能检查, 筋疲力竭说出透支虚脱的代价) {
  // Builds the sentence from the rule constants, so changing a constant without the description,
  // or the reverse, fails.
  auto 代价 = 文本::格式("过了 {0}，每点夺走主角 {1}% 生命", 玩家数据::透支虚脱阈值, 玩家数据::透支虚脱每点扣血百分比);
  EXPECT_TRUE(文本::含有(资源::加载<BUFF配置>("配置/SO/BUFF/疲劳-筋疲力竭")->buff效果, 代价)) << 代价;
}

TEST(技能检查, 属性修饰只写规则认识的属性) {
  for (auto* buff : 全部BUFF())
    for (auto& 子 : buff->子效果列表) {
      bool 认识 = 枚举值<修饰>(子.属性名) || 子.属性名 == "生命上限" || 子.属性名 == "魔力上限";
      // Works both ways: 属性修饰 needs a known attribute name, and other kinds of sub-effect must not
      // carry one.
      EXPECT_EQ(认识, 子.类型 == BUFF子效果类型::属性修饰) << buff->资产名 << " " << 子.属性名;
    }
}

// 每个都按名字被规则查找。
TEST(技能检查, 规则点名的技能都在) {
  for (auto* 名 : {"治愈术", "三连斩", "火球术", "流星火雨", "陨星落", "光明之呼吸", "大治愈术", "半月斩", "风刃术", "净化术",
                   "探查术", "大地之怒", "跃迁术", "隐身术", "归域术", "开锁术", "次元空间", "分解术", "圣光指引",
                   "寻宝嗅觉", "陷阱感知", "杀意感知", "神谕感知", "魔力感应", "钓鱼大师", "掠夺之心", "踏歌行", "格挡守卫", "杀戮祭剑", "经验获取",
                   "斗气护体", "斗气缠绕", "血怒", "魔力共鸣", "魔力回响", "魔力掌控",
                   "火之加护", "水之加护", "风之加护", "土之加护", "光之加护", "暗之加护"})
    EXPECT_TRUE(物品数据管理器::获取技能数据(名)) << 名;
}

// 规则从不发布这些时刻；只看得见这几种指向的被动行，施放时谁也打不到。
TEST(技能检查, 效果步骤都会执行) {
  using enum 回调点;
  const std::set 无人发布{攻击开始, 攻击结束, 攻击命中时, 半血时, 闪避判定时, 层数变化时};
  for (auto* 技能 : 全部技能()) {
    // Description and steps are separate demands: a passive may go without steps, a castable skill
    // may not.
    EXPECT_FALSE(技能->技能说明.empty()) << 技能->技能名称;
    EXPECT_FALSE(可施放(*技能) && 技能->效果步骤.empty()) << 技能->技能名称;
    // Any one of the four older fields counts as the old form.
    bool 旧写法 = !技能->攻击次数.empty() || !技能->物理倍率.empty() || !技能->魔力倍率.empty() || !技能->附带BUFF.empty();
    EXPECT_FALSE(旧写法 && !技能->效果步骤.empty()) << 技能->技能名称 << "：写了效果步骤，就不看攻击次数、倍率与附带BUFF";
    // A passive with steps waiting on one of these six moments would never run; one without steps
    // may name them.
    EXPECT_FALSE(!可施放(*技能) && !技能->效果步骤.empty() && 无人发布.contains(技能->被动触发点)) << 技能->技能名称;
    for (auto& 行 : 技能->效果步骤) {
      // These targets are reserved for passives.
      EXPECT_FALSE(可施放(*技能) && (行.作用我方全体 || 行.作用敌方全体 || 行.作用于事件来源)) << 技能->技能名称;
      // A row without a BUFF gives an empty list, so the loop is skipped and no null is followed.
      for (auto& 子 : 行.附加BUFF ? 行.附加BUFF->子效果列表 : std::vector<BUFF子效果>{})
        EXPECT_NE(子.类型, BUFF子效果类型::无法施法) << 技能->技能名称 << "：敌人不施法，沉默难不住他们";
    }
  }
}

// 自动战斗选定的是队里头一个，多半没伤；战斗外又只治选定的人。
TEST(技能检查, 给单个队友的治疗也照顾伤得最重的) {
  for (auto* 技能 : 全部技能()) {
    if (技能->类型 != 技能类型::主动辅助 || 技能->目标 != 技能目标::单个队友) continue;
    // Records which kinds of healing row occur: true for the lowest-health ally, false for the
    // chosen target.
    std::set<bool> 治谁;
    for (auto& 行 : 技能->效果步骤)
      if (行.类型 == 战斗效果类型::治疗生命) 治谁.insert(行.生命比最低队友);
    // Size 0 means no healing and 2 means both kinds are present. Size 1 fails, whether the one
    // kind is true or false.
    EXPECT_NE(治谁.size(), 1u) << 技能->技能名称;
  }
}

// 说明把 BUFF 的每个数都乘上效果倍率，规则只放大属性修饰。
TEST(技能检查, 说明里的数与实际相符) {
  using enum BUFF子效果类型;
  for (auto* 技能 : 全部技能()) {
    // Equal multipliers at levels 1 and 15 are taken as no growth, so any sub-effect number is
    // allowed.
    if (技能->效果倍率(1) == 技能->效果倍率(15)) continue;
    for (auto& 行 : 技能->效果步骤)
      for (auto& 子 : 行.附加BUFF ? 行.附加BUFF->子效果列表 : std::vector<BUFF子效果>{})
        EXPECT_TRUE(子.类型 == 属性修饰 || 子.类型 == 守护承伤 || 子.数值 == 0) << 技能->技能名称 << " " << 行.附加BUFF->资产名;
  }
}

// Wants the visual enabled and its animation name present in the effect data. The hit effect is
// optional, but once it has resources its name must exist as well.
static void 查演出(const 技能演出配置& 演出, const std::string& 谁) {
  EXPECT_TRUE(演出.启用) << 谁;
  // Leaves only this helper, so the caller goes on to the next skill.
  ASSERT_TRUE(演出.特效数据) << 谁;
  EXPECT_TRUE(演出.特效数据->动画.contains(演出.动画名)) << 谁 << " " << 演出.动画名;
  EXPECT_TRUE(!演出.有命中资源() || 演出.命中特效数据->动画.contains(演出.命中特效动画名)) << 谁 << " " << 演出.命中特效动画名;
}

TEST(技能检查, 每次出手都看得见) {
  // Passives are left out because they are not cast.
  for (auto* 技能 : 全部技能())
    if (可施放(*技能)) 查演出(技能->演出, 技能->技能名称);
  auto* 普攻 = 普攻特效库::配置();
  ASSERT_TRUE(普攻);
  for (auto 类型 : {普攻类型::物理, 普攻类型::魔法, 普攻类型::爪击}) 查演出(普攻->取配置(类型), std::string(枚举名(类型)));
}

TEST(技能检查, 学得会的技能与转得了的职业各有一枚晶石) {
  std::map<const 技能配置*, std::vector<const 职业配置*>> 教谁;  // 空 = 谁都教
  for (auto* 物 : 物品数据管理器::获取物品列表(物品类型::技能晶石)) {
    // A reference cast throws on a wrong type instead of giving null, so a misfiled item stops the
    // test.
    auto& 晶石 = dynamic_cast<const 技能卷轴&>(*物);
    // Filed under the skill, with one entry per crystal, so duplicates remain countable.
    教谁[晶石.技能].push_back(晶石.所需职业);
  }
  auto& 基础 = 转职需求工具::基础职业名表;
  for (auto* 职业 : 全部职业()) {
    for (auto* 技能 : 职业->可习得技能) {
      // Indexing creates an empty list for a skill without a crystal; its size 0 then fails below.
      auto& 各位 = 教谁[技能];
      // Exactly one crystal, open to everyone or to this very profession. A skill shared by two
      // professions therefore needs an open one.
      EXPECT_TRUE(各位.size() == 1 && (!各位[0] || 各位[0] == 职业)) << 职业->职业名称 << "学不了" << 技能->技能名称;
    }
    bool 人人都有 = std::find(std::begin(基础), std::end(基础), 职业->职业名称) != std::end(基础);
    // Both directions again: basic and exclusive professions must have no crystal, and the rest
    // must have one.
    EXPECT_EQ(转职需求工具::获取职业水晶(职业) == nullptr, 人人都有 || 职业->专属职业) << 职业->职业名称;
  }
}
