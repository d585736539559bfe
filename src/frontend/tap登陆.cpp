/*
 * Runs the title screen's sign-in as coroutines started from plain event handlers. 启动流程 waits for
 * the platform and then goes to the compliance check or to 登录, which goes on to the same check
 * after a success. 进入 tests both conditions again before EnterGame opens the save panel. The scene
 * may change during a wait, so the coroutines keep a handle to the component and test it before
 * touching its members again.
 */
#include "tap登陆.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../platform/节点.hpp"
#include "../ui/UI管理器.hpp"
#include "GameSDKManager.hpp"
#include "平台服务.hpp"

登记组件(tap登陆)
登记组件(tap登录按钮)
登记组件(本地开始按钮)

// 已经开着时答 假。
static bool 打开存档面板(UI管理器& 界面) {
  节点* 现在 = 界面.当前面板;
  if (现在 && 文本::含有(现在->名(), "存档面板")) return false;
  界面.打开面板("存档面板");
  return true;
}

// 平台启动不成时告诉玩家。答 假 时也许场景已经换了。
static 任务<bool> 平台就绪(句柄<tap登陆> 我) {
  bool 好 = co_await GameSDKManager::Instance()->WaitForSdkInit();
  if (我 && !好) UI管理器::提示("SDK 初始化失败，请稍后重试");
  // False covers both a failed start and a vanished component. 登录 tests the handle separately,
  // because a living component still needs its flag cleared.
  co_return 我 && 好;
}

// Nobody awaits the tasks let go here, so the flows report exceptions themselves in their catch
// blocks.
void tap登陆::开始时() { 启动流程().放手(); }
void tap登陆::OnTapLoginButtonClick() { 登录().放手(); }
void tap登陆::进入游戏() { 进入().放手(); }

任务<> tap登陆::启动流程() {
  句柄<tap登陆> 我 = this;
  auto* 平台 = GameSDKManager::Instance();
  try {
    平台->InitSDK();
    bool 好 = co_await 平台->WaitForSdkInit();
    if (!我) co_return;
    if (!好) {
      日志::错误("SDK 初始化失败，无法查明登录状态");
      UI管理器::提示("SDK 初始化失败，请检查网络后重启游戏");
      co_return;
    }
    bool 已登录 = co_await GameSDKManager::Instance()->CheckLoginStatus();
    if (!我) co_return;
    日志::信息(已登录 ? "检测到已登录用户，开始合规认证" : "用户未登录，自动唤起登录面板");
    if (已登录)
      co_await StartCheckCompliance();
    else
      OnTapLoginButtonClick();
    co_return;
  } catch (const std::exception& 错) {
    日志::错误("启动过程异常: " + std::string(错.what()));
  }
  // Reached only after an exception, since the other paths return inside the try. Login is then
  // offered as the way onward.
  if (我) OnTapLoginButtonClick();
}

任务<> tap登陆::登录() {
  if (正在登录) {
    日志::信息("登录流程进行中，忽略重复触发");
    co_return;
  }
  句柄<tap登陆> 我 = this;
  // Set before the first wait, so a second click during that wait is turned away above.
  正在登录 = true;
  bool 登录成功 = false;
  try {
    bool 就绪 = co_await 平台就绪(我);
    // The flag belongs to the component; once that is gone there is nothing to reset and no member
    // may be touched.
    if (!我) co_return;
    if (就绪) {
      日志::信息("开始平台登录...");
      std::vector<std::string> 权限 = {"basic_info", "public_profile"};
      auto 账号 = co_await 平台服务::当前().登录(权限);
      if (!我) co_return;
      登录成功 = 账号.has_value();
      if (登录成功) {
        日志::信息("登录成功，用户ID: " + 账号->用户标识);
      } else {
        日志::错误("平台登录返回空账号");
        UI管理器::提示("登录失败，请重试");
      }
    }
  } catch (const 任务取消&) {
    // Stands before the general handler because the first matching one wins: a cancelled login is
    // logged as information, not as an error.
    if (!我) co_return;
    日志::信息("用户取消登录");
    UI管理器::提示("登录已取消");
  } catch (const std::exception& 错) {
    if (!我) co_return;
    日志::错误("登录失败: " + std::string(错.what()));
    UI管理器::提示("登录失败: " + std::string(错.what()));
  }
  // Success, failure and cancellation meet here while the component lives. The flag is cleared
  // before the compliance check, whose wait has no time limit; cleared afterwards, it would block
  // further logins all that time.
  正在登录 = false;
  if (登录成功) co_await StartCheckCompliance();
}

// 通过之前一直等着；没有通过的那些结果由平台自己的界面说明，玩家再按一次进入就重新认证。
任务<> tap登陆::StartCheckCompliance() {
  句柄<tap登陆> 我 = this;
  try {
    bool 就绪 = co_await 平台就绪(我);
    if (!就绪) co_return;
    auto 账号 = co_await 平台服务::当前().当前账号();
    if (!我) co_return;
    if (!账号) {
      日志::错误("无法获取用户信息，请重新登录");
      UI管理器::提示("登录信息失效，请重新登录");
      平台服务::当前().退出登录();
      co_return;
    }
    // This call clears the flag first, so the loop below waits for a new pass. It looks every 100
    // milliseconds and also ends when the component is gone.
    GameSDKManager::Instance()->StartCheckCompliance(账号->用户标识);
    while (我 && !GameSDKManager::Instance()->hasCheckedCompliance) co_await 任务组::延时(100);
  } catch (const std::exception& 错) {
    if (!我) co_return;
    日志::错误("合规认证异常: " + std::string(错.what()));
    UI管理器::提示("合规认证失败: " + std::string(错.what()));
  }
}

任务<> tap登陆::进入() {
  句柄<tap登陆> 我 = this;
  try {
    bool 就绪 = co_await 平台就绪(我);
    if (!就绪) co_return;
    bool 已登录 = co_await GameSDKManager::Instance()->CheckLoginStatus();
    if (!我) co_return;
    if (!已登录) {
      日志::信息("未登录，唤起登录面板");
      UI管理器::提示("请先登录");
      OnTapLoginButtonClick();
      co_return;
    }
    if (!GameSDKManager::Instance()->hasCheckedCompliance) {
      日志::信息("未完成合规认证，开始合规认证");
      UI管理器::提示("为了您的账号安全，请先完成实名认证");
      co_await StartCheckCompliance();
      // The check may also have returned early, after an error or without an account, so returning
      // from it does not prove a pass.
      if (!我 || !GameSDKManager::Instance()->hasCheckedCompliance) co_return;
    }
    日志::信息("玩家触发进入游戏，开始加载场景");
    EnterGame();
  } catch (const std::exception& 错) {
    if (!我) co_return;
    日志::错误("进入游戏异常: " + std::string(错.what()));
    UI管理器::提示("进入游戏失败: " + std::string(错.what()));
  }
}

void tap登陆::EnterGame() {
  auto* 界面 = UI管理器::Instance();
  if (!界面) return 日志::错误("进入游戏: UI管理器 不存在，无法打开存档面板");
  try {
    if (打开存档面板(*界面)) 日志::信息("游戏数据加载完成");
  } catch (const std::exception& 错) {
    日志::错误("进入游戏场景异常: " + std::string(错.what()));
    UI管理器::提示("加载游戏数据失败: " + std::string(错.what()));
  }
}

void tap登录按钮::点击() {
  if (!登录入口) return UI管理器::提示("登录组件未绑定，请检查场景");
  登录入口->进入游戏();
}

void 本地开始按钮::点击() {
  auto* 界面 = UI管理器::Instance();
  if (!界面) return 日志::错误("本地开始按钮: UI管理器 不存在，无法打开存档面板");
  打开存档面板(*界面);
}
