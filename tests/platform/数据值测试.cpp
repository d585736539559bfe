/*
 * Tests JSON text first and then the field tables that carry it into structs. 读怪 parses a text,
 * fills a fresh 怪 and gathers complaints in a list, so a test can check both the values and the
 * exact wording. Strict reading reports unknown keys and enum numbers; lenient reading, used for
 * saves, lets them through.
 */
#include "platform/字段.hpp"
#include <ctime>
#include <gtest/gtest.h>

TEST(数据值, 坏的JSON说出位置) {
  struct 例 {
    const char *文, *应含;
  };
  for (auto [文, 应含] : {
           例{"{\n  \"甲\": 1,\n  \"乙\" 2\n}", "第 3 行第 "},
           例{"{\"剑\": {\"攻\": 1, \"攻\": 2}}", "重复的键“攻”"},
           例{"{\"甲\": [1, 2", "没有写完"},
           例{"", "没有写完"},
           例{"{} {}", "读不懂"},
       })
    try {
      数据文本::解析JSON(文);
      ADD_FAILURE() << "没有报错：" << 文;
    } catch (const 数据错误& 错) {
      EXPECT_TRUE(std::string(错.what()).find(应含) != std::string::npos) << 错.what();
    }
  // Nesting this deep must come back as an ordinary error and not exhaust the stack.
  EXPECT_THROW(数据文本::解析JSON(std::string(100000, '[')), 数据错误);
}

// 逐个比过去，十万个键要几十秒：伪造的文件会让游戏停在那里。
TEST(数据值, 键极多的表也读得快_仍认得出重复) {
  // The outer brace stays open so that the ending can vary below. The “1” inside “小” belongs to
  // another table and must not clash with the outer “1”.
  std::string 文 = "{\"小\": {\"1\": 0}";
  for (int i = 0; i < 100000; ++i) 文 += ",\"" + std::to_string(i) + "\":{}";
  auto 起 = std::clock();
  EXPECT_EQ(数据文本::解析JSON(文 + "}").各项().size(), 100001u);
  EXPECT_LT(std::clock() - 起, 5 * CLOCKS_PER_SEC);
  for (const char* 又 : {"小", "3", "99999"}) EXPECT_THROW(数据文本::解析JSON(文 + ",\"" + 又 + "\":0}"), 数据错误) << 又;
}

TEST(数据值, 写出再读回) {
  const char* 文 = R"({
  "名": "渊途“\"\\\n\u0001",
  "数": [
    1,
    -2.5,
    9007199254740993,
    0.1
  ],
  "空": null,
  "无": [],
  "深": {
    "真": true
  }
})";
  auto 值 = 数据文本::解析JSON(文);
  EXPECT_EQ(数据文本::写JSON(值), 文);
  // This is 2 to the power 53 plus 1, which a double cannot hold, so whole numbers must not pass
  // through one.
  EXPECT_EQ(值.查("数")->元素()[2].整数(), 9007199254740993);
  // Widened to double, 0.1f would print as 0.10000000149; the digits must be those that suffice
  // for a float.
  EXPECT_EQ(数据文本::写JSON(字段::写(0.1f), -1), "0.1");
}

namespace {
// The gap matters: 凡 is 0 and 良 is 3, so 1 is a number without a name.
enum class 品 { 凡, 良 = 3 };
枚举表(品, 凡, 良)
struct 掉落 {
  std::string 物品;
  int 数量 = 1;
  字段表(物品, 数量)
};
struct 基 {
  int 甲 = -1;
  字段表(甲)
};
struct 怪 : 基 {
  std::string 名称 = "无名";
  float 倍率 = 1.5f;
  int64_t 经验 = 0;
  bool 首领 = false;
  品 品阶 = 品::良;
  向量2 偏移;
  色彩 颜色;
  std::array<int, 3> 三围{7, 8, 9};
  std::vector<掉落> 各掉落;
  列表<int> 层;
  std::map<std::string, int> 抗性;
  std::shared_ptr<掉落> 特产;
  字段表继承(基, 名称, 倍率, 经验, 首领, 品阶, 偏移, 颜色, 三围, 各掉落, 层, 抗性, 特产)
};

怪 读怪(const char* 文, std::vector<std::string>& 问题, bool 严格 = true) {
  怪 出;
  字段::来处 处;
  // Complaints go to the caller's list and reading carries on, so a member that could not be read
  // keeps its default.
  处.问题簿 = &问题;
  处.严格 = 严格;
  字段::读(数据文本::解析JSON(文), 出, 处);
  return 出;
}
}  // namespace

TEST(字段, 缺省与各种写法) {
  std::vector<std::string> 问题;
  auto 空 = 读怪("{}", 问题);
  EXPECT_EQ(空.甲, -1);
  EXPECT_EQ(空.名称, "无名");
  EXPECT_EQ(空.品阶, 品::良);
  auto 满 = 读怪(R"({"甲": 4, "品阶": "凡", "偏移": "24 -12", "颜色": "#FF000080", "三围": [1],
                    "各掉落": [{"物品": "剑"}, {"数量": 3}], "层": "1;2", "抗性": {"火": 5}, "特产": {"数量": 9}, "经验": 5000000000})", 问题);
  EXPECT_EQ(满.品阶, 品::凡);
  EXPECT_EQ(满.偏移, (向量2{24, -12}));
  EXPECT_NEAR(满.颜色.a, 0.5f, 0.01f);
  // A shorter array replaces just the front: {7, 8, 9} with [1] becomes {1, 8, 9}.
  EXPECT_EQ(满.三围, (std::array{1, 8, 9}));
  EXPECT_EQ(满.各掉落[0].数量, 1);
  EXPECT_EQ(满.层.全部(), (std::vector{1, 2}));
  EXPECT_EQ(满.抗性["火"], 5);
  EXPECT_EQ(满.特产->数量, 9);
  // Too large for 32 bits, so this fails if the value passes through an int.
  EXPECT_EQ(满.经验, 5000000000);
  EXPECT_TRUE(问题.empty()) << 问题[0];

  auto 回 = 读怪(数据文本::写JSON(字段::写(满)).c_str(), 问题, false);
  // 怪 has no comparison of its own, so the two are compared as written text.
  EXPECT_EQ(数据文本::写JSON(字段::写(回)), 数据文本::写JSON(字段::写(满)));
}

TEST(字段, 写错的说出是哪一处并保持原值) {
  struct 例 {
    const char *文, *应为;
  };
  for (auto [文, 应为] : {
           例{R"({"各掉落": [{}, {"数量": "多"}]})", "各掉落[1].数量：应为整数，写的是“多”"},
           例{R"({"甲": 3000000000})", "甲：应为小一些的数，写的是3000000000"},
           例{R"({"甲": 1.5})", "甲：应为整数，写的是1.5"},
           例{R"({"首领": 1})", "首领：应为是或否，写的是1"},
           例{R"({"品阶": "优"})", "品阶：应为其中之一（凡、良），写的是“优”"},
           例{R"({"品阶": 1})", "品阶：应为其中之一（凡、良），写的是1"},
           例{R"({"各掉落": {"物品": "剑"}})", "各掉落：应为数组，写的是表"},
           例{R"({"特产": {"颜色": "红"}})", "特产：没有字段“颜色”"},
           例{R"({"三围": [1, 2, 3, 4]})", "三围：最多 3 个"},
       }) {
    std::vector<std::string> 问题;
    auto 物 = 读怪(文, 问题);
    // Exactly one complaint per mistake. Positions count from zero, so 各掉落[1] is the second entry,
    // and 3000000000 is refused because an int ends at 2147483647.
    ASSERT_EQ(问题.size(), 1u) << 文;
    EXPECT_EQ(问题[0], 应为);
    EXPECT_EQ(物.甲, -1);
    EXPECT_EQ(物.品阶, 品::良);
  }
}

TEST(字段, 存档宽待未知的键与数) {
  std::vector<std::string> 问题;
  auto 物 = 读怪(R"({"旧字段": 1, "品阶": 12, "甲": null, "各掉落": null})", 问题, false);
  EXPECT_TRUE(问题.empty());
  // The number is kept although no member carries it; null, by contrast, leaves the default in
  // place.
  EXPECT_EQ(int(物.品阶), 12);
  EXPECT_EQ(物.甲, -1);
}
