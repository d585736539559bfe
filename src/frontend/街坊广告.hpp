/*
 * Plays home-made clips in place of an advertiser's. A clip is a data asset of pictures, a sound
 * and lines; 街坊广告 answers the 广告服务 requests, and 短片逻辑 shows one clip and keeps the listener it was
 * given.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../platform/资源.hpp"
#include "广告服务.hpp"

class 图像;
class 文本标签;

// 镇上的人给自家铺子做的一则广告。
class 短片 : public 数据资产 {
public:
  std::string 标题;
  const 精灵 *景 = nullptr, *人 = nullptr, *物 = nullptr;
  const 音频片段* 声 = nullptr;
  std::vector<std::string> 各句;  // 至多三句
  字段表(标题, 景, 人, 物, 声, 各句)
};

// 没有广告商时放自己的短片。送金币、碎片与积分的一天只有几条，记在偏好里：读回旧存档，也不会多出来；救人、开锁的随时有。
class 街坊广告 : public 广告服务 {
public:
  static constexpr int 每天 = 5;
  void 启动(启动选项 选项, std::function<void(bool, std::string)> 完) override;
  void 请求视频(视频位 位, std::function<void(std::shared_ptr<激励视频>)> 载入,
                std::function<void(int, std::string)> 失败) override;
};

// 正在放的一条：盖住一切，换场景也照放。看到最后才有奖励；先走、关窗口都算没看完。
class 短片逻辑 : public 组件 {
public:
  static constexpr float 片长 = 15;
  void 放(const 短片& 片, bool 计数, 激励视频::听者 听);
  // Leaving early goes through the same 收场 as a full viewing, only with false.
  void 先走() { 收场(false); }

  句柄<图像> 景, 人, 物;
  句柄<文本标签> 标题, 倒数;
  std::vector<句柄<文本标签>> 各句;
  字段表(景, 人, 物, 标题, 倒数, 各句)
  操作表(先走)

protected:
  void 每帧() override;

private:
  void 收场(bool 看完);
  激励视频::听者 各事;
  float 过了 = 0;
  bool 放着 = false, 要计数 = false;
};
