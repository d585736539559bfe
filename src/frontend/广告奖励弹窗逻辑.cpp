/*
 * Runs one reused popup that offers a reward for an ad or for one of the day's ad-free uses. The
 * static openers find or build it under the UI node, fill it in and store the reward id. The
 * button then spends a free use, or hands the id to Example and starts the ad. 广告观看完成 closes the
 * popup and tells the listeners of 发奖完成.
 */
#include "广告奖励弹窗逻辑.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/日志.hpp"
#include "../platform/模板.hpp"
#include "../platform/节点.hpp"
#include "../platform/资源.hpp"
#include "../platform/若有.hpp"
#include "../player/玩家数据.hpp"
#include "../player/静态工具.hpp"
#include "../ui/UI管理器.hpp"
#include "Example.hpp"

登记组件(广告奖励弹窗逻辑)

句柄<广告奖励弹窗逻辑> 广告奖励弹窗逻辑::缓存;
多播<int> 广告奖励弹窗逻辑::发奖完成;
// The listener list is static and would outlive an engine reset, so it is emptied there.
static const bool 已登记复位 = 引擎::登记复位([] { 广告奖励弹窗逻辑::发奖完成.清空(); });

namespace {
struct 说法 {
  const char *单位, *按钮;
};
说法 怎么说(int 奖励编号) {
  switch (奖励编号) {
    case ExampleRewardAd::奖励编号_金币: return {"金币", "看广告领金币"};
    case ExampleRewardAd::奖励编号_贤者之石碎片: return {"贤者之石碎片", "看广告领碎片"};
    case ExampleRewardAd::奖励编号_公会积分: return {"公会积分", "看广告领积分"};
    default: return {"奖励", "观看广告"};
  }
}
}  // namespace

int 广告奖励弹窗逻辑::资源免广剩余次数() {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->免广卡 ? 玩家->刷新每日资源免广() : 0;
}

void 广告奖励弹窗逻辑::打开金币奖励() { 打开(ExampleRewardAd::奖励编号_金币); }
void 广告奖励弹窗逻辑::打开贤者之石碎片奖励() { 打开(ExampleRewardAd::奖励编号_贤者之石碎片); }
void 广告奖励弹窗逻辑::打开公会积分奖励() { 打开(ExampleRewardAd::奖励编号_公会积分); }
bool 广告奖励弹窗逻辑::正在显示() { return 缓存 && 缓存->本节点()->自身显示(); }

广告奖励弹窗逻辑* 广告奖励弹窗逻辑::打开(int 奖励编号, const std::string&, const std::string& 说明) {
  auto* 弹窗 = 获取或创建();
  if (弹窗) 弹窗->显示(奖励编号, 说明);
  return 弹窗;
}

广告奖励弹窗逻辑* 广告奖励弹窗逻辑::获取或创建() {
  if (缓存) return 缓存;
  auto* 界面 = UI管理器::Instance();
  if (!界面) return 日志::错误("[广告奖励弹窗] UI管理器 未就绪，无法打开弹窗"), nullptr;
  auto* 模板 = 资源::取模板("预制体/广告奖励弹窗");
  if (!模板) return 日志::错误("[广告奖励弹窗] 缺少预制体 预制体/广告奖励弹窗"), nullptr;
  节点* 新 = 模板->实例化(界面->本节点());
  新->设名("广告奖励弹窗");
  缓存 = 新->取<广告奖励弹窗逻辑>();
  if (!缓存) {
    日志::错误("[广告奖励弹窗] 预制体上没有挂 广告奖励弹窗逻辑 组件");
    // The instance already hangs under the UI node, so one without the component has to be taken
    // away again.
    新->销毁();
    return nullptr;
  }
  新->隐藏();
  return 缓存;
}

void 广告奖励弹窗逻辑::显示(int 奖励编号, const std::string& 说明) {
  当前奖励编号 = 奖励编号;
  auto* 玩家 = 玩家数据::Instance();
  // The amount is asked for the coming view: after 4 ads watched, it is the one for the 5th.
  int 数量 = 玩家 ? ExampleRewardAd::奖励数量(奖励编号, 玩家->观看广告次数 + 1) : 0;
  int 免广 = ExampleRewardAd::是资源广告(奖励编号) ? 资源免广剩余次数() : 0;
  std::string 首行 = !说明.empty() ? 说明
                   : 免广 > 0     ? 文本::格式("免广卡权益：无需观看广告，直接领取（今日剩余 {0} 次）", 免广)
                                  : "观看完整广告即可获得";
  auto 说 = 怎么说(奖励编号);
  若有::设文本(说明文本, 首行 + "\n" + 说.单位 + " ×" + 静态工具::格式化大数(数量));
  若有::设文本(观看广告按钮文字, 免广 > 0 ? 文本::格式("免广领取（剩{0}次）", 免广) : 说.按钮);

  节点* 框 = 本节点();
  框->显示();
  auto* 界面 = UI管理器::Instance();
  // The popup goes under the message layer only when both share a parent; otherwise it goes to the
  // top.
  if (界面 && 界面->消息层 && 界面->消息层->父() == 框->父())
    框->置于其下(*界面->消息层);  // 提示始终看得见
  else
    框->置顶();
}

void 广告奖励弹窗逻辑::点击观看广告() {
  // The quota is asked again at the click, as it may have changed while the popup stood open.
  if (ExampleRewardAd::是资源广告(当前奖励编号) && 资源免广剩余次数() > 0) {
    // A count above 0 already proves that the player exists, so Instance() needs no check here.
    玩家数据::Instance()->消耗每日资源免广();
    return ExampleRewardAd::发放奖励(当前奖励编号, true);
  }
  auto* 广告 = Example::Instance();
  if (!广告) return UI管理器::提示("广告组件未就绪，无法观看广告");
  if (广告->IsRewardAdReady) {
    广告->奖励编号数 = 当前奖励编号;
    return ExampleRewardAd::ShowReward(广告);
  }
  UI管理器::提示("广告准备中，请稍候再试...");
  广告->PreloadRewardAdIfNeeded(false);
}

void 广告奖励弹窗逻辑::关闭() { 本节点()->隐藏(); }

void 广告奖励弹窗逻辑::广告观看完成(int 奖励编号) {
  // An ad that finishes for another reward leaves the popup open, but the event still goes out.
  if (正在显示() && 缓存->当前奖励编号 == 奖励编号) 缓存->关闭();
  发奖完成(奖励编号);
}
