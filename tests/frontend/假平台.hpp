/*
 * Implements 平台服务 with answers taken from plain fields that the test sets. Callbacks are stored
 * and not called here, so the test decides when and how often they run. Many requests leave a line
 * in 经过, which lets a test compare what was asked and in which order.
 */
#pragma once
#include "frontend/平台服务.hpp"

// 听凭测试作答的平台：每项请求记下，答案由测试给，可以早、晚、两次或不给。
struct 假平台 : 平台服务 {
  std::vector<std::string> 经过;
  std::function<void()> 启动成功;
  std::function<void(int, std::string)> 启动失败, 合规结果;
  std::optional<平台账号> 账号{{"甲"}};
  bool 登录失败 = false, 登录取消 = false, 评价页打得开 = true;
  std::vector<云端存档> 云端;
  std::string 内容;  // 最后一次上传的文件、或待下载的字节
  std::optional<完成源<std::vector<云端存档>>> 慢列表;  // 有它时由测试作答

  void 启动(const 启动选项&, std::function<void()> 成功, std::function<void(int, std::string)> 失败) override {
    经过.push_back("启动");
    启动成功 = 成功;
    启动失败 = 失败;
  }
  任务<std::optional<平台账号>> 登录(std::vector<std::string>) override {
    经过.push_back("登录");
    // Cancelling is looked at first, so it wins when both switches are set.
    if (登录取消) throw 任务取消();
    if (登录失败) throw 任务失败("断网", "", 7);
    co_return 账号;
  }
  任务<std::optional<平台账号>> 当前账号() override { co_return 账号; }
  void 退出登录() override { 经过.push_back("退出"); }
  void 听合规结果(std::function<void(int, std::string)> 处理) override { 合规结果 = 处理; }
  void 开始合规认证(const std::string& 用户标识) override { 经过.push_back("认证" + 用户标识); }

  任务<std::vector<云端存档>> 列出存档() override {
    // Not a coroutine: it passes on the source's own task, which stays open until the test
    // completes 慢列表. Otherwise the source is completed before its task is handed out.
    if (慢列表) return 慢列表->取任务();
    完成源<std::vector<云端存档>> 源;
    源.完成(云端);
    return 源.取任务();
  }
  任务<云端存档> 新建存档(云端资料 资料, std::string) override { co_return 记下("新建", 资料); }
  任务<云端存档> 更新存档(std::string 编号, 云端资料 资料, std::string) override { co_return 记下("更新" + 编号, 资料); }
  任务<std::string> 下载存档(std::string, std::string) override { co_return 内容; }
  任务<> 删除存档(std::string 编号) override {
    经过.push_back("删除" + 编号);
    throw 任务失败("没有权限", "", 403);
    // Never reached, but its presence makes this a coroutine, so the exception travels through the
    // task instead of leaving the call directly.
    co_return;
  }
  bool 有评价页() const override { return true; }
  bool 打开评价页() override { return 评价页打得开; }

private:
  // Notes a line such as "新建 save_slot2 slot=2". 云端 is left alone, so the list stays as the test
  // set it.
  云端存档 记下(const std::string& 做的, const 云端资料& 资料) {
    经过.push_back(做的 + " " + 资料.名称 + " " + 资料.附注);
    return {"新", "新", 资料.名称, 资料.摘要, 资料.附注};
  }
};
