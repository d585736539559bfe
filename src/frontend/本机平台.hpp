/*
 * The platform for a computer without one. Saves are read from disk at each call, so the only
 * state in the object is the certification callback.
 */
#pragma once
#include "平台服务.hpp"

// 没有平台的电脑：总有一个本机账号，认证当场通过，"云端"是一个目录。
// 云存档放在数据目录的 云存档 里；YUANTU_CLOUD 可以指向别处，例如一个自动同步的文件夹。
class 本机平台 : public 平台服务 {
public:
  void 启动(const 启动选项& 选项, std::function<void()> 成功, std::function<void(int, std::string)> 失败) override;

  任务<std::optional<平台账号>> 登录(std::vector<std::string> 权限) override;
  任务<std::optional<平台账号>> 当前账号() override;
  // The local account is always there, so there is nothing to log out of.
  void 退出登录() override {}
  void 听合规结果(std::function<void(int, std::string)> 处理) override { 合规结果 = std::move(处理); }
  void 开始合规认证(const std::string& 用户标识) override;

  任务<std::vector<云端存档>> 列出存档() override;
  任务<云端存档> 新建存档(云端资料 资料, std::string 文件路径) override;
  任务<云端存档> 更新存档(std::string 存档编号, 云端资料 资料, std::string 文件路径) override;
  任务<std::string> 下载存档(std::string 存档编号, std::string 文件编号) override;
  任务<> 删除存档(std::string 存档编号) override;
  std::string 云端位置() const override;

  bool 有评价页() const override;
  bool 打开评价页() override;

private:
  // Until 听合规结果 has set it, 开始合规认证 gives no answer.
  std::function<void(int, std::string)> 合规结果;
};
