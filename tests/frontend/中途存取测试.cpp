/*
 * Plays seeded trips and, at intervals, saves, destroys the exploration, reads the save back and
 * enters again. Two comparisons carry the test: the whole save text before and after reading, and
 * the dungeon snapshot before and after entering again. Guests, a warehouse and guild tasks are
 * added first so that the save has such contents to lose.
 */
#include "../dungeon/乱按的玩家.hpp"
#include "../试几次.hpp"
#include "data/酒馆NPC配置.hpp"
#include "dungeon/副本生成器.hpp"
#include "frontend/副本快照存档.hpp"
#include "platform/资源.hpp"
#include "player/仓库容器.hpp"
#include "progression/公会管理器.hpp"
#include "存档场.hpp"

// 随便按着走一趟，每走一程就临时保存、读回来、接着走：什么也不少，什么也不多。
TEST_F(存档场, 探险途中存了再读_分毫不差) {
  int 存过 = 0;
  引擎::启动("开始");
  for (int 种子 = 0, 共 = 试几次(3); 种子 < 共 && !HasFailure(); ++种子) {
    SCOPED_TRACE(种子);
    随机::播种(uint64_t(种子));
    ASSERT_TRUE(存档管理器::新建游戏(1));
    玩家 = 玩家数据::Instance();
    主角();
    auto 客人 = 资源::加载全部<酒馆NPC配置>("配置/SO/NPC");
    // Each seed takes the next two guests, wrapping at the end of the list: seed 0 takes 0 and 1,
    // seed 1 takes 2 and 3.
    for (int i = 0; i < 2; ++i) 玩家->角色列表.添加(客人[size_t(种子 * 2 + i) % 客人.size()]->创建人物(玩家->本节点()));
    玩家->玩家新建仓库();
    副本生成器::出战队友.换成(玩家->角色列表);
    公会管理器::全部刷新(玩家, true);
    std::string 原因;
    for (auto& 任务 : 玩家->公会可接任务) 公会管理器::接取任务(玩家, 任务, 原因);
    auto* 配置 = 公会管理器::加载副本数据(种子 % 2 + 1);
    ASSERT_TRUE(配置);
    副本生成器::设当前副本配置(配置);
    auto 进去 = [] {
      auto* 探险 = 节点::创建("探险")->添加<副本探险控制>();
      探险->开始副本(副本生成器::当前副本配置());
      return 探险;
    };
    auto* 探险 = 进去();
    auto 手 = std::make_unique<乱按的玩家>(*探险);
    for (int 次 = 1; 次 < 3000 && 手->按一下(); ++次) {
      // Only presses 41, 82 and so on are considered, and the snapshot is taken last, once no
      // fight is going on.
      if (次 % 41 || 探险->正在战斗中() || !探险->记录副本快照()) continue;
      玩家->临时仓库.清空();  // 不存档
      ASSERT_TRUE(存档管理器::保存(1));
      auto 前 = 存档数据::从玩家创建(*玩家)->写成文本();
      探险->本节点()->销毁();
      ASSERT_TRUE(存档管理器::读取(1));
      应相同(存档数据::从玩家创建(*玩家)->写成文本(), 前);
      if (HasFailure()) break;

      auto 照前 = 字段::写(*玩家->副本快照);
      // Read before entering, to show that coming back neither heals nor hurts.
      auto 生命 = 玩家->主控角色->生命值;
      探险 = 进去();
      // The old player still refers to the destroyed exploration, so it has to be replaced before
      // the loop presses again.
      手 = std::make_unique<乱按的玩家>(*探险);
      EXPECT_EQ(玩家->主控角色->生命值, 生命);
      ASSERT_TRUE(探险->记录副本快照());
      应相同(数据文本::写JSON(字段::写(*玩家->副本快照)), 数据文本::写JSON(照前));
      玩家->清除临时存档();
      日志::取出();
      引擎::推进(0.01f);
      ++存过;
      if (HasFailure()) break;
    }
    if (探险) 探险->本节点()->销毁();
    引擎::推进(0.01f);
  }
  EXPECT_GT(存过, 0);
}
