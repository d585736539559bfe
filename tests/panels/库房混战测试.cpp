/*
 * Plays at random on the real storage, equipment, forge and device panels and takes a full
 * inventory after each step. The inventories before and after are compared as sets of shared
 * pointers, which gives the pieces lost and gained; lost ones must fit the button pressed and the
 * gold or embers earned. The old set keeps lost pieces alive, so they can still be priced, and
 * then the new set becomes the baseline. The loop stops at the first failure.
 */
#include "../临时目录.hpp"
#include "../试几次.hpp"
#include "data/人物数据.hpp"
#include "data/天赋工具.hpp"
#include "data/物品实例.hpp"
#include "data/物品配置.hpp"
#include "panels/character/物品简介框逻辑.hpp"
#include "panels/town/批量处理面板逻辑.hpp"
#include "panels/town/装备格子逻辑.hpp"
#include "panels/town/魔导晶片槽逻辑.hpp"
#include "platform/引擎.hpp"
#include "platform/控件.hpp"
#include "player/格子.hpp"
#include "player/物品逻辑.hpp"
#include "player/玩家数据.hpp"
#include "player/静态工具.hpp"
#include "progression/魔导器晶片槽.hpp"
#include "ui/确认弹窗逻辑.hpp"
#include "乱点.hpp"
#include <gtest/gtest.h>
#include <map>
#include <set>

namespace {
using 物品 = std::shared_ptr<物品实例>;

// 每一件东西恰好在一处，行李都有格子，同一片格子里的互不相压。
std::set<物品> 清点(const 玩家数据& 玩家) {
  std::vector<物品> 各件;
  for (auto& 表 : 玩家.全部物品表()) {
    std::map<std::pair<int, int>, 物品> 占着;
    for (auto& 件 : 表) {
      各件.push_back(件);
      for (int 行 = 0; 件->已放置() && 行 < 件->当前高度; ++行)
        for (int 列 = 0; 列 < 件->当前宽度; ++列)
          EXPECT_TRUE(占着.emplace(std::pair(件->起始行 + 行, 件->起始列 + 列), 件).second) << 件->数据->物品名 << " 压着别的";
    }
  }
  for (auto& 表 : 玩家.行李表())
    for (auto& 件 : 表) EXPECT_TRUE(件->已放置()) << 件->数据->物品名 << " 没有格子，看不见";
  for (人物数据* 人 : 玩家.角色列表) 各件.insert(各件.end(), 人->装备.全部().begin(), 人->装备.全部().end());
  std::set<std::pair<int, int>> 各槽;
  for (auto& 槽 : 玩家.魔导器晶片列表) {
    各件.push_back(槽->晶片);
    EXPECT_TRUE(各槽.emplace(int(槽->魔导器), 槽->槽位).second) << "一个槽里两枚晶片";
  }
  std::set<物品> 出(各件.begin(), 各件.end());
  EXPECT_EQ(出.size(), 各件.size()) << "一件东西在两处";
  return 出;
}

// Checked from front to back, so a random button is sought in the popup that is open and not
// behind it.
节点* 最上的窗() {
  if (确认弹窗逻辑::当前) return 确认弹窗逻辑::当前->本节点();
  if (物品简介框逻辑::当前) return 物品简介框逻辑::当前->本节点();
  if (批量处理面板逻辑::当前) return 批量处理面板逻辑::当前->本节点();
  return UI管理器::Instance()->本节点();
}

// 少了的各件换来的，一分不差：售出得金币，分解得余烬。
void 对账(const std::vector<物品>& 少了, int 得金币, int 得余烬) {
  int64_t 金币 = 0, 余烬 = 0;
  for (auto& 件 : 少了) {
    金币 += 天赋工具::售卖金币(std::max(件->物品价值, 0));
    余烬 += 静态工具::获取分解产出(件.get()).余烬;
  }
  // When neither amount rose, nothing is compared, since using a piece or upgrading with it can
  // remove it without income.
  if (得余烬 > 0) {
    EXPECT_TRUE(得余烬 == 余烬 && 得金币 == 0) << 得余烬 << " 余烬，该有 " << 余烬;
  } else if (得金币 > 0) {
    EXPECT_EQ(得金币, 金币);
  }
}
}  // namespace

// 仓库、临时仓库、魔导器、装备轮着开，在真正的画面上乱点乱拖。
TEST(库房混战, 怎样用都不丢不重) {
  int 次数 = 试几次(1200);
  临时目录 处;
  引擎::复位();
  引擎::启动("库房");
  引擎::推进(0.1f);
  随机::播种(11);
  auto& 玩家 = *玩家数据::Instance();
  auto* 界面 = UI管理器::Instance();
  auto 骰 = [](int 几面) { return 随机::整数(0, 几面); };
  auto 各种 = 资源::加载全部<物品配置>("配置/SO/物品");
  auto 晶片 = 资源::加载全部<物品配置>("配置/SO/魔导晶片");
  std::map<std::string, int> 做过;
  auto 原有 = 清点(玩家);
  for (int 步 = 0; 步 < 次数 && !testing::Test::HasFailure(); ++步) {
    // Topped up each step, so purchases stay affordable and the difference from 5000 is this
    // step's income.
    玩家.金币 = 5000;
    int 原余烬 = 玩家.余烬;
    if (原有.size() < 80) {
      auto 新 = std::make_shared<物品实例>(随机::选一(骰(3) ? 各种 : 晶片));
      新->是否揭示 = true;
      新->已锁定 = 骰(5) == 0;
      骰(2) ? 玩家.后台放入仓库(新) : 玩家.后台放入背包(新);
      // Counted again at once, or the piece just added would look like an unexplained gain.
      原有 = 清点(玩家);
    }
    std::string 做;
    向量2 从, 到;
    if (!界面->当前面板 || 骰(40) == 0) {
      if (骰(2))
        界面->打开面板(std::array{"仓库面板", "临时仓库面板", "装备面板", "锻造面板"}[size_t(骰(4))]);
      else
        界面->打开魔导器面板();
    } else if (骰(3) == 0) {
      if (auto* 钮 = 看得见的<按钮>(从, 最上的窗())) {
        做 = 钮->本节点()->名();
        模拟指针::点(从);
      }
    } else if (骰(4) == 0) {
      if (看得见的<物品逻辑>(从)) {
        模拟指针::点(从);
        骰(2) ? 模拟指针::点(从) : 引擎::推进(0.5f);
      }
    } else if (骰(3) ? 看得见的<物品逻辑>(从) != nullptr : 看得见的<魔导晶片槽逻辑>(从) || 看得见的<装备格子逻辑>(从)) {
      if (骰(2) ? 看得见的<格子>(到) != nullptr : 看得见的<魔导晶片槽逻辑>(到) || 看得见的<装备格子逻辑>(到) || 看得见的<物品逻辑>(到)) {
        向量2 别处;
        auto* 钮 = 骰(4) ? nullptr : 看得见的<按钮>(别处, 最上的窗());
        // One plain drag in twenty becomes a discard; the name put into 做 also decides later which
        // losses are allowed.
        做 = 钮 ? 钮->本节点()->名() : 骰(20) ? "拖" : "丢弃";
        钮 ? 两指拖(从, 到, 别处) : 做 == "拖" ? 模拟指针::拖(从, 到, 3) : 拖去丢掉(从);
      }
    }
    引擎::推进(0.3f);
    ++做过[做];

    SCOPED_TRACE("第 " + std::to_string(步) + " 步「" + 做 + "」");
    auto 现有 = 清点(玩家);
    std::vector<物品> 少了, 多了;
    std::set_difference(原有.begin(), 原有.end(), 现有.begin(), 现有.end(), std::back_inserter(少了));
    std::set_difference(现有.begin(), 现有.end(), 原有.begin(), 原有.end(), std::back_inserter(多了));
    // Forging may add one piece, and only when materials vanished; with any other action the
    // expected gain is 0.
    EXPECT_EQ(int(多了.size()), int(做 == "锻造按钮" && !少了.empty())) << "多了东西";
    对账(少了, 玩家.金币 - 5000, 玩家.余烬 - 原余烬);
    static const std::set<std::string> 用掉的{"使用", "使用按钮", "人物选项模板(副本)", "升级按钮", "新增按钮", "锻造按钮"}, 卖掉的{"售卖", "分解", "丢弃", "确认按钮"};
    for (auto& 件 : 少了)
      EXPECT_TRUE(用掉的.contains(做) || (卖掉的.contains(做) && !件->已锁定)) << "丢了 " << 件->数据->物品名;
    原有 = std::move(现有);
  }
  if (指定次数)
    for (auto& [做, 次] : 做过) std::cout << 做 << " " << 次 << "  ";
  // With 1200 steps more than 40 must be drags, so the run cannot pass while hardly moving a
  // thing.
  EXPECT_GT(做过["拖"], 次数 / 30);
  引擎::复位();
}
