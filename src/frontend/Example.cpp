/*
 * Keeps one rewarded video loaded and plays it on request. Example is a persistent singleton that
 * starts the ad service, loads a video, retries after failures and writes its state to a label;
 * ExampleRewardAd::ShowReward plays the loaded video and passes the reward on. Service callbacks
 * go through 转主线程, so their work runs on the main thread. Each load carries a generation number
 * that lets outdated answers be ignored, and closing a video schedules the next load.
 */
#include "Example.hpp"
#include "../platform/任务.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/日志.hpp"
#include "../platform/节点.hpp"
#include "../platform/若有.hpp"
#include "../ui/UI管理器.hpp"
#include "平台配置.hpp"
#include "广告服务.hpp"

登记组件(Example)

static 句柄<Example> _instance;
// Clears the static handle on an engine reset, so that the next run does not start with the old
// singleton.
static const bool 已登记复位 = 引擎::登记复位([] { _instance = nullptr; });

Example* Example::Instance() { return _instance; }

// 广告商在自己的线程上说话：一律交给主线程，并先看管理者还在不在。
template <class 动作> static auto 转主线程(句柄<Example> 我, 动作 做) {
  // Captures by value, because the task may run after the callback has returned and its arguments
  // are gone.
  return [=](auto... 各参) {
    主线程::执行([=] {
      if (我) 做(*我, 各参...);
    });
  };
}

void Example::创建时() {
  if (_instance) return 本节点()->销毁();
  _instance = this;
  场景::设常驻(*本节点());
}
void Example::开始时() { 初始化SDK(); }
void Example::销毁时() {
  // The comparison matters for a duplicate, which 创建时 destroys: it must not clear the handle to
  // the real singleton.
  if (_instance == this) _instance = nullptr;
}

void Example::说(const std::string& 状态) { 若有::设文本(information, 状态); }

// ---- 广告商启动 ----

void Example::初始化SDK() {
  // exchange marks the request as pending before the service is called, so a second call returns
  // at once.
  if (sdk初始化完成 || std::exchange(sdk初始化请求中, true)) return;
  广告服务::启动选项 选项;
  选项.应用编号 = 平台配置::当前().广告应用;
  选项.聚合配置 = 平台配置::当前().广告聚合;
  广告服务::当前().启动(选项, 转主线程(this, [](Example& 我, bool 成功, const std::string& 说明) { 我.SdkInitCallback(成功, 说明); }));
}

void Example::SdkInitCallback(bool 成功, const std::string& 说明) {
  if (sdk初始化完成) return;
  // Failure clears both flags and so permits another start; success leaves both set.
  sdk初始化请求中 = sdk初始化完成 = 成功;
  if (!成功) {
    sdk初始化失败时刻 = 时钟::游戏时间();
    return 日志::错误("广告服务初始化失败: " + 说明);
  }
  日志::信息("广告服务初始化完成");
  if (待预加载广告)
    延时调用("DelayedPreload", 2, [this] {
      待预加载广告 = false;
      PreloadRewardAdIfNeeded(false);
    });
}

// ---- 备着一条 ----

void Example::PreloadRewardAdIfNeeded(bool force) {
  constexpr double 隔多久再启动 = 30;
  double 现在 = 时钟::游戏时间();
  if (!sdk初始化完成) {
    待预加载广告 = true;
    // The wish was noted above and is met once startup succeeds. After a failure at time 100, a
    // restart is possible from 130 on.
    if (!sdk初始化请求中 && 现在 - sdk初始化失败时刻 >= 隔多久再启动) 初始化SDK();
    return;
  }
  // A ready video stops even a forced call. force does get past a load in progress and past the
  // cooldown that follows the last retry.
  if (IsRewardAdReady || (isLoadingAd && !force)) return;
  if (isMaxRetryReached && !force && 现在 - lastRewardAdLoadTime < FAIL_COOLDOWN) return;
  if (force) 重新数起();
  StartLoadReward();
}

void Example::重新数起() {
  isLoadingAd = isMaxRetryReached = false;
  currentRetryCount = 0;
}

void Example::ForceReloadRewardAd() {
  IsRewardAdReady = false;
  重新数起();
  StartLoadReward();
}
void Example::ResetAdStateForRetry() {
  重新数起();
  PreloadRewardAdIfNeeded(true);
}

void Example::StartLoadReward() {
  isLoadingAd = true;
  loadFailedHandled = false;
  lastLoadRequestTime = 时钟::游戏时间();
  // The callbacks below capture this number, so an answer to an earlier request no longer equals
  // loadGeneration.
  int 世代 = ++loadGeneration;
  日志::信息(文本::格式("开始加载激励广告, 当前重试次数: {0}, 世代: {1}", currentRetryCount, 世代));
  rewardAd = nullptr;
  广告服务::视频位 位;
  位.编号 = 平台配置::当前().广告视频位;
  try {
    广告服务::当前().请求视频(
        位, 转主线程(this, [=](Example& 我, std::shared_ptr<激励视频> 视频) { 我.OnRewardAdLoaded(世代, std::move(视频)); }),
        转主线程(this, [=](Example& 我, int 代码, const std::string& 说明) {
          日志::错误(文本::格式("OnRewardError: {0} {1}", 代码, 说明));
          我.OnRewardAdLoadFailed(世代);
          我.说("OnRewardError: " + 说明);
        }));
  } catch (const std::exception& 错) {
    日志::错误("LoadReward 异常: " + std::string(错.what()));
    // An exception counts as a failed load, so it enters the same retry path as an error callback.
    OnRewardAdLoadFailed(世代);
  }
}

// 别的世代的答复来得太晚：视频随指针还回去。
void Example::OnRewardAdLoaded(int 世代, std::shared_ptr<激励视频> 视频) {
  // A null video leaves isLoadingAd set, and the timeout in 每帧 later turns that into a failure.
  if (世代 != loadGeneration || !视频) return;
  rewardAd = std::move(视频);
  重新数起();
  IsRewardAdReady = true;
  lastRewardAdLoadTime = 时钟::游戏时间();
  日志::信息("激励广告加载完成，已就绪");
  说("OnRewardVideoAdLoad");
}

void Example::OnRewardAdLoadFailed(int 世代) {
  // One load can fail twice, through its error callback and through the timeout. Only the first is
  // handled, so currentRetryCount rises once.
  if (世代 != loadGeneration || std::exchange(loadFailedHandled, true)) return;
  IsRewardAdReady = isLoadingAd = false;
  lastRewardAdLoadTime = 时钟::游戏时间();
  // Counts retries, not loads: with a limit of 3, the fourth failure in a row ends the attempts.
  if (currentRetryCount >= MAX_RETRY_COUNT) {
    isMaxRetryReached = true;
    return 日志::警告("广告加载已达到最大重试次数");
  }
  ++currentRetryCount;
  日志::信息(文本::格式("广告加载失败，将在{0}秒后进行第{1}次重试", RETRY_INTERVAL, currentRetryCount));
  取消延时("RetryLoadRewardAd");
  延时调用("RetryLoadRewardAd", RETRY_INTERVAL, [this] {
    // After a timeout the generation is still current until the retry raises it, so a late video
    // may have arrived by now and no load is needed.
    if (!IsRewardAdReady) StartLoadReward();
  });
}

void Example::每帧() {
  // Also covers a video that was told to play but never appeared, since ShowReward sets the same
  // flag and time.
  if (isLoadingAd && 时钟::游戏时间() - lastLoadRequestTime > STUCK_TIMEOUT) {
    日志::警告("广告加载超时，重置状态");
    OnRewardAdLoadFailed(loadGeneration);
  }
  if (!information || 时钟::帧号() % 30) return;
  auto 真假 = [](bool 值) { return 值 ? "True" : "False"; };
  说(文本::格式("广告状态: 就绪={0}, 加载中={1}, 重试次数={2}/{3}, 最大重试已到达={4}", 真假(IsRewardAdReady), 真假(isLoadingAd),
                currentRetryCount, MAX_RETRY_COUNT, 真假(isMaxRetryReached)));
}

// ---- 放映 ----

void Example::OnRewardAdShown() {
  IsRewardAdReady = false;
  // Clears the isLoadingAd that ShowReward set, or the timeout would fire while the video is
  // playing.
  重新数起();
  lastRewardAdLoadTime = 时钟::游戏时间();
  日志::信息("广告已展示，等待关闭后再加载下一条");
  if (正在展示广告) 日志::信息("广告来源：" + 正在展示广告->诊断());
}

void Example::OnRewardAdClosed() {
  // If another video was loaded meanwhile, rewardAd points to that one and is kept.
  if (rewardAd == 正在展示广告) rewardAd = nullptr;
  正在展示广告 = nullptr;
  // Both pending delays are cancelled first, so that a retry and the reload do not each start a
  // load.
  取消延时("RetryLoadRewardAd");
  取消延时("DelayedReloadAfterClose");
  延时调用("DelayedReloadAfterClose", 0.5f, [this] {
    if (!IsRewardAdReady) ForceReloadRewardAd();
  });
}

constexpr const char* 下载说法[]{"OnIdle，下载未开始", "下载中，点击下载区域暂停", "下载暂停，点击下载区域继续",
                                 "下载失败，点击下载区域重新下载", "下载完成", "安装完成，点击下载区域打开"};
// The download state indexes the table directly, so the build fails if the enum and the texts
// differ in number.
static_assert(std::size(下载说法) == 项数(应用下载{}));

void ExampleRewardAd::ShowReward(Example* example) {
  if (!example || !example->rewardAd) {
    日志::错误("没有可以放的激励广告");
    if (example) example->说("请先加载广告");
    return;
  }
  example->IsRewardAdReady = false;  // 连点两下也只放一次
  auto 视频 = example->rewardAd;
  try {
    if (!视频->就绪()) {
      日志::警告("激励广告还没有准备好");
      UI管理器::提示("广告准备中，请稍候...");
      example->重新数起();
      return example->StartLoadReward();
    }
    example->正在展示广告 = 视频;  // 其间另取一条时，这条不能跟着放手
    example->isLoadingAd = true;  // 展示之前再点一下，不另取一条；一直没有展示，就当作没取到
    example->lastLoadRequestTime = 时钟::游戏时间();
    int 编号 = example->奖励编号数;  // 奖励到来时，别处可能已经写下了下一个
    // Shared by the copies of the reward callback, so that all of them see the same flag.
    auto 发过 = std::make_shared<bool>(false);
    auto 记 = [](const char* 什么) { return 转主线程(Example::Instance(), [=](Example& 我) { 我.说(什么); }); };
    视频->放映({.展示 = 转主线程(example, [](Example& 我) { 我.OnRewardAdShown(); }),
                .关闭 = 转主线程(example, [](Example& 我) { 我.OnRewardAdClosed(); }),
                .跳过 = 记("rewardVideoAd skip"),
                .播完 = 记("rewardVideoAd complete"),
                .出错 = 记("rewardVideoAd error"),
                .下载 = 转主线程(example, [](Example& 我, 应用下载 到) { 我.说(下载说法[size_t(到)]); }),
                .得奖 = 转主线程(example, [=](Example& 我, bool 有效, const std::string& 类型, const std::string& 附加) {
                  日志::信息(文本::格式("OnRewardArrived - 验证结果: {0}, 奖励类型: {1}, 透传信息: {2}", 有效, 类型, 附加.empty() ? "无" : 附加));
                  // The flag takes the value of 有效 before 得奖 runs. An invalid answer leaves it
                  // false and a later valid one still gets through; after a valid one, further
                  // calls are ignored.
                  if (!*发过) 得奖(&我, 编号, *发过 = 有效);
                })});
  } catch (const std::exception& 错) {
    日志::错误("ShowReward 异常: " + std::string(错.what()));
    // Uses the current generation, so a failed showing is counted and retried like a failed load.
    example->OnRewardAdLoadFailed(example->loadGeneration);
  }
}
