/*
 * Taps random buttons from the title onwards and checks after each step that a playable slot is
 * set outside the title scene, that no error was logged and that play is not stuck. Every
 * twentieth step it also confirms that the slots said to hold a save can really be read.
 */
#include "../试几次.hpp"
#include "platform/控件.hpp"
#include "platform/指针.hpp"
#include "platform/场景查找.hpp"
#include "platform/随机.hpp"
#include "ui/场景过渡.hpp"
#include "存档场.hpp"

// 从标题起见什么按什么：存档不坏，进了游戏总有槽位可存，总有按得动的东西。
TEST_F(存档场, 从标题起乱按_存档不坏) {
  引擎::启动("开始");
  随机::播种(3);
  日志::取出();
  std::set<std::string> 到过;
  std::string 按了;
  int 按不动 = 0;
  for (int 步 = 0, 共 = 试几次(1000); 步 < 共 && !HasFailure(); ++步) {
    auto 各钮 = 场景::找全部<按钮>(false);
    向量2 处;
    std::erase_if(各钮, [&](auto* 钮) { return !模拟指针::点得中(*钮->本节点(), 处); });
    if (!各钮.empty()) {
      节点& 钮 = *随机::选一(各钮)->本节点();
      按了 = 钮.名();
      模拟指针::点(&钮);
    }
    // Waits 0, 8, 16 or 24 frames, so that taps can also land before the last one has played out.
    引擎::推进多帧(随机::整数(0, 4) * 8);
    SCOPED_TRACE(文本::格式("第 {0} 步，在{1}按了 {2}", 步, 场景::当前名(), 按了));
    到过.insert(场景::当前名());
    // A scene change in progress does not count as being stuck.
    按不动 = 各钮.empty() && !场景过渡::过渡中() ? 按不动 + 1 : 0;
    EXPECT_LT(按不动, 60) << "困住了";
    EXPECT_TRUE(场景::当前名() == "开始" || 场景过渡::过渡中() || 存档管理器::槽位合法(存档管理器::当前槽位));
    for (int 槽位 = 1; 步 % 20 == 0 && 槽位 <= 存档管理器::槽位数量; ++槽位)
      EXPECT_EQ(存档管理器::是否有存档(槽位), 存档管理器::获取存档(槽位) != nullptr);
    EXPECT_EQ(日志::取出(日志::级别::错误), std::vector<std::string>());
  }
  EXPECT_GT(到过.size(), 1u);
}
