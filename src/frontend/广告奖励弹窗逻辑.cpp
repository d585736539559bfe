#include "广告奖励弹窗逻辑.hpp"
#include "../player/玩家数据.hpp"
#include "Example.hpp"

登记组件(广告奖励弹窗逻辑)

多播<int> 广告奖励弹窗逻辑::发奖完成;

bool 广告奖励弹窗逻辑::可提供(int 奖励编号) {
  return Example::Instance() || (ExampleRewardAd::是资源广告(奖励编号) && 资源免广剩余次数() > 0);
}

int 广告奖励弹窗逻辑::资源免广剩余次数() {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->免广卡 ? 玩家->刷新每日资源免广() : 0;
}

void 广告奖励弹窗逻辑::打开金币奖励() { 打开(ExampleRewardAd::奖励编号_金币); }
void 广告奖励弹窗逻辑::打开贤者之石碎片奖励() { 打开(ExampleRewardAd::奖励编号_贤者之石碎片); }
void 广告奖励弹窗逻辑::打开公会积分奖励() { 打开(ExampleRewardAd::奖励编号_公会积分); }

// 未写：弹窗本身
广告奖励弹窗逻辑* 广告奖励弹窗逻辑::打开(int, const std::string&, const std::string&) { return nullptr; }
bool 广告奖励弹窗逻辑::正在显示() { return false; }

void 广告奖励弹窗逻辑::广告观看完成(int 奖励编号) { 发奖完成(奖励编号); }
