/*
 * Keeps one rewarded video in reserve and, through a second static class, shows it and pays out
 * the reward. The component holds the loading state: the spare video, the one on screen, a retry
 * count and a generation number that the load callbacks also carry. A requester writes 奖励编号数
 * before the video is shown, and the reward class is a friend so that it can reach the private
 * state.
 */
#pragma once
#include "../platform/组件.hpp"

class 激励视频;
class 文本标签;

// 激励视频的管理者：总备着一条，有谁要放就放，看完了发奖。跨场景存活。
// 请求视频的地方先看 Instance()，再看 IsRewardAdReady。
class Example : public 组件 {
public:
  static Example* Instance();

  // 确保备着一条或正在取；失败不会惊动玩家，自己会再试几次。
  void PreloadRewardAdIfNeeded(bool force);
  void LoadRewardAd() { PreloadRewardAdIfNeeded(true); }
  void ForceReloadRewardAd();   // 手里的不要了，另取一条
  void ResetAdStateForRetry();  // 忘掉失败，马上再试

  bool IsRewardAdReady = false;  // 有一条可以放了
  int 奖励编号数 = 0;             // 下一条视频看完发什么；放之前由请求者写下

  句柄<文本标签> information;  // 调试用的一行状态
  字段表(information)
  操作表(LoadRewardAd, ForceReloadRewardAd, ResetAdStateForRetry)

protected:
  void 创建时() override;
  void 开始时() override;
  void 每帧() override;
  void 销毁时() override;

private:
  friend class ExampleRewardAd;
  static constexpr int MAX_RETRY_COUNT = 5;
  static constexpr float RETRY_INTERVAL = 2, STUCK_TIMEOUT = 20, FAIL_COOLDOWN = 10;

  void 初始化SDK();
  void SdkInitCallback(bool 成功, const std::string& 说明);
  void StartLoadReward();
  void OnRewardAdLoaded(int 世代, std::shared_ptr<激励视频> 视频);
  void OnRewardAdLoadFailed(int 世代);
  void OnRewardAdShown();
  void OnRewardAdClosed();
  void 重新数起();  // 没有在取，也没有失败过
  void 说(const std::string& 状态);

  // Shared ownership, so the video on screen can stay alive while the spare is dropped or
  // replaced.
  std::shared_ptr<激励视频> rewardAd, 正在展示广告;
  bool isLoadingAd = false, loadFailedHandled = false, isMaxRetryReached = false;
  int loadGeneration = 0, currentRetryCount = 0;
  double lastRewardAdLoadTime = 0, lastLoadRequestTime = 0;
  bool sdk初始化完成 = false, sdk初始化请求中 = false, 待预加载广告 = false;
  // Starts so far below zero that a clock counting from zero is already past FAIL_COOLDOWN: 0 -
  // (-999) = 999, against 10.
  double sdk初始化失败时刻 = -999;
};

// 放视频与发奖。
class ExampleRewardAd {
public:
  // A number outside this list, such as 2, still counts as a view in 发放奖励, but 给 pays nothing for
  // it.
  static constexpr int 奖励编号_金币 = 0;
  static constexpr int 奖励编号_贤者之石碎片 = 1;
  static constexpr int 奖励编号_团灭挽回 = 3;
  static constexpr int 奖励编号_公会积分 = 4;
  static constexpr int 奖励编号_宝箱开锁 = 5;
  static constexpr int 奖励编号_幸运糕点 = 6;
  static constexpr int 解锁皮肤次数 = 50;

  static void ShowReward(Example* example);
  static void 发放奖励(int 奖励编号, bool 免广领取);

  static int 奖励数量(int 奖励编号, int 观看后次数);  // 天赋加成之前；不是资源的为 0
  static bool 是资源广告(int 奖励编号);               // 免广卡每天可以直接领的

private:
  static void 给(int 奖励编号, int 观看次数);
  static void 得奖(Example* example, int 奖励编号, bool 有效);
};
