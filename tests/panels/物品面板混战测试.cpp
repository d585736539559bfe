/*
 * Plays at random on the dungeon and equipment panels and checks that no piece is lost, doubled or
 * gained without cause. Before acting, a step notes which pieces may go and how many may come;
 * after it, a recount of the player's tables, the panels' lists, worn gear and the cooking pot is
 * compared with the previous one. The fixture owns the lists the panels work on, so pieces left
 * there still count. Two further tests close a panel with pieces in it and look at the fade-out.
 */
#include "../临时目录.hpp"
#include "../试几次.hpp"
#include "data/人物数据.hpp"
#include "data/物品实例.hpp"
#include "data/物品数据管理器.hpp"
#include "data/物品配置.hpp"
#include "dungeon/exploration/副本面板.hpp"
#include "dungeon/副本层数据.hpp"
#include "panels/character/使用数量弹窗逻辑.hpp"
#include "panels/character/物品简介框逻辑.hpp"
#include "panels/town/容器面板逻辑.hpp"
#include "panels/town/晶片赌博面板逻辑.hpp"
#include "panels/town/炼金面板逻辑.hpp"
#include "panels/town/烹饪面板逻辑.hpp"
#include "panels/town/献祭面板逻辑.hpp"
#include "panels/town/装备格子逻辑.hpp"
#include "panels/town/装备赌博面板逻辑.hpp"
#include "panels/town/迷宫商人面板逻辑.hpp"
#include "platform/指针.hpp"
#include "platform/引擎.hpp"
#include "platform/控件.hpp"
#include "platform/随机.hpp"
#include "player/格子.hpp"
#include "player/物品逻辑.hpp"
#include "player/玩家数据.hpp"
#include "ui/确认弹窗逻辑.hpp"
#include "乱点.hpp"
#include <gtest/gtest.h>
#include <set>

// 在真正的画面上乱点乱拖，一次开一个面板。
class 物品面板混战 : public ::testing::Test {
protected:
  using 物品 = std::shared_ptr<物品实例>;
  using 物品表 = 列表<物品>;
  临时目录 处;
  物品表 箱, 坩埚, 祭坛, 柜台, 赌来的装备, 赌来的晶片;
  std::shared_ptr<商人节点状态> 商人 = std::make_shared<商人节点状态>();

  物品面板混战() {
    引擎::复位();
    引擎::启动("行囊");
    for (int 帧 = 0; 帧 < 3; ++帧) 引擎::推进(1 / 60.0f);
  }
  ~物品面板混战() override { 引擎::复位(); }

  static int 骰(int 几面) { return 随机::整数(0, 几面); }
  static 物品配置* 随便一种() {
    auto 类型 = std::array{物品类型::装备, 物品类型::食材, 物品类型::消耗品, 物品类型::杂物, 物品类型::魔导晶片}[size_t(骰(5))];
    return const_cast<物品配置*>(随机::选一(物品数据管理器::获取物品列表(类型)));
  }

  void 打开一个面板() {
    auto* 界面 = UI管理器::Instance();
    // Stands for what the furnace and altar do with an offering, so these pieces drop out of the
    // next count.
    auto 吃掉 = [](物品表 投料) { 投料.清空(); };
    auto 拿去 = [](const char* 标题, 物品表 攒着) {
      // Captures by value, because the panel calls it after 打开一个面板 has returned and its locals are
      // gone.
      return [=] { 打开副本面板<容器面板逻辑>("容器面板")->打开容器(标题, 容器等级::普通容器, 攒着, {}, 210, 7); };
    };
    switch (骰(8)) {
      case 0: return 界面->打开面板("装备面板");
      case 1: return 打开副本面板<容器面板逻辑>("容器面板")->打开容器("箱", 容器等级::普通宝箱, 箱, {});
      case 2: return 打开副本面板<炼金面板逻辑>("炼金面板")->打开炼金面板("坩埚", 坩埚, 吃掉);
      case 3: return 打开副本面板<献祭面板逻辑>("献祭面板")->打开献祭面板("祭坛", 骰(2) * 2, "", 祭坛, 吃掉);
      case 4: return 打开副本面板<烹饪面板逻辑>("烹饪面板")->打开烹饪面板();
      case 5: {
        while (商人->货品.数量() < 3) 商人->货品.添加(std::make_shared<商人货品>(商人货品{随便一种(), 10, 1 + 骰(2), 骰(6)}));
        auto* 面板 = 打开副本面板<迷宫商人面板逻辑>("迷宫商人面板");
        面板->打开迷宫商人面板(商人, 柜台, {});
        return 面板->显示页面(骰(3));
      }
      case 6: {
        auto* 面板 = 界面->打开装备赌博面板();
        面板->设置赌博容器(赌来的装备);
        面板->拿去回调 = 拿去("赌来的装备", 赌来的装备);
        return;
      }
      default: {
        auto* 面板 = 界面->打开晶片赌博面板();
        面板->设置赌博容器(赌来的晶片);
        面板->拿去回调 = 拿去("赌来的晶片", 赌来的晶片);
      }
    }
  }

  // 按下这个按钮，哪些东西会交出去；拖着的也许正好放了上去。
  std::set<物品> 会投出去(const std::string& 按钮名, const 物品& 拖着的 = nullptr) const {
    // Pairs a button with the list it uses up; a locked piece on the counter is taken out again
    // below, so with one free and one locked piece a sale may remove just the free one.
    std::map<std::string, 物品表> 各台{{"出售按钮", 柜台}, {"确认按钮", 坩埚}, {"献祭按钮", 祭坛}};
    if (!各台.contains(按钮名)) return {};
    auto& 各件 = 各台[按钮名].全部();
    std::set<物品> 出(各件.begin(), 各件.end());
    if (拖着的) 出.insert(拖着的);
    std::erase_if(出, [&](auto& 物) { return 按钮名 == "出售按钮" && 物->已锁定; });
    return 出;
  }
  static bool 会多一件(const std::string& 按钮名) { return 按钮名 == "行按钮" || 按钮名 == "赌博按钮"; }

  static std::string 名单(const std::set<物品>& 各件) {
    std::string 出;
    for (auto& 物 : 各件) 出 += " " + 物->数据->物品名;
    return 出;
  }
  std::multiset<物品> 清点() const {
    auto 各表 = 玩家数据::Instance()->全部物品表();
    各表.insert(各表.end(), {箱, 坩埚, 祭坛, 柜台, 赌来的装备, 赌来的晶片});
    for (auto& 人 : 玩家数据::Instance()->角色列表) 各表.push_back(人->装备);
    if (auto* 锅 = UI管理器::Instance()->取场景面板组件<烹饪面板逻辑>("烹饪面板")) 各表.push_back(锅->食材容器->容器内物品);
    std::multiset<物品> 出;
    for (auto& 表 : 各表) 出.insert(表.全部().begin(), 表.全部().end());
    return 出;
  }
};

// 一件不多；少了的，都是刚才亲手卖掉、丢掉、投进去的；多了的，都是刚买到抽到的。
TEST_F(物品面板混战, 怎样用都不丢不重) {
  int 次数 = 试几次(1500);
  随机::播种(7);
  auto* 玩家 = 玩家数据::Instance();
  玩家->仓库页宽度 = 7, 玩家->仓库页高度 = 4;
  std::map<std::string, int> 做过;
  物品 看着;  // 简介框里的那一件；从那里可以用掉、卖掉、分解
  物品 要丢的;  // 拖进了丢弃区；贵重的，确认了才没有
  auto 原有 = 清点();
  for (int 步 = 0; 步 < 次数; ++步) {
    玩家->金币 = 5000;
    std::set<物品> 可以少;
    int 可以多 = 0;
    bool 按了 = false;
    std::string 做;
    向量2 从, 到;
    auto* 界面 = UI管理器::Instance();
    bool 弹着 = 使用数量弹窗逻辑::当前 || 界面->有顶部弹窗打开();
    // The pending piece stays noted while the confirm dialog is open, because the press that
    // removes it comes in a later step.
    if (!确认弹窗逻辑::当前) 要丢的 = nullptr;
    // With nothing open the step must open a panel; otherwise, of 24 outcomes, 1 opens, 1 adds, 6
    // press a button, 3 double-click, 2 look and 11 drag.
    switch (界面->当前面板 || 弹着 ? 骰(24) : 0) {
      case 0:
        if (弹着) break;  // 小窗挡着一切，玩家此时打不开别的
        做 = "打开";
        打开一个面板();
        break;
      case 1:
        if (原有.size() > 60) break;
        做 = "添箱";
        箱.添加(std::make_shared<物品实例>(随便一种()));
        箱.末尾()->已锁定 = 骰(6) == 0;
        可以多 = 1;
        break;
      case 2:
      case 3:
      case 4:
      case 5:
      case 6:
      case 7:
        // Noted before the press, which may close the box; it stays set afterwards, since the
        // amount popup may use the piece in a later step.
        if (auto* 框 = 物品简介框逻辑::当前.取()) 看着 = 框->物品;
        if (auto* 钮 = 看得见的<按钮>(从, 物品简介框逻辑::当前 ? 物品简介框逻辑::当前->本节点() : UI管理器::Instance()->本节点())) {
          做 = 钮->本节点()->名();
          if (做 == "批量处理") break;  // 城里才有
          按了 = true;
          // A pending discard comes first: the press may then remove that piece alone, whatever
          // list the button's name would point to.
          可以少 = 要丢的 ? std::set{要丢的} : 会投出去(做);
          可以多 = 会多一件(做);
          模拟指针::点(从);
        }
        break;
      case 8:
      case 9:
      case 10:
        if (看得见的<物品逻辑>(从)) {
          做 = "双击";
          模拟指针::点(从);
          模拟指针::点(从);
        }
        break;
      case 11:
      case 12:
        if (看得见的<物品逻辑>(从)) {
          做 = "看";
          模拟指针::点(从);
          引擎::推进(0.6f);
        }
        break;
      default:
        if (auto* 图标 = 看得见的<物品逻辑>(从); 图标 && (骰(5) ? 看得见的<格子>(到) != nullptr : 看得见的<装备格子逻辑>(到) != nullptr)) {
          做 = "拖";
          if (会丢弃(到) && !图标->wp->已锁定) 要丢的 = 图标->wp;
          // Grade 2 without enhancement goes at once and may be missing after this step; grade 3
          // or an enhanced piece has to wait for the dialog.
          if (要丢的 && 要丢的->品阶 < 3 && 要丢的->强化层 <= 0) 可以少 = {要丢的};
          向量2 别处;
          auto* 钮 = !要丢的 && 骰(4) == 0 ? 看得见的<按钮>(别处) : nullptr;
          auto 名 = 钮 ? 钮->本节点()->名() : "";
          if (!钮 || 名 == "批量处理") {
            模拟指针::拖(从, 到, 3);
            break;
          }
          做 = "拖着按";
          可以多 = 会多一件(名);
          // The held piece may or may not have landed before the press: with A in the furnace and
          // B held, losing nothing, A, or both is accepted below.
          可以少 = 会投出去(名, 图标->wp);
          两指拖(从, 到, 别处);
        }
    }
    ++做过[做];
    引擎::推进(0.3f);

    auto 现有 = 清点();
    std::set<物品> 少了, 多了;
    std::set_difference(原有.begin(), 原有.end(), 现有.begin(), 现有.end(), std::inserter(少了, 少了.end()));
    std::set_difference(现有.begin(), 现有.end(), 原有.begin(), 原有.end(), std::inserter(多了, 多了.end()));
    ASSERT_EQ(std::set<物品>(现有.begin(), 现有.end()).size(), 现有.size()) << "第 " << 步 << " 步「" << 做 << "」之后有一件成了两件";
    // Compared by kind, not by piece, since using several takes other pieces of the same kind as
    // the one viewed.
    bool 用掉的 = 按了 && 看着 && std::all_of(少了.begin(), 少了.end(), [&](auto& 物) { return 物->数据 == 看着->数据; });
    bool 也许投了 = 做 == "拖着按" && std::includes(可以少.begin(), 可以少.end(), 少了.begin(), 少了.end());
    ASSERT_TRUE(少了.empty() || 少了 == 可以少 || 用掉的 || 也许投了) << "第 " << 步 << " 步「" << 做 << "」丢了" << 名单(少了);
    ASSERT_LE(int(多了.size()), 可以多) << "第 " << 步 << " 步「" << 做 << "」";
    if (可以多 > 0 && 做 != "添箱") {
      // Checks both directions at once: a gain needs gold below 5000, and gold below 5000 needs a
      // gain.
      ASSERT_EQ(多了.empty(), 玩家->金币 >= 5000) << "第 " << 步 << " 步：付了钱才有，有了就付过钱";
    }
    原有 = std::move(现有);
  }
  if (指定次数)
    for (auto& [做, 次] : 做过) std::cout << 做 << " " << 次 << "  ";
  EXPECT_GT(做过["拖"], 次数 / 20);
}

// 面板还在淡出，东西已经交还：看得见，动不得。
TEST_F(物品面板混战, 关上容器_淡出时东西都在原处_拿不动) {
  箱.添加(物品数据管理器::创建物品实例("红莓酒"));
  箱[0]->是否揭示 = true;
  auto* 面板 = 打开副本面板<容器面板逻辑>("容器面板");
  面板->打开容器("箱", 容器等级::普通宝箱, 箱, {});
  引擎::推进多帧(40);
  向量2 全拿, 关, 处;
  // Both points are found up front; finger 0 then holds take-all while finger 1 closes the panel,
  // and lets go during the fade.
  ASSERT_TRUE(模拟指针::点得中(*面板->内嵌全拿按钮, 全拿) && 模拟指针::点得中(*面板->本节点()->按名("关闭按钮"), 关));
  模拟指针::按下(全拿);
  引擎::推进(1 / 60.0f);
  模拟指针::按下(关, 1);
  引擎::推进(1 / 60.0f);
  模拟指针::抬起(1);
  引擎::推进(1 / 60.0f);
  模拟指针::抬起(0);
  引擎::推进(1 / 60.0f);
  auto* 图标 = 面板->容器区域->本节点()->向下取<物品逻辑>();
  ASSERT_TRUE(图标 && 面板->内嵌全拿按钮->激活中());
  EXPECT_FALSE(模拟指针::点得中(*图标->本节点(), 处));
  // The late release took nothing, so the piece is still in the box.
  EXPECT_EQ(箱.数量(), 1);
  引擎::推进多帧(30);
  EXPECT_FALSE(面板->本节点()->激活中());
}

// 没投出去的留在台面上：淡出的时候，也别像是没有了。
TEST_F(物品面板混战, 放着东西就关上_淡出时还看得见) {
  for (auto* 表 : {&坩埚, &祭坛, &柜台}) {
    表->添加(物品数据管理器::创建物品实例("化不掉的雪人"));
    表->末尾()->是否揭示 = true;
  }
  auto 打开 = [&](size_t 哪个) {
    if (哪个 == 0) return 打开副本面板<炼金面板逻辑>("炼金面板")->打开炼金面板("坩埚", 坩埚, {});
    if (哪个 == 1) return 打开副本面板<献祭面板逻辑>("献祭面板")->打开献祭面板("祭坛", 0, "", 祭坛, {});
    auto* 面板 = 打开副本面板<迷宫商人面板逻辑>("迷宫商人面板");
    面板->打开迷宫商人面板(商人, 柜台, {});
    面板->显示页面(2);
  };
  std::array 各钮{"确认按钮", "献祭按钮", "出售按钮"};
  for (size_t 哪个 = 0; 哪个 < 各钮.size(); ++哪个) {
    SCOPED_TRACE(各钮[哪个]);
    打开(哪个);
    引擎::推进多帧(40);
    节点* 面板 = UI管理器::Instance()->当前面板;
    ASSERT_TRUE(模拟指针::点(面板->按名("关闭按钮")));
    // Three frames in, the fade is still running: the icon must be active but not pressable, and
    // the button's 做得成() must still hold.
    引擎::推进多帧(3);
    auto* 图标 = 面板->按名("物品_化不掉的雪人");
    向量2 处;
    ASSERT_TRUE(图标 && 图标->激活中());
    EXPECT_FALSE(模拟指针::点得中(*图标, 处));
    EXPECT_TRUE(面板->按名取<按钮>(各钮[哪个])->做得成());
    引擎::推进多帧(30);
    EXPECT_FALSE(面板->激活中());
  }
}
