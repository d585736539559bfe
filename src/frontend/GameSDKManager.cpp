/*
 * Starts the platform once and turns its callbacks into one awaitable result and one compliance
 * flag. InitSDK sends the request, 启动完 settles the shared completion source, and WaitForSdkInit
 * hands out its task, so everyone who waits gets the same outcome.
 */
#include "GameSDKManager.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "平台服务.hpp"
#include "平台配置.hpp"

static std::unique_ptr<GameSDKManager> 唯一;
static const bool 已登记复位 = 引擎::登记复位([] { 唯一 = nullptr; });

GameSDKManager* GameSDKManager::Instance() {
  if (!唯一) 唯一 = std::make_unique<GameSDKManager>();
  return 唯一.get();
}

void GameSDKManager::InitSDK() {
  // exchange returns the old value while setting the flag, so later calls stop here, even after a
  // failed start.
  if (std::exchange(hasInit, true)) return;
  auto& 配置 = 平台配置::当前();
  auto 失败 = [](int 代码, const std::string& 说明) {
    日志::错误(文本::格式("[{0}] {1}", 代码, 说明));
    Instance()->启动完(false);
  };
  日志::信息("已请求平台启动，等待结果");
  try {
    平台服务::当前().启动({配置.客户端编号, 配置.客户端令牌}, [] { Instance()->启动完(true); }, 失败);
  } catch (const std::exception& 错) {
    // A throw from the start call takes the same way as a reported failure, with code 0, so those
    // waiting are still released.
    失败(0, 错.what());
  }
}

void GameSDKManager::启动完(bool 成功) {
  // The first outcome stands. A second one is dropped before it could register the listener again
  // or complete the source twice.
  if (initTcs.取任务().已完成()) return;
  if (成功) {
    // Registered before the result is completed, so the listener is in place when a waiting login
    // goes on to ask for the compliance check.
    平台服务::当前().听合规结果([](int 代码, const std::string&) { Instance()->收合规结果(代码); });
    日志::信息("平台启动完成");
  }
  initTcs.完成(成功);
}

任务<bool> GameSDKManager::WaitForSdkInit() {
  InitSDK();
  return initTcs.取任务();
}

任务<bool> GameSDKManager::CheckLoginStatus() {
  try {
    auto 账号 = co_await 平台服务::当前().当前账号();
    日志::信息(账号 ? "登录状态检查: 已登录，用户ID: " + 账号->用户标识 : "登录状态检查: 未登录");
    co_return 账号.has_value();
  } catch (const std::exception& 错) {
    日志::错误("登录状态检查异常: " + std::string(错.what()));
    co_return false;
  }
}

void GameSDKManager::StartCheckCompliance(const std::string& 用户标识) {
  // Cleared before the request, or a pass from an earlier check would end the wait for this one.
  hasCheckedCompliance = false;
  日志::信息("开始合规认证，用户标识: " + 用户标识);
  平台服务::当前().开始合规认证(用户标识);
}

void GameSDKManager::收合规结果(int 代码) {
  switch (代码) {
    // Only this code sets the flag. The others are logged and leave it as it was, so a caller
    // polling it keeps waiting.
    case 500: hasCheckedCompliance = true; return 日志::信息("合规认证通过");
    case 1000: return 日志::错误("防沉迷认证凭证无效");
    case 1001: return 日志::信息("用户切换账号");
    case 1100: return 日志::错误("用户年龄限制无法进入游戏");
    case 1200: return 日志::错误("合规认证数据请求失败");
    case 9002: return 日志::信息("用户关闭实名窗口");
    default: return 日志::信息(文本::格式("未知合规认证状态码: {0}", 代码));
  }
}
