/*
 * Checks the order of component events by having 记录者 note them in one shared list. 取经过 hands the
 * list over and empties it, so an expectation covers what happened since the last one. The fixture
 * resets the engine around each test.
 */
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include <gtest/gtest.h>
#include <stdexcept>

namespace {
std::vector<std::string> 经过;
std::vector<std::string> 取经过() { return std::exchange(经过, {}); }
using 文本组 = std::vector<std::string>;

// 把自己的每个事件记下来，并可以在某个事件里做一件事。
class 记录者 : public 组件 {
public:
  std::string 称呼;
  std::map<std::string, std::function<void(记录者&)>> 做;
  bool 记帧 = false;

private:
  void 记(const char* 事) {
    经过.push_back(称呼 + 事);
    // The action comes after the note, so events it sets off appear later in the list.
    if (auto 处 = 做.find(事); 处 != 做.end()) 处->second(*this);
  }
  void 创建时() override { 记("创建"); }
  void 启用时() override { 记("启用"); }
  void 开始时() override { 记("开始"); }
  void 每帧() override {
    if (记帧) 记("每帧");
  }
  void 帧末() override {
    if (记帧) 记("帧末");
  }
  void 停用时() override { 记("停用"); }
  void 销毁时() override { 记("销毁"); }
};

记录者* 挂记录者(节点* 物, std::string 称呼, std::map<std::string, std::function<void(记录者&)>> 做 = {}) {
  // The name is set in this callback, before 创建 fires; otherwise the first note would lack it.
  return 物->添加<记录者>([&](记录者& 件) {
    件.称呼 = 称呼;
    件.做 = 做;
  });
}

class 生命周期测试 : public testing::Test {
protected:
  void SetUp() override {
    引擎::复位();
    日志::捕获();
    // Cleared after the reset, which may itself destroy recorders and add notes.
    经过.clear();
  }
  void TearDown() override { 引擎::复位(); }
};
}  // namespace

TEST_F(生命周期测试, 事件的先后) {
  auto* 物 = 节点::创建("物");
  auto* 件 = 挂记录者(物, "甲");
  件->记帧 = true;
  EXPECT_EQ(取经过(), (文本组{"甲创建", "甲启用"}));
  引擎::推进(0.1f);
  EXPECT_EQ(取经过(), (文本组{"甲开始", "甲每帧", "甲帧末"}));
  物->隐藏();
  // Hiding twice must give a single 停用.
  物->隐藏();
  引擎::推进(0.1f);
  EXPECT_EQ(取经过(), (文本组{"甲停用"}));
  物->显示();
  引擎::推进(0.1f);
  // No second 开始: it comes once in a life, while 启用 returns with every showing.
  EXPECT_EQ(取经过(), (文本组{"甲启用", "甲每帧", "甲帧末"}));
  件->设启用(false);
  EXPECT_TRUE(物->激活中());
  物->销毁();
  引擎::推进(0.1f);
  // 停用 came from switching the component off; destroying adds just 销毁.
  EXPECT_EQ(取经过(), (文本组{"甲停用", "甲销毁"}));
}
