/*
 * Exercises the lookups of 物品数据管理器 on records that each test writes itself, by name, by number and
 * by the item a recipe yields. A test's records are in place before its first lookup. Expected
 * pointers are compared directly, so the registry must hand back the very objects that were
 * placed.
 */
#include "data/BUFF配置.hpp"
#include "data/技能配置.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "data/职业配置.hpp"
#include "data/配方配置.hpp"
#include "data/魔导晶片配置.hpp"
#include "定义场.hpp"

using 登记 = 物品数据管理器;
using 文本组 = std::vector<std::string>;

class 登记测试 : public 定义场 {
protected:
  static 物品配置* 物品(const std::string& 键, const std::string& 名, int ID) {
    auto* 物 = 写下<物品配置>("物品", 键);
    物->物品名 = 名;
    物->ID = ID;
    return 物;
  }
};

TEST_F(登记测试, 同名与同号时先来者有效) {
  auto* 铁 = 物品("甲", "铁", 1);
  auto* 又一铁 = 物品("乙", "铁", 2);
  auto* 铜 = 物品("丙", "铜", 1);
  物品("丁", "", 9);
  auto* 晶片 = 写下<魔导晶片配置>("魔导晶片", "晶片");
  晶片->物品名 = "晶片";

  // 乙 drops out for its repeated name and 丁 for its empty one, yet 铜 stays, since only its number
  // clashes.
  EXPECT_EQ(登记::获取全部物品(), (std::vector<const 物品配置*>{铁, 铜, 晶片}));
  EXPECT_EQ(登记::获取物品数据("铁"), 铁);
  // 乙 lost the name to 甲, but number 2 is its own and still finds it.
  EXPECT_EQ(登记::获取物品数据(2), 又一铁);
  EXPECT_EQ(登记::获取物品数据(1), 铁);
  EXPECT_FALSE(登记::是否存在物品(9));
  EXPECT_FALSE(登记::是否存在物品(0));
  EXPECT_EQ(登记::获取物品列表(物品类型::魔导晶片).size(), 1u);
  auto 行 = 日志::取出();
  EXPECT_EQ(行[0].文, "[物品] ID重复：1（铁 / 铜），按ID检索会命中前者，请分配唯一ID");
  EXPECT_EQ(行[1].文, "已加载 3 个物品数据（含魔导晶片 1 个）");
}

TEST_F(登记测试, 找不到时记错误_空名字不记) {
  EXPECT_EQ(登记::创建物品实例("龙"), nullptr);
  EXPECT_EQ(登记::创建物品实例(0), nullptr);
  EXPECT_EQ(登记::获取物品数据(""), nullptr);
  EXPECT_EQ(登记::获取技能数据("流星落"), nullptr);
  EXPECT_EQ(登记::获取BUFF数据(7), nullptr);
  EXPECT_EQ(日志::取出(日志::级别::错误),
            (文本组{"找不到物品数据: 龙", "找不到物品数据: ID=0", "找不到技能数据: 流星落", "找不到BUFF数据: buffID=7"}));
}

TEST_F(登记测试, 技能的旧名与来源阶级) {
  auto 技能 = [](const std::string& 名, 技能品阶 品阶) {
    auto* 新 = 写下<技能配置>("技能", 名);
    新->技能名称 = 名;
    新->品阶 = 品阶;
    return 新;
  };
  auto* 陨星落 = 技能("陨星落", 技能品阶::进阶);
  auto* 奥义 = 技能("一闪", 技能品阶::奥义);
  for (auto 阶级 : {职业阶级::二转, 职业阶级::基础}) {
    auto* 职业 = 写下<职业配置>("职业", 枚举名(阶级));
    职业->职业名称 = 枚举名(阶级);
    职业->阶级 = 阶级;
    // The leading null must be skipped without losing the skill after it.
    职业->可习得技能 = {nullptr, 陨星落};
  }
  EXPECT_EQ(登记::获取技能数据("流星落"), 陨星落);
  EXPECT_EQ(登记::获取技能来源阶级(陨星落), 3);  // 能教它的最高阶级
  EXPECT_EQ(登记::获取技能来源阶级(奥义), 3);    // 没有职业教它
  EXPECT_EQ(登记::获取技能来源阶级(nullptr), 1);
}

TEST_F(登记测试, 没有编号的BUFF只能按名找到) {
  auto* 祝福 = 写下<BUFF配置>("BUFF", "祝福");
  祝福->buff名称 = "祝福";
  EXPECT_EQ(登记::获取BUFF数据("祝福"), 祝福);
  EXPECT_TRUE(登记::获取全部BUFF().empty());
}

TEST_F(登记测试, 配方按成品的名字找) {
  auto* 剑 = 物品("剑", "剑", 0);
  auto* 配方 = 写下<配方配置>("配方", "剑的配方");
  配方->配方名称 = "剑的配方";
  配方->成品 = 剑;
  写下<配方配置>("配方", "空配方")->配方名称 = "空配方";
  // The argument is another object with the same 物品名, so the match has to go by name; 空配方 has no
  // 成品 and must not turn up.
  EXPECT_EQ(登记::按成品查找配方(物品("另一把剑", "剑", 0)), (std::vector<const 配方配置*>{配方}));
  EXPECT_TRUE(登记::按成品查找配方(nullptr).empty());
}
