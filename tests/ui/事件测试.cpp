/*
 * Pins down how 事件系统 delivers events: in order of subscription, only to listeners whose parameter
 * type fits, and with fixed rules for changes made during a delivery. Listeners made by 听 append
 * their tag and the value to 记; 发 triggers the event, then returns and empties that record. A bare
 * 触发事件 leaves the record standing, so its output shows up in the next 发.
 */
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/节点.hpp"
#include "ui/事件系统.hpp"
#include <gtest/gtest.h>

namespace {
class 事件测试 : public testing::Test {
protected:
  std::string 记;
  事件测试() { 引擎::复位(); }
  ~事件测试() override { 引擎::复位(); }

  int 听(const std::string& 名, std::string 写, 对象* 主人 = nullptr) {
    return 事件系统::订阅事件<int>(名, 主人, [=, this](int 值) { 记 += 写 + std::to_string(值); });
  }
  std::string 发(int 值) {
    事件系统::触发事件("升级", 值);
    return std::exchange(记, {});
  }
};
}  // namespace

TEST_F(事件测试, 依次叫到参数相符的) {
  EXPECT_EQ(发(1), "");
  int 甲 = 听("升级", "甲"), 乙 = 听("升级", "乙");
  EXPECT_EQ(发(2), "甲2乙2");
  事件系统::触发事件("升级", 2L);
  事件系统::触发事件("升级");
  EXPECT_EQ(记, "");
  // Once int listeners exist under a name, subscribing with another parameter type throws, while a
  // listener without parameters is accepted beside them.
  EXPECT_THROW(事件系统::订阅事件<long>("升级", nullptr, [](long) {}), std::bad_cast);
  int 无 = 事件系统::订阅事件("升级", nullptr, [this] { 记 += "无"; });  // 不带参数的是另一回事
  事件系统::触发事件("升级");
  EXPECT_EQ(发(3), "无甲3乙3");
  for (int 号 : {甲, 乙, 无}) 事件系统::取消订阅("升级", 号);
  事件系统::触发事件("升级");
  EXPECT_EQ(发(4), "");
  听("升级", "丙");
  EXPECT_EQ(发(5), "丙5");
  事件系统::清空所有事件();
  EXPECT_EQ(发(6), "");
}

TEST_F(事件测试, 途中来去的) {
  句柄<节点> 主人 = 节点::创建("主人");
  int 退 = 0;
  int 先 = 事件系统::订阅事件<int>("升级", nullptr, [&](int) {
    // 退 is captured by reference because its number is assigned only after this listener has been
    // subscribed.
    事件系统::取消订阅("升级", 退);
    if (主人) 主人->销毁();
    听("升级", "新");
  });
  退 = 听("升级", "退");
  听("升级", "亡", 主人);
  EXPECT_EQ(发(1), "退1");  // 名单已定；主人没了的不叫
  // Without this, each further delivery would add one more 新 listener.
  事件系统::取消订阅("升级", 先);
  EXPECT_EQ(发(2), "新2");

  事件系统::订阅事件<int>("升级", nullptr, [](int) { throw std::runtime_error("错"); });
  听("升级", "后");
  EXPECT_THROW(发(3), std::runtime_error);
  // The exception left 发 before it could empty the record, so 记 still holds what ran before the
  // throw.
  EXPECT_EQ(记, "新3");  // 出错之后的这次不再叫
}
