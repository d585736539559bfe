/*
 * The boundary to an ad provider: it is started with options, then asked for a video at a
 * placement. A loaded video comes back as a shared pointer; 放映 takes a set of callbacks that
 * report its stages, the state of an app download and the reward. Options and placements are plain
 * values, so callers need no provider types.
 */
#pragma once
#include "../platform/字段.hpp"
#include <functional>
#include <memory>
#include <string>
#include <vector>

// 视频里推荐的应用，玩家点了下载之后走到哪一步。
枚举(应用下载, 未开始, 下载中, 暂停, 失败, 完成, 已安装)

// 一条已经载入的激励视频。放掉它的最后一个指针就是还给广告商。
class 激励视频 {
public:
  struct 听者 {
    std::function<void()> 展示, 关闭, 跳过, 播完, 出错;
    std::function<void(应用下载)> 下载;
    // 有效 has to be looked at: 街坊广告 also calls this with false when the clip is left early.
    std::function<void(bool 有效, std::string 类型, std::string 附加)> 得奖;
  };
  virtual ~激励视频() = default;
  virtual bool 就绪() const = 0;
  virtual void 放映(听者 各事) = 0;
  virtual std::string 诊断() const { return {}; }  // 出价与来源，只写进日志
};

// 广告商。换一家就另写一个派生类，在 造() 里选它。
// 听者可能在任何线程上被叫到：自己什么也不做，只转交 主线程::执行。
class 广告服务 {
public:
  struct 隐私设定 {
    bool 读设备状态 = false, 写外部存储 = false, 读位置 = false, 发消息 = true;
    float 纬度 = 39.4f, 经度 = 115.7f;
    std::vector<std::pair<std::string, std::string>> 各项{
        {"motion_info", "1"}, {"bum_limit_personal_cpus", "0"}, {"installUninstallListen", "1"}};
    bool 程序化推荐 = false, 用广告标识 = false, 限制个性化 = false;
  };
  struct 启动选项 {
    std::string 应用编号, 应用名称 = "渊途", 关键词;
    bool 聚合 = true, 调试日志 = true, 付费 = false;
    int 年龄组 = 0, 标题栏主题 = 0;
    std::string 聚合配置;  // 原样交去，游戏不读
    int 用户年龄 = 18;
    std::string 用户性别 = "male";
    隐私设定 隐私;
  };
  struct 视频位 {
    std::string 编号, 用户 = "user123", 奖励名 = "银币", 附加 = "media_extra", 场景 = "reward-m-scenarioId";
    bool 竖屏 = true, 竞价通知 = true;
    int 奖励数 = 777;
    // A raw string, so the quotes inside the JSON need no escapes.
    std::string 两段奖励 =
        R"({"two_stage_reward_type":"1","two_stage_basic_reward":"888","two_stage_basic_unit":"元","two_stage_advanced_reward":"33333","two_stage_advanced_unit":"元"})";
  };

  virtual ~广告服务() = default;
  // The options come by value, so a provider can keep them after the call returns.
  virtual void 启动(启动选项 选项, std::function<void(bool 成功, std::string 说明)> 完) = 0;
  virtual void 请求视频(视频位 位, std::function<void(std::shared_ptr<激励视频>)> 载入,
                        std::function<void(int 代码, std::string 说明)> 失败) = 0;

  static 广告服务& 当前();
  static void 改用(std::unique_ptr<广告服务> 新);  // 测试用

private:
  static std::unique_ptr<广告服务> 造();
};
