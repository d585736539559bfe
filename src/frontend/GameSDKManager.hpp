/*
 * Declares the single owner of platform startup: one request, one shared outcome to await, and a
 * flag that callers poll for compliance.
 */
#pragma once
#include "../platform/任务.hpp"

// 平台的启动、登录状态与实名认证。整个进程一份，不随场景结束；平台只启动一次，失败了也不再试。
class GameSDKManager {
public:
  static GameSDKManager* Instance();

  void InitSDK();
  任务<bool> WaitForSdkInit();   // 还没有人启动时就此启动
  任务<bool> CheckLoginStatus();  // 从不失败
  void StartCheckCompliance(const std::string& 用户标识);

  bool hasCheckedCompliance = false;  // 认证通过了

private:
  void 启动完(bool 成功);
  void 收合规结果(int 代码);

  bool hasInit = false;
  完成源<bool> initTcs;
};
