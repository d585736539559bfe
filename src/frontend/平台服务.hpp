/*
 * The boundary between the game and the platform it runs on, reached through 当前(). Account and
 * cloud calls answer with tasks, while start-up and certification answer through callbacks. An
 * answer may come inside the call itself, so 听合规结果 has to be set before 开始合规认证.
 */
#pragma once
#include "../platform/任务.hpp"
#include <cstdint>
#include <optional>

struct 平台账号 {
  std::string 用户标识;
};

// 平台上的一份云存档。
struct 云端存档 {
  // The first id stays the same across updates; the second names the content and may change with
  // each upload, so a download takes both.
  std::string 存档编号, 文件编号;
  std::string 名称, 摘要, 附注;
  int64_t 创建时间 = 0, 修改时间 = 0;  // Unix 秒
};

// 上传时随文件一起交去的。
struct 云端资料 {
  std::string 名称, 摘要, 附注;
  int 游玩时长 = 0;
};

// 游戏所在的平台：账号、实名认证、云存档、评价页。换一个平台就另写一个派生类，在 造() 里选它。
//
// 答复可以在调用之中、以后、两次或永远不来；从别的线程来的先经过 主线程::执行。
// 做不成时以 任务失败 作答，带着平台的代码（0 = 没有）；玩家取消登录是 任务取消。
class 平台服务 {
public:
  struct 启动选项 {
    std::string 客户端编号, 客户端令牌;
    int 屏幕方向 = 0;
    bool 可切换账号 = false, 按年龄段 = true;  // 实名认证的界面
  };

  virtual ~平台服务() = default;
  virtual void 启动(const 启动选项& 选项, std::function<void()> 成功, std::function<void(int 代码, std::string 说明)> 失败) = 0;

  // ---- 账号 ----
  virtual 任务<std::optional<平台账号>> 登录(std::vector<std::string> 权限) = 0;
  virtual 任务<std::optional<平台账号>> 当前账号() = 0;
  virtual void 退出登录() = 0;
  virtual void 听合规结果(std::function<void(int 代码, std::string 说明)> 处理) = 0;
  virtual void 开始合规认证(const std::string& 用户标识) = 0;  // 500 = 通过

  // ---- 云存档 ----
  virtual 任务<std::vector<云端存档>> 列出存档() = 0;
  virtual 任务<云端存档> 新建存档(云端资料 资料, std::string 文件路径) = 0;
  virtual 任务<云端存档> 更新存档(std::string 存档编号, 云端资料 资料, std::string 文件路径) = 0;
  virtual 任务<std::string> 下载存档(std::string 存档编号, std::string 文件编号) = 0;
  virtual 任务<> 删除存档(std::string 存档编号) = 0;
  // 本机平台 answers with a directory here and builds its file paths from it.
  virtual std::string 云端位置() const { return {}; }  // 真正的云端为空

  virtual bool 有评价页() const = 0;
  virtual bool 打开评价页() = 0;  // 答是否打开了

  static 平台服务& 当前();
  static void 改用(std::unique_ptr<平台服务> 新);  // 测试用；空 = 重新选

private:
  static std::unique_ptr<平台服务> 造();
};
