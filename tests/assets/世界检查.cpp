/*
 * Loads the shipped enemies, dungeons, companions, portraits and drop tables and checks that they
 * agree with one another and with names the rules look up. Two helpers supply the full enemy and
 * dungeon lists, so the tests cover whatever is in those folders. The tests share no state and can
 * run in any order. Failures carry the asset path or name, since one test walks many assets.
 */
#include "battle/怪物被动.hpp"
#include "battle/怪物被动库.hpp"
#include "data/BUFF配置.hpp"
#include "data/副本数据类.hpp"
#include "data/副本机制工具.hpp"
#include "data/容器品质权重配置.hpp"
#include "data/容器物品列表配置.hpp"
#include "data/容器类型权重配置.hpp"
#include "data/开局立绘配置.hpp"
#include "data/敌人配置.hpp"
#include "data/物品配置.hpp"
#include "data/皮肤库.hpp"
#include "data/酒馆NPC配置.hpp"
#include "data/钓鱼小游戏配置.hpp"
#include "dungeon/exploration/副本探险控制.hpp"
#include "platform/数值.hpp"
#include "platform/模板.hpp"
#include "progression/鱼表数据.hpp"
#include <algorithm>
#include <filesystem>
#include <gtest/gtest.h>
#include <set>

// 副本、敌人、伙伴与掉落之间的约定。

static auto 全部敌人() { return 资源::加载全部<敌人配置>("配置/SO/敌人"); }

// Reads the folder itself, so a new dungeon prefab joins the checks without being listed. An entry
// is whatever the root node yields for 副本数据类, which is why the completeness test asserts it first.
static std::vector<const 副本数据类*> 全部副本() {
  std::vector<const 副本数据类*> 出;
  for (auto& 文件 : std::filesystem::directory_iterator(资源::资产根() + "/预制体/副本"))
    出.push_back(资源::取模板("预制体/副本/" + 文件.path().stem().string())->根()->取<副本数据类>());
  return 出;
}

TEST(世界检查, 规则按路径取用的敌人都在) {
  for (auto* 名 : {"地下洞窟/史莱姆", "亡灵埋骨地/骷髅巨人", "亡灵埋骨地/骷髅勇士", "熔岩焦土/地狱三头犬", "测试怪A", "测试精英怪", "测试BOSS"})
    EXPECT_TRUE(资源::加载<敌人配置>(std::string("配置/SO/敌人/") + 名)) << 名;
  // 途中变成的首领仍占首领的格子
  for (auto* 名 : {"亡灵埋骨地/骷髅勇士", "熔岩焦土/地狱三头犬"})
    EXPECT_GT(资源::加载<敌人配置>(std::string("配置/SO/敌人/") + 名)->怪物等阶, 2) << 名;
}

// 被动与附带的状态都按名字查找，写错了就悄悄没有。
TEST(世界检查, 敌人写下的被动与状态都起作用) {
  for (auto* 敌 : 全部敌人()) {
    // A zero in any of these four fields fails; it also catches a field left out of the data when
    // its default is zero.
    EXPECT_TRUE(敌->基础生命 > 0 && 敌->基础物攻 > 0 && 敌->基础行动速度 > 0 && 敌->怪物等阶 > 0) << 敌->资产路径;
    for (auto& 被动 : 敌->固定被动) EXPECT_NE(怪物被动库::取说明(被动), 怪物被动库::取说明("")) << 敌->资产路径 << " " << 被动;
    for (auto* 名单 : {&敌->攻击附带减益, &敌->攻击附带自增益})
      for (auto& 名 : *名单) {
        auto* buff = 资源::加载<BUFF配置>("配置/SO/BUFF/" + 名);
        // Both sides must agree: a state from the debuff list has to be 减益, and one from the
        // self-buff list must not be. A missing asset fails before its type is read.
        EXPECT_TRUE(buff && (buff->buff类型 == BUFF配置::减益) == (名单 == &敌->攻击附带减益)) << 敌->资产路径 << " " << 名;
      }
  }
}

// 减免哪种元素的词条都掷得出来，就得有敌人用那种元素。
TEST(世界检查, 每种元素都有敌人用) {
  std::set<元素属性> 用过;
  for (auto* 敌 : 全部敌人())
    for (auto& 名 : 敌->攻击附带减益)
      for (auto& 子 : 资源::加载<BUFF配置>("配置/SO/BUFF/" + 名)->子效果列表)
        if (子.类型 == BUFF子效果类型::每回合伤害 && 子.属性 != 元素属性::无) 用过.insert(子.属性);
  // 无 is never inserted, hence one less than the number of enumerators.
  EXPECT_EQ(用过.size(), 项数(元素属性{}) - 1);
}

// 没有图时用那种格子的图顶着，看不出遇上的是什么、供的是谁；鱼就空着。
TEST(世界检查, 每件事每尊神像每种鱼有自己的图) {
  // The names come from the code that uses them, so adding an event there without a picture fails
  // here.
  for (auto& 名 : 副本探险控制::各事件名()) EXPECT_TRUE(资源::取精灵("精灵/事件/" + 名)) << "精灵/事件/" << 名;
  for (auto& 名 : 副本探险控制::各神像名()) EXPECT_TRUE(资源::取精灵("精灵/神像/" + 名)) << "精灵/神像/" << 名;
  for (auto& 鱼 : 鱼表数据::全部条目()) EXPECT_TRUE(资源::取精灵("精灵/鱼/" + std::string(鱼.鱼名))) << "精灵/鱼/" << 鱼.鱼名;
}

TEST(世界检查, 副本齐全且层数相接) {
  std::set<int> 各号;
  for (auto* 本 : 全部副本()) {
    // A fatal check, since the lines below read through the pointer; it ends the whole test, not
    // just this dungeon.
    ASSERT_TRUE(本);
    auto& 名 = 本->副本名称;
    // insert answers false in second when the number was already taken.
    EXPECT_TRUE(各号.insert(本->副本编号).second) << 名;
    EXPECT_NE(副本机制工具::按名称(名), 副本机制::无) << 名;
    EXPECT_FALSE(怪物被动库::取副本池(名).empty()) << 名;
    // The stored first and last floors must equal those derived from the dungeon number, so
    // renumbering a dungeon means changing its floors too.
    EXPECT_EQ(本->起始层(), 副本数据类::推算起始层(本->副本编号)) << 名;
    EXPECT_EQ(本->结束层(), 副本数据类::推算结束层(本->副本编号)) << 名;
    EXPECT_TRUE(本->背景图 && 本->钓鱼背景 && std::ranges::count(本->容器外观, nullptr) == 0) << 名;
    EXPECT_TRUE(资源::加载<敌人配置>("配置/SO/敌人/" + 名 + "/宝箱怪")) << 名;
    // 想让同名的碰到一起，就在池里多写几次
    EXPECT_GE(std::set(本->普通敌人.begin(), 本->普通敌人.end()).size(), 8u) << 名;
    EXPECT_GE(std::set(本->精英敌人.begin(), 本->精英敌人.end()).size(), 4u) << 名;
    for (auto* 敌 : 本->普通敌人) EXPECT_EQ(敌->怪物等阶, 1) << 敌->资产路径;
    for (auto* 敌 : 本->精英敌人) EXPECT_EQ(敌->怪物等阶, 2) << 敌->资产路径;
    // Fatal as well, because the next line reads the boss's fields.
    ASSERT_TRUE(本->BOSS && 本->BOSS->怪物等阶 > 2) << 名;
    EXPECT_TRUE(本->BOSS->专属食材 && 本->BOSS->专属大红 && !本->BOSS->固定被动.empty()) << 名;
    // Ordinary and elite enemies must lie within the dungeon's level range, both ends included;
    // the boss is not held to it.
    for (auto* 池 : {&本->普通敌人, &本->精英敌人})
      for (auto* 敌 : *池) EXPECT_TRUE(敌->T级 >= 本->最低敌人等级 && 敌->T级 <= 本->最高敌人等级) << 敌->资产路径;
  }
  // Adding or removing a dungeon means changing this number.
  EXPECT_EQ(各号.size(), 12u);
}

// 哪个副本的池里都没有的被动，要写在那里的敌人身上才见得到。
TEST(世界检查, 每条怪物被动都见得到) {
  // Gathers passives from three places: bosses, the enemies in both pools, and the dungeon's own
  // passive pool. An enemy asset that no pool or boss slot refers to adds nothing.
  std::set<std::string> 见得到;
  for (auto* 本 : 全部副本()) {
    见得到.insert(本->BOSS->固定被动.begin(), 本->BOSS->固定被动.end());
    for (auto* 池 : {&本->普通敌人, &本->精英敌人})
      for (auto* 敌 : *池) 见得到.insert(敌->固定被动.begin(), 敌->固定被动.end());
    for (auto& 被动 : 怪物被动库::取副本池(本->副本名称)) 见得到.insert(被动);
  }
  // Walks the enumerators by number, which relies on them running from 0 without gaps.
  for (int 号 = 0; 号 < int(项数(怪物被动{})); ++号) EXPECT_TRUE(见得到.contains(枚举名(怪物被动(号)))) << 枚举名(怪物被动(号));
}

// 没放进城镇的列表，玩家就进不去。
TEST(世界检查, 每个副本都能从城里出发) {
  std::set<std::string> 列出;
  for (auto* 本 : 资源::取模板("预制体/副本面板")->根()->向下全部<副本数据类>()) 列出.insert(本->副本名称);
  // One direction only: this finds dungeons missing from the panel, not panel entries without a
  // prefab.
  for (auto* 本 : 全部副本()) EXPECT_TRUE(列出.contains(本->副本名称)) << 本->副本名称;
}

// 讨伐委托与存档里的首领按名称认。
TEST(世界检查, 一个副本里没有同名的敌人) {
  std::set<std::string> 各名;
  for (auto* 敌 : 全部敌人()) {
    // Keeps the folder with its slash: a/b/c gives a/b/. The same name may therefore appear in two
    // folders, but not twice in one.
    auto 处 = 敌->资产路径.substr(0, 敌->资产路径.rfind('/') + 1);
    EXPECT_TRUE(各名.insert(处 + 敌->名称).second) << 敌->资产路径;
    EXPECT_LE(文本::字数(敌->名称), 7) << "格子里写不下：" << 敌->名称;
  }
}

// 开局的、伙伴的、敌人的：战斗中都有表情，服装面板里都找得回原来的样子。
TEST(世界检查, 每张立绘都有脸) {
  // Looks the expressions up by portrait and wants all four poses; a portrait without a set fails
  // on the first test.
  auto 查脸 = [](const 精灵* 立绘, const std::string& 谁) {
    auto* 组 = 战斗表情库::全局查找(立绘);
    EXPECT_TRUE(组 && 组->待机 && 组->攻击 && 组->受击 && 组->痛苦) << 谁;
  };
  std::set<性别类型> 性别;
  for (auto& 项 : 资源::加载<开局立绘配置>(开局立绘配置::资源路径)->立绘列表) {
    查脸(项.立绘, 项.名称);
    auto* 皮肤 = 皮肤库::实例()->按立绘找(项.立绘);
    // The original look must be free and belong to the hero of the same sex, or the player could
    // not change back to it.
    EXPECT_TRUE(皮肤 && 皮肤->免费() && 皮肤->角色标识 == (项.性别 == 性别类型::女 ? "玩家女" : "玩家男")) << 项.名称;
    性别.insert(项.性别);
  }
  // Both sexes need at least one starting portrait.
  EXPECT_EQ(性别.size(), 2u);
  for (auto* 敌 : 全部敌人())
    if (!敌->资产名.starts_with("测试")) 查脸(敌->立绘, 敌->资产路径);
  std::set<std::string> 各键;
  // Two skins with one key could not be told apart.
  for (auto& 项 : 皮肤库::实例()->皮肤列表) EXPECT_TRUE(各键.insert(项.键()).second) << 项.键();
}

TEST(世界检查, 伙伴有来处也有去处) {
  auto 伙伴们 = 资源::加载全部<酒馆NPC配置>("配置/SO/NPC");
  EXPECT_GE(伙伴们.size(), 2u);
  for (auto* 伙伴 : 伙伴们) {
    EXPECT_TRUE(伙伴->初始职业 && 伙伴->喜好礼物 && !伙伴->初始技能.empty() && !伙伴->介绍.empty()) << 伙伴->NPC名称;
    // Both talents must be set and must differ.
    EXPECT_TRUE(伙伴->天赋一 != 天赋类型::无 && 伙伴->天赋二 != 天赋类型::无 && 伙伴->天赋一 != 伙伴->天赋二) << 伙伴->NPC名称;
    auto* 皮肤 = 皮肤库::实例()->按立绘找(伙伴->立绘);
    // The skin is found by portrait, then has to name this companion as its owner.
    EXPECT_TRUE(皮肤 && 皮肤->免费() && 皮肤->角色标识 == 伙伴->NPC名称) << 伙伴->NPC名称;
  }
}

// 六个境界都掷得出每一类、每一品。
TEST(世界检查, 容器里总有东西) {
  for (auto 等级 : {容器等级::普通容器, 容器等级::普通宝箱, 容器等级::华丽宝箱}) {
    std::string 处 = "配置/SO/容器掉落/" + std::string(枚举名(等级));
    auto* 名单 = 资源::加载<容器物品列表配置>(处 + "/容器物品列表");
    auto* 品质 = 资源::加载<容器品质权重配置>(处 + "/容器品质权重");
    auto* 类型 = 资源::加载<容器类型权重配置>(处 + "/容器类型权重");
    // Fatal, because all three tables are read below.
    ASSERT_TRUE(名单 && 品质 && 类型) << 处;
    EXPECT_EQ(名单->容器等级, 等级);
    EXPECT_GT(品质->获取权重(2), 0);
    // The numeric value of 魔导晶片 serves as the expected row count, so moving that enumerator
    // changes what this line demands.
    EXPECT_EQ(类型->类型权重表.size(), size_t(物品类型::魔导晶片)) << 处 << "：平常不掉的也列着，季节才加得上去";
    for (auto& 项 : 类型->类型权重表)
      for (int 境界 = 1; 境界 <= 6; ++境界)
        EXPECT_TRUE(std::ranges::any_of(名单->掉落物品列表, [&](auto* 物) {
          // Realm 0 fits any realm, and the two crystal kinds ignore it. Other items count only
          // for their own: one of realm 3 does nothing for realm 4, which then needs another item
          // of that type.
          return 物->物品类型 == 项.类型 && (物->境界 == 0 || 物->境界 == 境界 || 项.类型 == 物品类型::技能晶石 || 项.类型 == 物品类型::转职晶石);
        })) << 处 << " " << 枚举名(项.类型) << " " << 境界;
  }
  EXPECT_TRUE(资源::加载<容器品质权重配置>("配置/SO/钓鱼/鱼品质权重"));
  EXPECT_TRUE(钓鱼小游戏配置::全局() && 钓鱼小游戏配置::全局()->大鱼图标);
}
