/*
 * Strains saving from two sides. One test kills a child process while it saves over and over, then
 * checks that what is left is the last save or the one next to it. The other alters a good save at
 * random: changed bytes must be refused by 解密, while changed contents that are encrypted anew must
 * either raise 数据错误 or bear being loaded, used and written out again.
 */
#include "../试几次.hpp"
#include "data/副本环境工具.hpp"
#include "data/天赋工具.hpp"
#include "dungeon/副本环境管理器.hpp"
#include "dungeon/副本生成器.hpp"
#include "frontend/副本快照工具.hpp"
#include "panels/character/战力计算.hpp"
#include "progression/公会管理器.hpp"
#include "存档场.hpp"
#include "晚期游戏.hpp"
#include <csignal>
#include <random>
#include <sys/wait.h>
#include <unistd.h>

// 存到一半时进程被杀：存档或上一份总有一个读得回来，是最后一次或它的前一次。
TEST_F(存档场, 随时断电也读得回来) {
  主角();
  std::mt19937 骰(7);
  for (int 回 = 0; 回 < 试几次(30); ++回) {
    int 管[2];
    ASSERT_EQ(pipe(管), 0);
    pid_t 子 = fork();
    if (子 == 0) {
      for (;;) {
        // Each save has its own number, one higher than before, and it goes into the pipe only
        // after the save succeeded.
        ++玩家->金币;
        if (!存档管理器::保存(1)) _exit(1);
        if (write(管[1], &玩家->金币, sizeof 玩家->金币) < 0) _exit(1);
      }
    }
    // The parent has to close its own writing end, or the reading loop below would never see the
    // end of the pipe after the child dies.
    close(管[1]);
    int 存好;
    // Waits for the first finished save, so the kill cannot come before there is anything to read
    // back.
    if (read(管[0], &存好, sizeof 存好) <= 0) FAIL() << "一次也没有存成";
    usleep(骰() % 4000);
    kill(子, SIGKILL);
    waitpid(子, nullptr, 0);
    // Empties the pipe to reach the last number the child reported.
    for (int 又; read(管[0], &又, sizeof 又) > 0;) 存好 = 又;
    close(管[0]);

    int 得 = 存着的金币(存档管理器::获取存档(1));
    // If 41 was the last number reported, the file may hold 42 when the child died after saving
    // but before writing to the pipe.
    ASSERT_TRUE(得 == 存好 || 得 == 存好 + 1) << "存好的是 " << 存好 << "，读回的是 " << 得;
    玩家->金币 = 得;  // 下一回接着数
    int 上一份 = 存着的金币(存档管理器::获取备份(1));
    // Normally one behind. Both are equal when the child died after the backup was renewed but
    // before the new save took its place.
    ASSERT_TRUE(上一份 == 得 - 1 || 上一份 == 得) << "存档是 " << 得 << "，上一份是 " << 上一份;
  }
}

// ---- 乱改的文件，与签名完好而内容胡来的文件 ----

class 乱写 {
public:
  explicit 乱写(unsigned 种子) : 骰(种子) {}
  // 数 must not be 0, as it is the divisor.
  size_t 小于(size_t 数) { return 骰() % 数; }

  void 改字节(std::string& 档) {
    switch (小于(4)) {
    case 0: 档[小于(档.size())] ^= char(1 << 小于(8)); return;
    case 1: 档.resize(小于(档.size())); return;
    case 2: 档.append(小于(100), char(骰())); return;
    // The count may run past the end, in which case erase stops at the end of the string.
    default: 档.erase(小于(档.size()), 小于(64));
    }
  }

  // 随便挑几处，换成别的种类、极端的数、别处的文字。
  void 改内容(数据值& 值, int 深 = 0) {
    size_t 几个 = 值.是表() ? 值.各项().size() : 值.元素().size();
    // Going down, each level has one chance in six of being replaced whole. The root is spared
    // unless it is empty, so most of the save stays believable.
    if (几个 == 0 || (深 > 0 && 小于(6) == 0)) {
      值 = 胡来();
      return;
    }
    if (值.是数组() && 小于(8) == 0) {
      // Repeats up to three of the array's own elements, which makes duplicates and lists longer
      // than expected.
      for (size_t i = 小于(4); i > 0; --i) 值.加(值.元素()[小于(几个)]);
      return;
    }
    size_t 哪个 = 小于(几个);
    改内容(值.是表() ? 值.各项()[哪个].second : 值.元素()[哪个], 深 + 1);
  }

private:
  数据值 胡来() {
    static const std::string 各文字[]{"", "铁质短剑", "<color=#", "{\"金币\": 3}", "甲;乙", std::string("\0\xFF", 2), "村民", "-1"};
    switch (小于(8)) {
    case 0: return {};
    case 1: return 小于(2) == 0;
    case 2: return int64_t(INT64_MIN) + int64_t(小于(2));
    case 3: return 小于(2) ? INT32_MAX : INT32_MIN;
    case 4: return 小于(2) ? 1e300 : -0.5;
    case 5: return 数据值::新数组();
    case 6: return int(小于(20)) - 4;
    // From -4 to 15, close to real indices and enum values on both sides.
    default: return 各文字[小于(std::size(各文字))];
    }
  }
  std::mt19937 骰;
};

// 读进来的枚举、编号、序号在各自的表里也要站得住。
static void 四处看看(玩家数据& 玩家) {
  // The results are dropped; what matters is that the loaded values can be used without a crash.
  if (玩家.副本快照) 副本快照工具::还原层列表(玩家.副本快照.get());
  for (人物数据* 人物 : 玩家.角色列表) {
    天赋工具::槽位文本(人物);
    战力计算::人物战力(人物);
  }
  for (auto& 任务 : 玩家.公会已接任务) 任务->标题(), 任务->详情(), 任务->收购需求文案();
  公会数据::取等级(玩家.公会等级索引);
  副本环境工具::说明(副本环境管理器::取环境(1));
}

TEST_F(存档场, 乱改的文件不是被拒绝就是读得进来) {
  主角();
  玩家->玩家新建仓库();
  for (auto* 物品 : 物品数据管理器::获取全部物品())
    if (玩家->仓库列表[0]->物品列表.数量() < 12) 玩家->静默放入仓库(std::make_shared<物品实例>(物品), nullptr);
  玩家->公会已接任务.添加(std::make_shared<公会任务记录>());
  auto* 洞窟 = 公会管理器::加载副本数据(1);
  // Adds a generated floor to the save, so the random changes can reach into the dungeon snapshot
  // as well.
  玩家->副本快照 = 副本快照工具::生成快照(洞窟, {副本生成器::生成单层(洞窟, 1, false, true)}, 0, {1, 1}, 玩家->角色列表, true);
  auto 好树 = 字段::写(*存档数据::从玩家创建(*玩家));
  std::string 好档 = 存档加密::加密(数据文本::写JSON(好树));
  乱写 手(11);
  for (int i = 0, 共 = 试几次(1000); i < 共; ++i) {
    std::string 坏档 = 好档;
    手.改字节(坏档);
    // A change can come to nothing, such as appending or erasing 0 bytes, so an unchanged file is
    // allowed.
    ASSERT_TRUE(坏档 == 好档 || 存档加密::解密(坏档).empty());
    auto 坏树 = 好树;
    for (size_t 处 = 手.小于(4) + 1; 处 > 0; --处) 手.改内容(坏树);
    // Only 数据错误 counts as a refusal; an exception of another type leaves the loop and fails the
    // test.
    try {
      auto 记录 = 存档数据::读自文本(文本::编码(文本::解码(数据文本::写JSON(坏树))));
      记录->应用至玩家(*玩家);
      四处看看(*玩家);
      存档数据::从玩家创建(*玩家);
    } catch (const 数据错误&) {
    }
    if (i % 100 == 0) {
      日志::取出();
      引擎::推进(0.01f);  // 释放上一局的人物
    }
  }
}
