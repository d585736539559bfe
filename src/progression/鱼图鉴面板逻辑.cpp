/*
 * Shows the fish book one dungeon at a time. 刷新 claims rewards and then rebuilds the page, while
 * 设置副本索引 only rebuilds it. The page is drawn from 当前产地索引, which must be a valid index into 全部产地.
 */
#include "鱼图鉴面板逻辑.hpp"
#include "../platform/控件.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/行列表.hpp"
#include "../platform/若有.hpp"
#include "../player/玩家数据.hpp"
#include "../ui/UI管理器.hpp"
#include "图鉴副本行逻辑.hpp"
#include "钓鱼图鉴奖励.hpp"
#include "鱼图鉴行逻辑.hpp"
#include "鱼表数据.hpp"

登记组件(鱼图鉴面板逻辑)

void 鱼图鉴面板逻辑::刷新() {
  if (!UI管理器::预实例化中) 钓鱼图鉴奖励::自动领取();
  刷新图鉴页();
}

void 鱼图鉴面板逻辑::刷新图鉴页() {
  auto& 产地 = 鱼表数据::全部产地()[size_t(当前产地索引)];
  auto 各鱼 = 鱼表数据::取副本鱼表(产地);
  auto* 玩家 = 玩家数据::Instance();
  auto 钓到过 = [&](const 鱼配置& 鱼) { return 玩家 && 玩家->是否钓到过(鱼.鱼名); };
  若有::设文本(图鉴进度文本, 文本::格式("{0}　{1} / {2}　·　全部 {3} / {4}", 产地, std::count_if(各鱼.begin(), 各鱼.end(), 钓到过), 各鱼.size(),
                                钓鱼图鉴奖励::已收集鱼种数(), 钓鱼图鉴奖励::全书鱼种数()));
  应用副本行状态();
  行列表::清空(图鉴列表, 鱼行模板);
  for (auto& 鱼 : 各鱼)
    if (auto* 行 = 行列表::加行(图鉴列表, 鱼行模板)) 行->初始化(鱼, 钓到过(鱼));
}

void 鱼图鉴面板逻辑::设置副本索引(int 索引) {
  int 页数 = int(鱼表数据::全部产地().size());
  // Wraps both ways: with 5 pages, 5 gives 0 and -1 gives 4. The added 页数 corrects the negative
  // remainder.
  当前产地索引 = (索引 % 页数 + 页数) % 页数;
  刷新图鉴页();
}

void 鱼图鉴面板逻辑::应用副本行状态() {
  int 页数 = int(副本行列表.size());
  for (int i = 0; i < 页数; ++i)
    if (auto* 行 = 副本行列表[size_t(i)].取()) 行->设置选中(i == 当前产地索引);
  // A single row would divide by zero. With 5 rows, index 2 scrolls to 0.5.
  if (副本行滚动 && 页数 >= 2) 副本行滚动->设横位置(数值::夹一(float(当前产地索引) / float(页数 - 1)));
}

void 鱼图鉴面板逻辑::关闭() {
  auto* 界面 = UI管理器::Instance();
  if (界面 && 界面->当前面板 == 本节点())
    界面->关闭面板();
  else
    本节点()->隐藏();
}
