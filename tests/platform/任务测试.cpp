/*
 * Tests coroutine tasks by holding back the answer they wait for. The helper coroutines note in 记录
 * how far they got, while a test completes, fails or abandons the 完成源 and then compares the notes.
 * The last test covers actions handed over to the main thread.
 */
#include "platform/任务.hpp"
#include "platform/多播.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include <gtest/gtest.h>
#include <thread>

namespace {
struct 任务测试 : testing::Test {
  std::vector<std::string> 记录;
  // The destructor body runs before 记录 is destroyed, so coroutines holding its address are dropped
  // while it is still valid.
  ~任务测试() override { 引擎::复位(); }
};

任务<std::string> 登录(任务<int> 答复, std::vector<std::string>* 记录) {
  int 号 = co_await 答复;
  记录->push_back("答复");
  co_return "玩家" + std::to_string(号);
}
任务<> 限时登录(任务<int> 答复, std::vector<std::string>* 记录) {
  auto 登 = 登录(答复, 记录);
  // The result is the index of whichever finished first: 0 for the login, 1 for the delay. The
  // loser is not cancelled, which is why a late answer still adds “答复” after “超时”.
  int 先 = co_await 任务组::先到(登, 任务组::延时(5000));
  记录->push_back(先 == 0 ? 登.结果() : "超时");
}
任务<> 说出错误(任务<int> 答复, std::vector<std::string>* 记录) {
  try {
    co_await 答复;
  } catch (const 任务取消&) {
    记录->push_back("取消");
  } catch (const 任务失败& 错) {
    记录->push_back(错.种类 + std::to_string(错.代码) + 错.what());
  }
}
}  // namespace

TEST_F(任务测试, 已有答复则当场继续_第二次答复被忽略) {
  完成源<int> 源;
  EXPECT_TRUE(源.完成(7));
  EXPECT_FALSE(源.完成(8));
  EXPECT_FALSE(源.失败(任务取消()));
  auto 登 = 登录(源.取任务(), &记录);
  ASSERT_TRUE(登.已完成());
  EXPECT_EQ(登.结果(), "玩家7");
}

TEST_F(任务测试, 别人知道它完成时_锁已放开) {
  static bool 忙 = false;
  struct 过程 {
    static 任务<int> 占着(任务<int> 答复) {
      // 忙 stays true until this scope ends. That must happen before completion is announced, or a
      // callback wanting to start the same work would still find it taken.
      暂设 守(忙, true);
      co_return co_await 答复;
    }
  };
  完成源<int> 源;
  bool 当时忙 = true;
  auto 任 = 过程::占着(源.取任务());
  任.完成后([&] { 当时忙 = 忙; });
  EXPECT_TRUE(忙);
  源.完成(1);
  EXPECT_FALSE(当时忙);
}

TEST_F(任务测试, 时限之内与之外) {
  using 各条 = std::vector<std::string>;
  完成源<int> 快, 慢;
  auto 一 = 限时登录(快.取任务(), &记录);
  // Game time stands still and real time moves 4.9 seconds, just inside the 5000 millisecond
  // limit.
  引擎::推进(0, 4.9f);
  快.完成(1);
  EXPECT_EQ(std::exchange(记录, {}), (各条{"答复", "玩家1"}));
  auto 二 = 限时登录(慢.取任务(), &记录);
  引擎::推进(0, 5);
  EXPECT_TRUE(二.已完成());
  慢.完成(2);  // 迟来的答复不再改变结果
  EXPECT_EQ(记录, (各条{"超时", "答复"}));
}

TEST_F(任务测试, 失败带着种类与代码_取消另算) {
  完成源<int> 败, 消, 无人接;
  说出错误(败.取任务(), &记录).放手();
  说出错误(消.取任务(), &记录).放手();
  败.失败(任务失败("断网", "网络", -3));
  消.失败(任务取消());
  EXPECT_EQ(记录, (std::vector<std::string>{"网络-3断网", "取消"}));
  日志::捕获();
  // Nobody awaits this task any more, so its failure must end up as one error in the log.
  登录(无人接.取任务(), &记录).放手();
  无人接.失败(任务失败("没人管"));
  EXPECT_EQ(日志::取出(日志::级别::错误).size(), 1u);
}

TEST_F(任务测试, 复位放掉未完的任务) {
  完成源<int> 没有答复;
  没有答复.取任务().放手();  // 不等它的人不会让它永远留着：由内存检查看着
  完成源<int> 源;
  auto 登 = 登录(源.取任务(), &记录);
  引擎::复位();
  源.完成(1);
  EXPECT_TRUE(记录.empty());
  EXPECT_FALSE(登.已完成());
}

TEST_F(任务测试, 别的线程的动作依次在主线程跑_出错后其余等下一帧) {
  日志::捕获();
  主线程::执行([&] { 记录.push_back("当场"); });
  std::thread([&] {
    主线程::执行([&] {
      EXPECT_TRUE(主线程::是());
      记录.push_back("一");
      // Already on the main thread, so this runs at once: “其中” is noted before the throw, while
      // “二” waits a frame.
      主线程::执行([&] { 记录.push_back("其中"); });
      throw std::runtime_error("坏了");
    });
    主线程::执行([&] { 记录.push_back("二"); });
  }).join();
  EXPECT_EQ(记录.size(), 1u);
  引擎::推进(0.1f);
  EXPECT_EQ(记录, (std::vector<std::string>{"当场", "一", "其中"}));
  引擎::推进(0.1f);
  EXPECT_EQ(记录.back(), "二");
  EXPECT_EQ(日志::取出(日志::级别::错误).size(), 1u);
}
