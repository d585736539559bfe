#pragma once
#include "../platform/组件.hpp"

// 激励视频的管理者：总备着一条，有谁要放就放，看完了发奖。跨场景存活。
// 没有广告服务时谁也不在：请求视频的地方先看 Instance()，再看 IsRewardAdReady。
class Example : public 组件 {
public:
  static Example* Instance();

  // 确保备着一条或正在取；失败不会惊动玩家。
  void PreloadRewardAdIfNeeded(bool force);

  bool IsRewardAdReady = false;  // 有一条可以放了
  int 奖励编号数 = 0;             // 下一条视频看完发什么；放之前由请求者写下
};

// 放视频与发奖。
class ExampleRewardAd {
public:
  static constexpr int 奖励编号_金币 = 0;
  static constexpr int 奖励编号_贤者之石碎片 = 1;
  static constexpr int 奖励编号_团灭挽回 = 3;
  static constexpr int 奖励编号_公会积分 = 4;
  static constexpr int 奖励编号_宝箱开锁 = 5;
  static constexpr int 奖励编号_幸运糕点 = 6;

  static void ShowReward(Example* example);
  static void 发放奖励(int 奖励编号, bool 免广领取);

  static int 奖励数量(int 奖励编号, int 观看后次数);  // 天赋加成之前；不是资源的为 0
  static bool 是资源广告(int 奖励编号);               // 免广卡每天可以直接领的
};
