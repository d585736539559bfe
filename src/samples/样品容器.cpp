/*
 * Opens the item panels of a dungeon run from a sample scene, with goods made from 各件. An opener
 * asks for its panel and hands it a list and callbacks, or skips this if there is no panel. The
 * crucible, altar, counter and gambling lists are members and are passed again at the next
 * opening, while the chest and furnace lists are made anew.
 */
#include "样品容器.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../dungeon/exploration/副本面板.hpp"
#include "../dungeon/副本层数据.hpp"
#include "../panels/town/容器面板逻辑.hpp"
#include "../panels/town/晶片赌博面板逻辑.hpp"
#include "../panels/town/炼金面板逻辑.hpp"
#include "../panels/town/烹饪面板逻辑.hpp"
#include "../panels/town/献祭面板逻辑.hpp"
#include "../panels/town/装备赌博面板逻辑.hpp"
#include "../panels/town/迷宫商人面板逻辑.hpp"
#include "../player/玩家数据.hpp"

登记组件(样品容器)

static std::shared_ptr<物品实例> 造(const 物品配置* 配置, int 号) {
  auto 新 = std::make_shared<物品实例>(配置);
  // Spreads the grades over 1..5: 号 0 to 4 give 1, 4, 2, 5, 3.
  新->品阶 = 1 + 号 * 3 % 5;
  return 新;
}

void 样品容器::塞满行囊() {
  auto* 玩家 = 玩家数据::Instance();
  for (int 号 = 0; auto* 一件 : 各件)
    for (++号;;) {
      auto 新 = 造(一件, 号);
      新->是否揭示 = true;
      // The only way out of the inner loop: a configuration is repeated until the bag refuses one.
      if (!玩家->后台放入背包(新)) break;
    }
}

void 样品容器::打开宝箱() {
  物品表 箱;
  for (int 号 = 0; auto* 一件 : 各件) 箱.添加(造(一件, 号++));
  if (auto* 面板 = 打开副本面板<容器面板逻辑>("容器面板")) 面板->打开容器("华丽宝箱", 容器等级::华丽宝箱, 箱, {});
}

void 样品容器::打开熔炉() {
  物品表 台上;
  if (auto* 面板 = 打开副本面板<容器面板逻辑>("容器面板"))
    面板->打开分解容器("魔导分解熔炉", 台上, 9, 3, [=](auto) mutable { 台上.换成(面板->塞回背包(台上)); }, [](auto 各件) {
      UI管理器::提示("投进了 " + std::to_string(各件.数量()) + " 件");
    });
}

static void 收下(列表<std::shared_ptr<物品实例>> 投料) {
  UI管理器::提示("收下了 " + std::to_string(投料.数量()) + " 件");
  投料.清空();
}

void 样品容器::打开坩埚() {
  if (auto* 面板 = 打开副本面板<炼金面板逻辑>("炼金面板")) 面板->打开炼金面板("炼金坩埚", 坩埚, 收下);
}
void 样品容器::打开祭坛() {
  if (auto* 面板 = 打开副本面板<献祭面板逻辑>("献祭面板"))
    面板->打开献祭面板("战争之神", int(物品类型::装备), "只可放入装备。每件装备 +10% 成功率，成功回赠一件红色装备。", 祭坛, 收下);
}
void 样品容器::打开锅() {
  if (auto* 面板 = 打开副本面板<烹饪面板逻辑>("烹饪面板")) 面板->打开烹饪面板();
}

void 样品容器::打开商人() {
  // Created once and reused, so reopening shows the same merchant state.
  if (!商人) {
    商人 = std::make_shared<商人节点状态>();
    for (int 号 = 0; auto* 一件 : 各件)
      商人->货品.添加(std::make_shared<商人货品>(商人货品{一件, 商人货品::计算售价(一件), 1 + 号 % 3, 号 % 6})), ++号;
  }
  if (auto* 面板 = 打开副本面板<迷宫商人面板逻辑>("迷宫商人面板")) 面板->打开迷宫商人面板(商人, 柜台, {});
}

void 样品容器::赌(赌博面板* 面板, const std::string& 标题, 物品表 攒着) {
  if (!面板) return;
  面板->设置赌博容器(攒着);
  // Captures copies of 标题 and 攒着, because the callback runs after this method has returned.
  面板->拿去回调 = [=] {
    if (auto* 容器 = 打开副本面板<容器面板逻辑>("容器面板")) 容器->打开容器(标题, 容器等级::普通容器, 攒着, {}, 210, 7);
  };
}
void 样品容器::打开装备赌博() { 赌(UI管理器::Instance()->打开装备赌博面板(), "装备赌博", 赌来的装备); }
void 样品容器::打开晶片赌博() { 赌(UI管理器::Instance()->打开晶片赌博面板(), "随机晶片", 赌来的晶片); }
