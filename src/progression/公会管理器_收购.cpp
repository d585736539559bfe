/*
 * Handles commissions that ask for miscellaneous goods: choosing what to ask for, counting what
 * the player holds and taking delivery. 合要求 is the single test of whether an item fits an entry,
 * so counting, collecting and 任务需要物品 agree. 提交收购 gathers the full set through 凑齐 first, and only
 * then removes items, marks the commission done and pays.
 */
#include "../data/副本数据类.hpp"
#include "../data/敌人配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "../player/玩家数据.hpp"
#include "../player/静态工具.hpp"
#include "../ui/UI管理器.hpp"
#include "公会管理器.hpp"

static const std::string& 指名(const 公会任务记录& 任务, size_t 项) {
  static const std::string 不指名;
  return 项 < 任务.需求杂物名.size() ? 任务.需求杂物名[项] : 不指名;
}

static bool 合要求(const 物品实例& 物品, const 公会任务记录& 任务, size_t 项) {
  if (!物品.数据 || 物品.数据->物品类型 != 物品类型::杂物) return false;
  auto& 名 = 指名(任务, 项);
  // A named entry ignores quality; an unnamed one needs the exact quality, so a better item
  // doesn't count.
  return 名.empty() ? 物品.品阶 == 任务.需求品阶[项] : 物品.数据->物品名 == 名;
}

// 只有一位首领身上才有的，是哪个副本的；不是这样的珍宝时为空。
static const 公会副本条目* 珍宝出处(const 物品配置* 物) {
  for (auto& 副本 : 公会管理器::副本表())
    if (auto* 数据 = 公会管理器::加载副本数据(副本.副本名); 数据 && 数据->BOSS && 数据->BOSS->专属大红 == 物) return &副本;
  return nullptr;
}

// 只要已经去得了的地方掉的：更深处的杂物，接下也交不出。
std::vector<std::string> 公会管理器::抽取收购杂物名(const std::vector<int>& 需求品阶, int 境界上限) {
  static constexpr std::array<std::string_view, 2> 收购杂物黑名单{"帝国奖赏文书", "帝国采购文书"};
  // The open dungeons are fetched once and kept in the lambda. A null source means no boss owns
  // the item, so it passes.
  auto 去得了 = [各处 = 已解锁副本列表()](auto* 副本) { return !副本 || std::ranges::find(各处, 副本) != 各处.end(); };
  auto 池 = 资源::加载全部<物品配置>("配置/SO/物品/杂物");
  std::vector<std::string> 出;
  for (int 品阶 : 需求品阶) {
    std::vector<std::string> 合品阶;
    for (auto* 配 : 池)
      if (配->物品类型 == 物品类型::杂物 && 配->品阶 == 品阶 && 配->境界 <= 境界上限 &&
          std::find(收购杂物黑名单.begin(), 收购杂物黑名单.end(), 配->物品名) == 收购杂物黑名单.end() && 去得了(珍宝出处(配)))
        合品阶.push_back(配->物品名);
    出.push_back(随机::选一(合品阶));
  }
  return 出;
}

bool 公会管理器::任务需要物品(const 物品实例* 物品) {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !物品) return false;
  for (auto& 任务 : 玩家->公会已接任务)
    if (任务->种类 == 公会任务种类::收购 && !任务->已完成)
      for (size_t 项 = 0; 项 < 任务->需求品阶.size(); ++项)
        if (合要求(*物品, *任务, 项)) return true;
  return false;
}

int 公会管理器::统计持有数量(const 玩家数据* 玩家, const 公会任务记录* 任务, int 索引) {
  if (!玩家 || !任务 || 索引 < 0 || 索引 >= int(任务->需求品阶.size())) return 0;
  int 数 = 0;
  for (auto& 表 : 玩家->行李表())
    for (auto& 件 : 表) 数 += 合要求(*件, *任务, size_t(索引));
  return 数;
}

// 各项要交的东西，收进选中；答缺什么，空 = 都齐了。
static std::string 凑齐(const 玩家数据& 玩家, const 公会任务记录& 任务, std::vector<std::shared_ptr<物品实例>>& 选中) {
  for (size_t 项 = 0; 项 < 任务.需求品阶.size(); ++项) {
    int 还差 = 项 < 任务.需求数量.size() ? 任务.需求数量[项] : 0;
    for (bool 上锁的 : {false, true})  // 同样的东西，先交没上锁的
      for (auto& 表 : 玩家.行李表())
        for (auto& 件 : 表) {
          // Leaves only the innermost loop; the outer ones reach this test again and pick nothing
          // more.
          if (还差 <= 0) break;
          // Skipping items already picked keeps one item from filling two entries, such as one by
          // name and one by quality.
          if (件->已锁定 != 上锁的 || !合要求(*件, 任务, 项) || std::find(选中.begin(), 选中.end(), 件) != 选中.end()) continue;
          选中.push_back(件);
          --还差;
        }
    if (还差 <= 0) continue;
    std::string 品 = 公会任务记录::品阶名(任务.需求品阶[项]);
    auto& 名 = 指名(任务, 项);
    return 文本::格式("杂物不足：还缺 {0} 个", 还差) +
           (名.empty() ? 品 + "杂物" : 静态工具::获取带品质颜色名称(名, 任务.需求品阶[项]) + "（" + 品 + "品杂物）");
  }
  return "";
}

bool 公会管理器::凑得齐(const 玩家数据* 玩家, const 公会任务记录& 任务) {
  std::vector<std::shared_ptr<物品实例>> 选中;
  return 玩家 && 凑齐(*玩家, 任务, 选中).empty();
}

bool 公会管理器::提交收购(玩家数据* 玩家, const 委托& 任务, std::string& 原因) {
  原因.clear();
  if (!玩家 || !任务 || 任务->种类 != 公会任务种类::收购) return 原因 = "这不是收购委托", false;
  if (任务->已完成) return 原因 = "该委托已完成", false;
  std::vector<std::shared_ptr<物品实例>> 选中;
  原因 = 凑齐(*玩家, *任务, 选中);
  if (!原因.empty()) return false;

  // Each item is looked for in every table, because 选中 doesn't record where it came from.
  for (auto& 件 : 选中)
    for (auto& 表 : 玩家->行李表()) 表.移除(件);
  任务->当前进度 = 任务->目标数量;
  任务->已完成 = 任务->已结算 = true;
  // The actual gain can differ from 奖励积分, so the message shows the returned amount.
  int 所得 = 发放积分(*玩家, 任务->奖励积分);
  玩家->公会已接任务.移除(任务);
  UI管理器::提示("收购委托完成，获得 " + 静态工具::格式化大数(所得) + " 公会积分");
  return true;
}
