/*
 * Plain text settings for the platform, ads and player group, read through 当前().
 */
#pragma once
#include "../platform/资源.hpp"

// 发行时填的：游戏在平台上的身份与几个去处。空着的就没有那个入口。
class 平台配置 : public 数据资产 {
public:
  std::string 客户端编号, 客户端令牌;
  std::string 评价页;  // 网址
  std::string 群号;    // 玩家群
  std::string 广告应用, 广告视频位, 广告聚合;
  字段表(客户端编号, 客户端令牌, 评价页, 群号, 广告应用, 广告视频位, 广告聚合)

  static const 平台配置& 当前();
};
